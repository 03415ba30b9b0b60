/*
 * Lists the rewards of the limited recruitment by range of places. The window reads the
 * configuration once on loading and hands its rank entries to the cells, which show the range, the
 * needed score and the prizes. Without a configuration the list is empty.
 */
import type {
  LimitRecruitRewardView as layout,
  TierRow,
} from "#assets/ui/ActivityTimeView/LimitRecruitRewardView.ts";
import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ActivityService } from "../ActivityService.ts";
import { itemOf, type LimitedConf } from "./limitedRecruitment.ts";
import { PrizeItem } from "./LimitRecruitRankTextItem.ts";

const activity = ActivityType.LIMITRECRUIT;

class LimitRecruitRewardItem extends cellOf<typeof TierRow, LimitedConf["rank"][number] | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, prize, score } = this.data;
    // The Set drops a repeated bound, so a range of one place shows a single number: [1, 1] gives
    // "1", while [4, 10] gives "4-10".
    this.rankText.text = [...new Set(rank)].join("-");
    this.scoreText.setVar("score", String(score));
    this.list.itemRenderer = PrizeItem;
    this.list.data = prize.map(itemOf);
  }
}

/** The rewards for the places in the limited recruitment. */
export class LimitRecruitRewardView extends windowOf<typeof layout>(
  "ActivityTimeView/LimitRecruitRewardView",
  "TIPS",
) {
  override onLoad(): void {
    const conf: LimitedConf | undefined = ActivityService.instance.getDynamicActivityConfigById(activity);
    this.list.itemRenderer = LimitRecruitRewardItem;
    this.list.data = conf?.rank ?? [];
  }
}
register("LimitRecruitRewardView", LimitRecruitRewardView);
