/*
 * Shows the floor rewards that the tower data still lists and lets the player claim them one by
 * one. The window reads the whole list again on each commit, and each row works out for itself
 * whether its floor has been reached. A tap on a row only sends the claim through TowerServices.
 * The list is refreshed later, when towerRewardResult arrives.
 */
import type {
  TowerRewardItem as itemLayout,
  TowerRewardView as layout,
} from "#assets/ui/TowerView/NewTowerView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { clearedFloors, type ReachReward, TowerData } from "./TowerData.ts";
import { TowerServices } from "./TowerServices.ts";

/** Lists all rewards for floors that the player can still get. */
export class TowerRewardView extends windowOf<typeof layout>("TowerView/TowerRewardView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = TowerRewardItem;
  }

  override onLoad(): void {
    this.on(GameEvent.towerRewardResult, () => {
      TipsViewSystem.show(lang(2319));
      this.invalidateProperties();
    });
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const rewards = TowerData.inst.getRewardList();
    this.rewardList.data = rewards;
    this.allTaken.visible = !rewards.length;
  }
}
register("TowerRewardView", TowerRewardView);

const [reached, missing] = ["#00AA0F", "#FF3737"];

class TowerRewardItem extends cellOf<typeof itemLayout, ReachReward>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    // The floor is read at the moment of the tap, so a row that has since been given other data
    // claims the floor it now shows.
    this.getBtn.on("touchTap", () => TowerServices.ins.getReward(this.data.floor), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { floor, award } = this.data;
    // The reward's own floor counts as reached. With 12 floors cleared, floor 12 shows a green
    // (12/12) and an enabled button, while floor 15 shows a red (12/15) and a disabled one.
    const isReached = clearedFloors() >= floor;
    this.lvTxt.text = String(floor);
    this.conditionTxt.text = `[color=${isReached ? reached : missing}](${clearedFloors()}/${floor})[/color]`;
    this.rewardList.data = readDropText(award);
    this.getBtn.enabled = isReached;
  }
}
