/*
 * Shows two texts as tabs of one scrolling area and asks for consent. Agreeing informs the opener
 * through onAgreeService and closes the window; cancelling reveals an error text, plays a
 * transition and leaves the window open.
 */
import type { GamePreloadNoticeView as layout } from "#assets/ui/Preload/GamePreloadNoticeView.ts";
import { register } from "#declarations/classes.ts";
import { native } from "#engine/device.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { startScreen } from "./title.ts";

/**
 * These words are also the page names of the layout's "kind" controller, so both must change
 * together.
 */
type Kind = "guide" | "agreement";

interface Opening {
  onAgreeService?(agreed: boolean): void;
}

/** On some channels the player has to accept the terms before the login. Otherwise the game does not continue. */
export class GamePreloadNoticeView extends windowOf<typeof layout>(
  "Preload/GamePreloadNoticeView",
  startScreen(),
) {
  override onLoad(): void {
    this.addClickListener(this.btn1, () => this.displayTxt("guide"));
    this.addClickListener(this.btn2, () => this.displayTxt("agreement"));
    this.addClickListener(this.btnYes, this.onYes);
    this.addClickListener(this.btnCancel, this.onCancle);
    this.displayTxt("guide");
  }

  private displayTxt(kind: Kind): void {
    this.btn1.selected = kind === "guide";
    this.btn2.selected = kind === "agreement";
    const shown = this.tipsCom.getController("kind")!;
    // The buttons are set before this check, so they are right even if the page is already shown.
    // Returning here keeps the reader's scroll position.
    if (shown.page === kind) return;
    shown.page = kind;
    this.tipsCom.scrollPane!.scrollTo(0, 0);
  }

  private onYes(): void {
    (this.data as Opening | undefined)?.onAgreeService?.(true);
    if (MyData.quickChannelType === 15) native.call("sendToAgreePrivate", "1111");
    this.close();
  }

  private onCancle(): void {
    this.errorTxt.visible = true;
    this.ui.getTransition("t0")!.play();
  }
}

register("GamePreloadNoticeView", GamePreloadNoticeView);
