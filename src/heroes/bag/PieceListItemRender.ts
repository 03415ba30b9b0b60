/*
 * Shows the pieces of one hero as an item frame with progress bars, and marks the cell once there
 * are enough for the hero.
 */
import type { PieceCell as layout } from "#assets/ui/NewHeroBagView/NewHeroBagView.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";

/** The pieces of one hero in the bag. */
export interface Piece {
  type: number;
  id: number;
  itemID: number;
  count: number;
  /** How many pieces the player has, and how many are needed for the hero. */
  proValue: number;
  proMax: number;
}

export class PieceListItemRender extends cellOf<typeof layout, Piece | null | undefined, "frame">() {
  frame = onChild(ShowItemBaseRender);

  protected override dataChanged(): void {
    const { data, frame, pro1, pro2 } = this;
    // A copy carries hideTips, so the Piece held by the list stays unchanged.
    frame.data = data && { ...data, hideTips: true };
    if (!data) return;
    const { proValue, proMax } = data;
    // Without a positive need there is no progress to show, and 3 of 0 doesn't count as enough. 30
    // of 50 gives "few", 50 of 50 gives "enough" and the dot.
    const hasBar = proValue > 0 && proMax > 0;
    const isEnough = hasBar && proValue >= proMax;
    frame.setNoCountText(!hasBar);
    this.pages.c1 = isEnough ? "enough" : "few";
    for (const bar of [pro1, pro2]) Object.assign(bar, { max: proMax, value: proValue });
    pro1.visible = pro2.visible = hasBar;
    this.imgRed.visible = isEnough;
  }

  override dispose(): void {
    // Empties the frame while it still exists, before the base class disposes of the cell.
    this.frame.data = null;
    super.dispose();
  }
}
register("PieceListItemRender", PieceListItemRender);
