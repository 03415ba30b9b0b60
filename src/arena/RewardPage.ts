/*
 * Fills one list with either the daily or the weekly rewards and shows the player's own reward
 * beside it. Both come from ArenaService, which finds the own reward by the last place stored in
 * `myRank`.
 */
import type { RewardPage as layout } from "#assets/ui/ArenaView/placeRewards.ts";
import { PlaceReward } from "#home/cells/PlaceReward.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { ArenaService } from "./ArenaService.ts";

/** Lists the daily and weekly rewards for places, and the one for the player's present place. */
export class RewardPage extends renderOf<typeof layout, "ownReward">() {
  ownReward = onChild(PlaceReward);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = PlaceReward;
    this.ownReward.pages.own = "yes";
  }

  show(isWeekly: boolean): void {
    const service = ArenaService.ins;
    this.pages.period = isWeekly ? "week" : "day";
    this.rewardList.data = isWeekly ? service.getWeekRewardList() : service.getNormalRewardList();
    // Both periods share this list, so it would otherwise keep the position scrolled to in the
    // other one.
    this.rewardList.scrollToItem(0);
    // An empty object if the player's place is beyond the table.
    this.ownReward.data = isWeekly ? service.getMyRewardData() : service.getMyNormalRewardData();
  }
}
