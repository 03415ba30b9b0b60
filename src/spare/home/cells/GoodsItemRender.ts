/*
 * Hands an item's icon address and shortened count to a nested frame cell, which does the showing.
 */
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { R } from "#shell/ui/R.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { FrameItemRender } from "#home/cells/FrameItemRender.ts";

/** An item without its quality, the amount above it. */
export class GoodsItemRender extends GListItemRender<{ itemID: number; count: number } | null | undefined> {
  frame = onChild(FrameItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    // Without data the null or undefined is passed on, and no item is looked up.
    this.frame.setIcon(data && R.getItemIconURLById(data.itemID));
    this.frame.setTop(data && overLength(data.count));
  }
}
