import type { GainitemView as layout } from "#assets/ui/GainitemView/GainitemView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { collectMoney } from "#home/bars/flyingMoney.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { cellsOf, type Rewards } from "./rewardCells.ts";
import { showRewards } from "./rewardList.ts";
import { playTitle } from "./titles.ts";

enum Opener {
  any,
  blackMarket,
}

/**
 * Shows what the player has gained. A tap beside the rewards closes it, or shows the next rewards if there are any.
 */
export class GainitemView extends windowOf<typeof layout, "mcGraph">("GainitemView/GainitemView", "DIALOG", {
  sound: "gongxihuode",
}) {
  mcGraph = onChild(DBGraphRender);
  type = Opener.any;
  /** The pool of the black market that was used for the draw, and the number of draws. */
  curType = 0;
  curDrawNum = 0;

  override setWinData(_rewards: Rewards, type = Opener.any, curType = 0, curDrawNum = 0): void {
    Object.assign(this, { type, curType, curDrawNum });
    // From now on, other gains wait, even while this window loads.
    BagService.instance.isOpenGaintView = true;
  }

  override onLoad(): void {
    playTitle(this.mcGraph, "恭喜", "获得");
    this.btnAgain.title = this.curDrawNum === 1 ? "再抽一次" : "再抽十次";
    this.pages.showType = this.takeLook();
    showRewards(this, this.list, cellsOf(this.data));
    this.closeOnTap();
    this.addClickListener(this.btnAgain, this.onAgain);
  }

  /** After a draw in which low heroes were dismissed automatically, the rewards have a different title. */
  private takeLook(): "plain" | "recruit" | "again" {
    const recruitment = serviceIfLoaded("RecruitmentService");
    if (recruitment?.isRecruit) {
      recruitment.isRecruit = false;
      return "recruit";
    }
    return this.type === Opener.blackMarket ? "again" : "plain";
  }

  private onAgain(): void {
    EventMgr.dispatch(GameEvent.HEISHIAGAIN, [this.curType, this.curDrawNum]);
    this.close();
  }

  override onHide(): void {
    collectMoney(this.list);
  }

  override onClose(): void {
    // Others have opened it again during the closing effect. What waits comes after their gains.
    if (FairyGUI.isOpenUI(WindowType.GainitemView)) return;
    const service = BagService.instance;
    const next = service.gainItemData.shift();
    if (next) return FairyGUI.open([WindowType.GainitemView, next]);
    service.isOpenGaintView = false;
    EventMgr.dispatch(GameEvent.CLOSE_GAIN_VIEW);
  }
}

register("GainitemView", GainitemView);
