/*
 * Draws one core cell of the bag in one of three states: a whole core, enough pieces, or too few
 * of them.
 */
import type { CoreCell as layout } from "#assets/ui/BagView/NewBagView.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import type { BagEntry } from "./bagEntries.ts";

/** A core, or pieces of a core with their count. */
export class List1ItemRender extends cellOf<typeof layout, BagEntry | null | undefined, "frame">() {
  frame = onChild(ShowItemBaseRender);

  protected override dataChanged(): void {
    const { data, frame, pro1, pro2 } = this;
    frame.data = data;
    const { proValue = 0, proMax = 0 } = data ?? {};
    // Both numbers have to be above 0; an entry without them is a whole core. 30 of 50 pieces are
    // "few", 50 of 50 are "enough".
    const isPieces = proValue > 0 && proMax > 0;
    const isEnough = isPieces && proValue >= proMax;
    this.pages.c1 = !isPieces ? "whole" : isEnough ? "enough" : "few";
    for (const bar of [pro1, pro2]) Object.assign(bar, { max: proMax, value: proValue });
    // The name is shown for whole cores only; pieces and empty cells get an empty text.
    this.nameTxt.text = (!isPieces && data && getItemConfig(data.itemID)?.name) || "";
    frame.setNoCountText(!isPieces);
    // The dot marks pieces that are enough, until the shared flag says that the cores page has
    // been seen.
    this.imgRed.visible = isEnough && !BagService.instance.isClickTab3;
  }

  override dispose(): void {
    this.frame.data = null;
    super.dispose();
  }
}
