/*
 * Shows the places and the reward of one band of a ranking, with a ShowItemRender for each item of
 * the reward.
 */
import { type placeReward, rankPages } from "#assets/ui/common/ranks.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ShowItemRender } from "./ShowItemRender.ts";

/** Some places of a ranking, from the first to the last, and their reward. */
export interface RewardedPlaces {
  rankMin: number;
  rankMax: number;
  drop: readonly ShowItem[];
}

export class PlaceReward extends cellOf<ReturnType<typeof placeReward>, Partial<RewardedPlaces> | null>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { rankMin, rankMax, drop = [] } = this.data ?? {};
    // Without data or a last place, the cell keeps its earlier content.
    if (!rankMax) return;
    // Pages are counted from place 1, and places beyond the last page share it.
    this.pages.rank = rankPages[Math.min(rankMax, rankPages.length) - 1]!;
    this.rankText.text = String(rankMax);
    this.bandTxt.text = rankMin === rankMax ? String(rankMax) : `${rankMin}-${rankMax}`;
    this.rewardList.data = drop;
  }
}
