/*
 * Shows the two agreement texts in one list, switched by tabs, and waits for consent. The texts
 * come from agreementTexts, and two links open the same texts in GameServiceView. Accepting
 * informs the opener and the native side, then closes the window.
 */
import type { GameServiceNoticeView as layout } from "#assets/ui/LoadingUI/notices.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { native } from "#engine/device.ts";
import { lang } from "#shell/start/lang.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { notice } from "#shell/windows/notice.ts";
import { Agreement, AgreementItem, agreementTexts } from "./GameServiceView.ts";

interface Opening {
  onAgreeService?(agreed: boolean): void;
}

/** Asks the player to accept both texts. */
export class GameServiceNoticeView extends windowOf<typeof layout>(
  "LoadingUI/GameServiceNoticeView",
  "DIALOG",
  { modalClose: false },
) {
  override onLoad(): void {
    this.tipsTitle.text = lang(12007);
    this.tipsList.itemRenderer = AgreementItem;
    const tabs = this.ui.getController("kind");
    tabs.on("changed", this.showTexts, this);
    // Fills the list for the starting tab; the listener handles later changes.
    this.showTexts();
    this.addClickListener(this.click1, () => FairyGUI.open([WindowType.GameServiceView, Agreement.service]));
    this.addClickListener(this.click2, () => FairyGUI.open([WindowType.GameServiceView, Agreement.privacy]));
    this.addClickListener(this.btnYes, this.onYes);
    // Refusing only shows a hint, and the window stays open.
    this.addClickListener(this.btnCancel, () => notice("同意用户协议和隐私指引才能开始游戏"));
  }

  private showTexts(): void {
    const isPrivacy = this.pages.kind === "privacy";
    this.tipsList.data = agreementTexts(isPrivacy ? Agreement.privacy : Agreement.service);
    // Both texts share the list, so a new text has to be moved back to its beginning.
    this.tipsList.scrollPane!.scrollTo(0, 0);
  }

  private onYes(): void {
    // The opener is told before the window closes. Both the data and the callback may be absent.
    (this.data as Opening | undefined)?.onAgreeService?.(true);
    native.call("sendToAgreePrivate", "1111");
    this.close();
  }
}

register("GameServiceNoticeView", GameServiceNoticeView);
