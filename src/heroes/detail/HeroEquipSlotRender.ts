/*
 * Draws one equipment place by handing the worn piece to an inner EquipItemRender, which gets this
 * cell's own ui as its skin. With nothing worn, the inner render is emptied and the placeholder
 * icon shows instead.
 */
import type { EquipSlot as layout } from "#assets/ui/common/heroCards.ts";
import { register } from "#declarations/classes.ts";
import { EquipItemRender } from "#home/cells/EquipItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { Equip } from "#services/heroes/EquipService.ts";
import { BagService } from "#services/items/BagService.ts";

/** A place for equipment on a hero. The red dot means that the bag holds a better piece. */
export class HeroEquipSlotRender extends cellOf<typeof layout, Equip | null | undefined, "frame">() {
  private item!: EquipItemRender;

  protected override createChildren(): void {
    this.item = new EquipItemRender();
    this.item.skinName = this.ui;
  }

  protected override dataChanged(): void {
    const { data, item, icon, imgRed } = this;
    // A record without an item ID counts as an empty place, just like null or undefined.
    const isWorn = !!data?.itemID;
    item.data = isWorn ? data : null;
    this.pages.full = isWorn ? "yes" : "no";
    icon.visible = !isWorn;
    // An empty place can still show the dot, because its record carries the type to look for.
    imgRed.visible = !!data && BagService.instance.getPowerTips(data.type, data.itemID);
  }

  override dispose(): void {
    this.item.dispose();
    super.dispose();
  }
}
register("HeroEquipSlotRender", HeroEquipSlotRender);
