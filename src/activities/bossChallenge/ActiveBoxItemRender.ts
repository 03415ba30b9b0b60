/*
 * A cell shows a reward box as ahead, ready or taken, depending on the fights so far. A tap on a
 * box still ahead previews its contents, a tap on a ready one claims it from the server, and a
 * taken one ignores taps.
 */
import type { ActiveBoxItemRender as layout } from "#assets/ui/ActivityGroup/bossChallenge.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { ActivityGroupService } from "../draws/ActivityGroupService.ts";

/** A box that opens after a number of fights. */
export interface FightBox {
  /** Its row in `activity402Award`. */
  id: number;
  award: string;
  cur: number;
  max: number;
  isGet: boolean;
}

export class ActiveBoxItemRender extends cellOf<typeof layout, FightBox | null>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.open, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cur, max, isGet } = this.data;
    // Taken is tested first, because a taken box has reached its number of fights too and would
    // otherwise look ready.
    this.pages.c1 = isGet ? "taken" : cur < max ? "ahead" : "ready";
    this.countTxt.text = `挑战(${cur}/${max})`;
  }

  private open(): void {
    const { data } = this;
    if (!data || data.isGet) return;
    if (data.cur < data.max) openScreen(WindowType.BoxTipView, readDropText(data.award));
    else
      ActivityGroupService.instance.net_402GetReward(data.id, () => {
        // By now the cell may be showing another box.
        data.isGet = true;
        // The record is marked in either case, so the box appears as taken when a cell shows it
        // again.
        if (this.data === data) this.pages.c1 = "taken";
      });
  }
}
