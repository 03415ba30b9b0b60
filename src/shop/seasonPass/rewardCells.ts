/*
 * Draws the rows of the two lists on the season pass page, the gifts of each level and the strip
 * of progress. A cell combines its row of the level table with the current pass from MyData. Cells
 * do not listen for changes of the pass, so WarBreakMainView sets the list data again to refresh
 * them. A tap on a gift only sends a request; the new state arrives later with the pass.
 */
import type {
  WarBreakItem as giftLayout,
  WarBreakRewardItem as rowLayout,
  WarBreakRewardProItem as stepLayout,
} from "#assets/ui/WarBreakView/track.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import type { HasGetAwardItem } from "#schema/WarBreakLv2_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { lastLevel, type Level, levels, passOf } from "./levels.ts";
import { Track, WarBreakService } from "./WarBreakService.ts";

type GiftState = "locked" | "ready" | "taken";

/** A gift of a track. If it can be taken, its child "lg" reacts to taps. */
export class WarBreakItem extends renderOf<typeof giftLayout, "item">() {
  item = onChild(ShowItemRender);

  show(gift: ShowItem | undefined, state: GiftState): void {
    this.ui.visible = !!gift;
    this.item.data = gift;
    this.pages.state = state;
  }
}

/**
 * The lock is tested first, so a gift that is not open is "locked" whatever `isTaken` says.
 */
const stateOf = (isOpen: number, isTaken: number): GiftState =>
  !isOpen ? "locked" : isTaken ? "taken" : "ready";

type Gifts = "basicItem" | "goldItem" | "rmbItem1" | "rmbItem2";

/** The gifts of a level on all three tracks. */
export class WarBreakRewardItemRender extends cellOf<typeof rowLayout, Level | null, Gifts>() {
  basicItem = onChild(WarBreakItem);
  goldItem = onChild(WarBreakItem);
  rmbItem1 = onChild(WarBreakItem);
  rmbItem2 = onChild(WarBreakItem);

  protected override createChildren(): void {
    const gifts = [
      [this.basicItem, Track.basic],
      [this.goldItem, Track.gold],
      [this.rmbItem1, Track.money],
      [this.rmbItem2, Track.money],
    ] as const;
    // The listeners are added once per cell, and `take` reads `data` at the tap, so it claims the
    // level that the cell shows at that moment. Both money gifts send the same track.
    for (const [gift, track] of gifts) gift.lg.on("touchTap", () => this.take(track), this);
  }

  private take(track: Track): void {
    WarBreakService.instance.receiveReward(0, this.data!.warBreakLv, track);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { warBreakLv, drop1, drop2, drop3 } = this.data;
    const { isBuyGold = 0, isBuyRmb = 0 } = passOf() ?? {};
    // A level without an entry has not been reached, and then its gifts are locked even on a
    // bought track.
    const reached = MyData.hornerAwardData[warBreakLv] as HasGetAwardItem | undefined;
    const [first, second] = readDropText(drop3);
    const ofMoney = stateOf(reached ? isBuyRmb : 0, reached?.rmbAward ?? 0);
    this.basicItem.show(readDropText(drop1)[0], stateOf(Number(!!reached), reached?.basicAward ?? 0));
    this.goldItem.show(readDropText(drop2)[0], stateOf(reached ? isBuyGold : 0, reached?.goldAward ?? 0));
    this.rmbItem1.show(first, ofMoney);
    this.rmbItem2.show(second, ofMoney);
    this.pages.isTwo = second ? "yes" : "no";
  }
}

/** A level on the progress bar, with the progress to the next one. */
export class WarBreakRewardProItemRender extends cellOf<typeof stepLayout, Level | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { warBreakLv } = this.data;
    const { lv = 0, exp = 0 } = passOf() ?? {};
    // The last level has no next row. The 1 keeps the maximum above zero there, and also where the
    // next row has no experience.
    const max = levels()[warBreakLv + 1]?.warBreakExp || 1;
    this.levelTxt.text = lang(846, warBreakLv);
    this.pages.state = lv >= warBreakLv ? "reached" : "ahead";
    this.pages.isLast = warBreakLv >= lastLevel() ? "yes" : "no";
    // At level 5 with 50 experience, the bar of level 4 is full, that of level 5 shows 50 and that
    // of level 6 is empty. While the pass is at level 1 or below, all bars stay empty.
    const value = lv <= 1 || lv < warBreakLv ? 0 : lv > warBreakLv ? max : exp;
    Object.assign(this.progress, { max, value });
  }
}
