import { ItemBagType } from "#declarations/items.ts";
import type { ItemInfo } from "#schema/Item_proto.ts";
import { getEquipConfig, getItemConfig } from "./itemTables.ts";

/** The equipment in the bag by the part of the body. The best comes first: higher levels have higher ids. */
export class EquipmentLists {
  private readonly byPart = new Map<number, number[]>();

  /** Updates an item. Returns whether it is equipment. */
  update({ itemID, count }: ItemInfo): boolean {
    const row = getItemConfig(itemID)?.bagtype === ItemBagType.EQUIP ? getEquipConfig(itemID) : undefined;
    if (!row) return false;
    const others = this.of(row.type).filter((id) => id !== itemID);
    const place = others.findIndex((id) => id < itemID);
    if (count > 0) others.splice(place < 0 ? others.length : place, 0, itemID);
    this.byPart.set(row.type, others);
    return true;
  }

  of(part: number): readonly number[] {
    return this.byPart.get(part) ?? [];
  }
}
