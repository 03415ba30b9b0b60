/*
 * Wraps a cell that is looked up by its class name: the inner cell is built on this.ui, receives
 * the data set here and is disposed together with the wrapper.
 */
import { classNamed } from "#declarations/classes.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

export interface MedalPlace {
  isLock: boolean;
  runeData?: { id?: string } | null;
}

/** The cell of the medals. */
export class MedalSlot extends GListItemRender<MedalPlace> {
  private cell: FairyRender | undefined;

  protected override createChildren(): void {
    this.cell = new (classNamed("NewMedalSlotRender"))();
    this.cell.skinName = this.ui;
  }

  protected override dataChanged(): void {
    // The inner cell doesn't exist before createChildren has run, so the guard covers an earlier
    // call.
    if (this.cell) this.cell.data = this.data;
  }

  override dispose(): void {
    this.cell?.dispose();
    super.dispose();
  }
}
