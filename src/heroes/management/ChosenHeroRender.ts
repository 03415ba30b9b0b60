import type { ChosenHero } from "#assets/ui/HeroManagement/HeroManagementView.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";

/** A place for a hero that is about to be dismissed. */
export class ChosenHeroRender extends cellOf<typeof ChosenHero, NewCardData | null, "frame">() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    this.frame.data = this.data;
  }
}
