import type {
  LimitRecruitRewardView as layout,
  TierRow,
} from "#assets/ui/ActivityTimeView/LimitRecruitRewardView.ts";
import { register } from "#declarations/classes.ts";
import type { Children } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { ActivityService } from "../ActivityService.ts";
import { itemOf, type LimitedConf } from "./limitedRecruitment.ts";
import { PrizeItem } from "./LimitRecruitRankTextItem.ts";

const activity = 108;

interface LimitRecruitRewardItem extends Children<typeof TierRow> {}

class LimitRecruitRewardItem extends GListItemRender<LimitedConf["rank"][number] | null> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, prize, score } = this.data;
    this.rankText.text = [...new Set(rank)].join("-");
    this.scoreText.setVar("score", String(score));
    this.list.itemRenderer = PrizeItem;
    this.list.data = prize.map(itemOf);
  }
}

export interface LimitRecruitRewardView extends Children<typeof layout> {}

/** What the places of the limited recruitment bring. */
export class LimitRecruitRewardView extends GameWindow {
  constructor() {
    super("LimitRecruitRewardView", "ActivityTimeView", WindowOptionType.TIPS);
  }

  override onLoad(): void {
    const conf: LimitedConf | undefined = ActivityService.instance.getDynamicActivityConfigById(activity);
    this.list.itemRenderer = LimitRecruitRewardItem;
    this.list.data = conf?.rank ?? [];
  }
}
register("LimitRecruitRewardView", LimitRecruitRewardView);
