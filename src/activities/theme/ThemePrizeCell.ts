/*
 * Draws one cell of the lottery's ring from its row: the prize, the kind of place and the level. A
 * null row hides the cell, which is how the middle of the grid stays empty.
 */
import type { ThemePrize as layout } from "#assets/ui/ActivityTheme/ThemeLotteryView.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { type RingRow, Special } from "./ActivityThemeData.ts";

/** The number of the place with the main prize. */
export const greatPrize = 12;

/** A prize on the ring. Places inside the ring have none. */
export class ThemePrizeCell extends cellOf<typeof layout, RingRow | null, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    this.ui.visible = Boolean(data);
    if (!data) return;
    const { pos, lv, type, reward } = data;
    const [kind, itemID, count] = reward;
    // The special places show their item without an amount, so the count is replaced by 0 for
    // types above 1.
    this.item.data = { type: kind, itemID, count: type > 1 ? 0 : count };
    if (type === Special.double) this.pages.kind = "double";
    else if (type === Special.blessing) this.pages.kind = "blessing";
    else this.pages.kind = pos === greatPrize ? "great" : "goods";
    // The first level has no badge, so the address is emptied for it. A cell that showed a higher
    // level before would otherwise keep the old picture.
    this.pages.level = lv > 1 ? "higher" : "first";
    this.levelImg.url = lv > 1 ? `ui://ActivityTheme/ui_zthd_bq${lv}` : "";
    this.levelTxt.text = `${lv}级`;
  }
}
