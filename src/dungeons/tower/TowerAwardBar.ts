/*
 * Draws the lowest unclaimed reward and handles taps on it. The reward is read again on every
 * update and tap, so the bar holds no copy, but its owner has to call `update` after progress or a
 * claim.
 */
import type { AwardBar } from "#assets/ui/ExplorationView/parts.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { clearedFloors, TowerData } from "./TowerData.ts";
import { TowerServices } from "./TowerServices.ts";

/** The next reward for cleared floors. A tap claims it. If it can't be claimed yet, a tap lists all later rewards. */
export class TowerAwardBar extends renderOf<typeof AwardBar>() {
  protected override createChildren(): void {
    this.listReward.itemRenderer = ShowItemBaseRender;
    // Lets taps on the items count as taps on the bar.
    this.listReward.touchable = false;
    this.ui.on("touchTap", this.onTap, this);
  }

  private onTap(): void {
    const [next] = TowerData.inst.getRewardList();
    if (next && clearedFloors() >= next.floor) TowerServices.ins.getReward(next.floor);
    else openScreen("TowerRewardView");
  }

  /**
   * The count stops at the floor of the reward: 3 cleared floors read as 2 of 2. When no reward is
   * left, the dot is hidden.
   */
  update(): void {
    const [next] = TowerData.inst.getRewardList();
    this.lblProgress.text = next
      ? lang(20_237, Math.min(clearedFloors(), next.floor), next.floor)
      : "奖励已领完";
    this.imgRed.visible = next !== undefined && clearedFloors() >= next.floor;
    this.listReward.data = readDropText(next?.award);
  }
}
