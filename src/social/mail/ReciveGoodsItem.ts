/*
 * Draws one gift of a mail, with the item in a nested ShowItemRender and a page for whether it was
 * taken. The item and the mark arrive together, since the mark belongs to the mail.
 */
import type { ReciveGoodsItem as layout } from "#assets/ui/MailView/MailDetailView.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";

interface GivenGoods {
  data: ShowItem;
  /** Set if the player has already taken it. */
  readed?: number | boolean | null;
}

/** An item that is given to the player. */
export class ReciveGoodsItem extends cellOf<typeof layout, GivenGoods | null, "frame">() {
  frame = onChild(ShowItemRender);

  protected override dataChanged(): void {
    if (!this.data) return;
    this.frame.data = this.data.data;
    // A mark of 0, null or undefined means that the gift is waiting.
    this.pages.type = this.data.readed ? "received" : "waiting";
  }
}
register("ReciveGoodsItem", ReciveGoodsItem);
