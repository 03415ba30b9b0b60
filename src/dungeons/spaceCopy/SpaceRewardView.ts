/*
 * Shows the reward list of the service and builds it anew after each event that may change it,
 * instead of patching single rows.
 */
import type { SpaceRewardView as layout } from "#assets/ui/TrialView/spaceDialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SpaceRewardItem } from "./cells.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";

/** Lists the rewards for beaten monsters. */
export class SpaceRewardView extends windowOf<typeof layout>("TrialView/SpaceRewardView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = SpaceRewardItem;
  }

  override onLoad(): void {
    // The service stores a claimed reward before it sends SPACE_COPY_REWARD_UP, so the new list
    // already contains the change.
    for (const event of [GameEvent.SPACE_INFO_UP, GameEvent.SPACE_COPY_REWARD_UP])
      this.on(event, this.showRewards);
    this.showRewards();
  }

  private showRewards(): void {
    this.rewardList.data = SpaceCopyServices.instance.getRewardList();
  }

  override onHide(): void {
    // Lets go of the rows while the window is hidden; showRewards reads them from the service
    // again.
    this.rewardList.data = [];
  }
}
register("SpaceRewardView", SpaceRewardView);
