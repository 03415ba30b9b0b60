import type {
  ArenaRankRewardItem as itemLayout,
  RewardPage as layout,
} from "#assets/ui/ArenaView/placeRewards.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { ArenaService, type RewardBand } from "./ArenaService.ts";

/** What a band of places earns. */
export class ArenaRankRewardItem extends cellOf<typeof itemLayout, Partial<RewardBand>>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { id, rankMin = 0, rankMax = 0, drop = [] } = this.data ?? {};
    if (!id) return;
    this.rewardList.data = drop;
    this.pages.rank = rankPages[Math.min(rankMax, rankPages.length) - 1];
    this.rankText.text = String(rankMax);
    this.bandTxt.text = rankMin === rankMax ? String(rankMax) : `${rankMin}-${rankMax}`;
  }
}

/** What places earn each day or each round, and what the player's own would earn now. */
export class RewardPage extends renderOf<typeof layout, "ownReward">() {
  ownReward = onChild(ArenaRankRewardItem);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = ArenaRankRewardItem;
    this.ownReward.pages.own = "yes";
  }

  show(isWeekly: boolean): void {
    const service = ArenaService.ins;
    this.pages.period = isWeekly ? "week" : "day";
    this.rewardList.data = isWeekly ? service.getWeekRewardList() : service.getNormalRewardList();
    this.rewardList.scrollToItem(0);
    this.ownReward.data = isWeekly ? service.getMyRewardData() : service.getMyNormalRewardData();
  }
}
