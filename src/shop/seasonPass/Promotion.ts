/*
 * Cycles through advertising pictures for the season pass in a paged list. `play` fills the list
 * and starts a timer, each call of `turn` shows the page `next`, and the list's "scrollEnd" event
 * then marks that page and moves `next` on. A touch or the removal of the UI stops the timer, and
 * only another `play` starts it again.
 */
import type {
  Promotion as layout,
  WarBreaktAdPlayItem as pictureLayout,
} from "#assets/ui/WarBreakView/promotion.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

const rows = [Enumcommon.ID_120004, Enumcommon.ID_120005, Enumcommon.ID_120006];
const pause = 2000;
const firstText = 23_100;
/** The picture that only shows gifts and has no text. */
const wordless = 1;

class WarBreaktAdPlayItemRender extends cellOf<typeof pictureLayout, string | null>() {
  protected override createChildren(): void {
    this.itemList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { data, index } = this;
    if (!data) return;
    this.ui.getController("bgUrl").selectedIndex = index;
    // A picture with text takes two consecutive text numbers: index 0 uses 23100 and 23101, index
    // 2 uses 23102 and 23103. Adding just one per index works because index 1 has no text.
    const text = (line: number) => (index === wordless ? "" : lang(firstText + index + line));
    this.titleTxt.text = text(0);
    this.descTxt.text = text(1);
    this.itemList.data = readDropText(data);
  }
}

/** Pictures that advertise the season pass. They change by themselves until the player touches them. */
export class Promotion extends renderOf<typeof layout>() {
  private next = 1;

  protected override createChildren(): void {
    this.picList.itemRenderer = WarBreaktAdPlayItemRender;
    this.picList.scrollPane!.deceleration = 0.7;
    this.picList.on("touchBegin", this.stop, this);
    this.picList.on("scrollEnd", this.onStop, this);
  }

  play(): void {
    this.picList.data = rows.map((row) => CommonConfig.getData(row)).filter(Boolean);
    // Starting after the visible page keeps the order when `play` runs again on a list that the
    // player has scrolled.
    this.next = this.picList.scrollPane!.page + 1;
    TimerManager.ins().doTimer(pause, 0, this.turn, this);
  }

  stop(): void {
    TimerManager.ins().remove(this.turn, this);
  }

  private turn(): void {
    // With three pictures, a `next` of 3 is past the end, so the row starts over at page 0.
    const isOver = this.next >= this.picList.numItems;
    if (isOver) this.next = 0;
    this.picList.scrollPane!.showPage(this.next, !isOver);
  }

  private onStop(): void {
    this.ui.getController("picPlayMark").selectedIndex = this.picList.scrollPane!.page;
    this.next++;
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.stop();
  }
}
