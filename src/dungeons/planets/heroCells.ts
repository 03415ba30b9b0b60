/*
 * Cells that draw a hero of the expedition with a life bar. Both hand their data to `show`, which
 * combines two sources: the remaining life comes from the expedition's card, while the picture,
 * the stars and the maximum life come from the player's own hero with the same id.
 */
import type {
  ExpeditionHeroItem as layout,
  ExpeditionRevieHeroItem as choiceLayout,
} from "#assets/ui/ExpeditionViewnew/heroes.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { PlanesCardInfo } from "#schema/Planes_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";

/** A frame that ignores taps, because they belong to the whole cell. */
class PlainHero extends ShowItemRender {
  override enableTips = false;
}

function show({ id, hp }: PlanesCardInfo, frame: ShowItemRender, bar: ProgressBar): void {
  const hero = NewCardService.instance.getCardDataById(id);
  if (!hero) return;
  const { defId: itemID = 0, star: cardStar } = hero;
  frame.data = { type: ShowItemType.ItemType_3, itemID, count: 1, cardStar };
  bar.max = hero.attr202 ?? 0;
  bar.value = Number(hp);
}

/** A hero with its remaining life. */
export class ExpeditionHeroItem extends cellOf<typeof layout, PlanesCardInfo | null, "frame">() {
  frame = onChild(PlainHero);

  protected override dataChanged(): void {
    // A cell can be without data, and then there is nothing to draw.
    if (!this.data) return;
    this.pages.c1 = "1";
    show(this.data, this.frame, this.Hp);
  }
}

/** A hero that can be chosen for healing. */
export interface Patient extends PlanesCardInfo {
  /**
   * Set by the dialog on its copies of the cards; the server's data has no such field.
   */
  isChosen: boolean;
}

export class ExpeditionRevieHeroItem extends cellOf<typeof choiceLayout, Patient | null, "frame">() {
  frame = onChild(PlainHero);

  protected override dataChanged(): void {
    if (!this.data) return;
    this.pages.c1 = this.data.isChosen ? "chosen" : "other";
    // Choice and life are separate pages, so a fallen hero can be shown as chosen too.
    this.pages.c2 = Number(this.data.hp) ? "alive" : "fallen";
    show(this.data, this.frame, this.Hp);
  }
}
