/*
 * Draws a score box of the limited recruitment and handles its tap. Its state is derived from the
 * player's progress whenever it is needed, so a tap acts on the present state even if the cell was
 * drawn earlier.
 */
import type { ScoreBox as layout } from "#assets/ui/ActivityTimeView/LimitRecruitView.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ActivityService } from "../ActivityService.ts";
import { itemOf, type LimitedConf } from "./limitedRecruitment.ts";

/**
 * The option that makes sendRecruitLimitActivity open a box; the box id goes with it.
 */
const claimBox = 3;

/**
 * The values are used as page indexes of the status controller, so their order must match its
 * pages.
 */
enum Status {
  locked,
  ready,
  taken,
}

/** A box that opens at a score in the limited recruitment. */
export class LimitRecruitBoxItem extends cellOf<typeof layout, LimitedConf["gift"][number] | null>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.scoreText.text = String(this.data.score);
    this.ui.getController("status").selectedIndex = this.status;
  }

  private get status(): Status {
    const { id, score } = this.data!;
    const player = ActivityService.instance.getLimityRecruitServerData();
    if (!player || player.activityScore < score) return Status.locked;
    // Box ids count from 1, so box 2 reads entry 1. An empty dropMap at a sufficient score means
    // the prize is gone.
    const reward = player.activityScoreRewar[id - 1]?.dropMap ?? {};
    return Object.keys(reward).length ? Status.ready : Status.taken;
  }

  private onTap(): void {
    const { data } = this;
    if (!data) return;
    if (this.status === Status.ready) ActivityService.instance.sendRecruitLimitActivity(claimBox, data.id);
    else openScreen(WindowType.BoxTipView, data.prize.map(itemOf));
  }
}
