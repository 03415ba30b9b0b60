/*
 * Fills the smithy's cells for composing equipment. One marks the selected piece and shows a red
 * dot while smithyBreakType is unset and the piece can be composed; the other compares the
 * player's count of a material with the need of the service's selected piece. Both read
 * SmithyService when their own data changes.
 */
import type { CompositeItem as compositeLayout } from "#assets/ui/Smithy/NewSmithyView.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { recipeOf } from "./recipes.ts";
import { type ComposeRow, SmithyService } from "./SmithyService.ts";

/** A piece of equipment that can be composed. */
export class SelectedEquipItem extends ShowItemBaseRender<ComposeRow> {
  protected override dataChanged(): void {
    super.dataChanged();
    const { data, ui } = this;
    if (!data) return;
    const service = SmithyService.ins();
    ui.getController("select")!.selectedIndex = data.select;
    ui.child("imgRed")!.visible = !service.smithyBreakType && service.canCompose(data);
  }
}
register("SelectedEquipItem", SelectedEquipItem);

/** The material of the selected piece, and how much of it the player has. */
export class CompositeItem extends cellOf<typeof compositeLayout, Partial<ComposeRow>, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    const { itemID, count = 0 } = this.data;
    this.item.data = itemID ? { type: 1, itemID } : null;
    // The need comes from the service's selection, not from this cell's data. Without a selection
    // or a recipe it falls back to 1, so a count of 0 gives 0 of 1 instead of 0 of 0.
    this.pro3.max = recipeOf(SmithyService.ins().selectedEquipConfig?.id ?? 0)?.needNum ?? 1;
    this.pro3.value = count;
  }
}
register("CompositeItem", CompositeItem);
