import { register } from "#declarations/classes.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import type { ShownItem } from "../cells/showItems.ts";
import { ShowItemRender } from "../cells/ShowItemRender.ts";
import { DBGraphRender } from "../widgets/DBGraphRender.ts";

export interface GiftCard extends ShownItem {
  /** Whether the card is face up. */
  status: boolean;
  /** Whether it is the card that the player has chosen. */
  reward?: boolean;
}

/** A reward on a card that can be face down. The player's own card shines. */
export class SelectGiftItem<Card = GiftCard> extends GListItemRender<Card | null> {
  readonly frame = onChild(ShowItemRender);
  readonly anim = onChild(DBGraphRender);

  protected override dataChanged(): void {
    const card = this.data as GiftCard | null;
    if (!card) return;
    this.ui.getController("type")!.selectedIndex = card.status ? 1 : 0;
    if (!card.status) return;
    this.frame.data = card;
    if (card.reward) this.playAnim();
  }

  playAnim(): void {
    this.anim.load("ui_zhanlingdengji");
    this.anim.setAction("wait", 0);
    this.anim.setScale(0.75);
  }

  override dispose(): void {
    super.dispose();
    this.frame.dispose();
    this.anim.dispose();
  }
}

register("SelectGiftItem", SelectGiftItem);
declare module "#declarations/classes.ts" {
  interface Classes {
    SelectGiftItem: typeof SelectGiftItem;
  }
}
