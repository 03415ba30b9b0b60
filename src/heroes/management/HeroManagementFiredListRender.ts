/*
 * Draws one of the player's heroes in a list, with marks for being locked and for fighting. The
 * service's isFire decides whether bonds and locks count, and it is read each time the data
 * changes.
 */
import type { ManagedHero as layout } from "#assets/ui/HeroManagement/HeroManagementView.ts";
import { register } from "#declarations/classes.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { bondOf } from "../rules/spareHeroes.ts";
import { HeroManagementService } from "./HeroManagementService.ts";

/** A hero that can be dismissed or reborn. */
export class HeroManagementFiredListRender extends cellOf<
  typeof layout,
  NewCardData | null | undefined,
  "frame"
>() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data, frame } = this;
    // An empty cell only clears its frame and leaves the pages as they were.
    if (!data) return void (frame.data = null);
    const { isFire } = HeroManagementService.instance;
    // Set on the hero itself, whereas isGray exists only in the copy handed to the frame.
    data.constractType = 1;
    frame.data = { ...data, isGray: isFire && bondOf(data.id) !== undefined };
    // The cell may have shown an entry of the composition page before.
    frame.ui.child("imgRed")!.visible = false;
    this.pages.ctype = "own";
    this.pages.lock = isFire && data.lock > 0 ? "locked" : "free";
    // One camp in which the hero fights is enough.
    const fights = HeroManagementService.instance.getHeroBattleCampInfo(data.id).length > 0;
    this.pages.isFight = fights ? "yes" : "no";
  }
}
register("HeroManagementFiredListRender", HeroManagementFiredListRender);
