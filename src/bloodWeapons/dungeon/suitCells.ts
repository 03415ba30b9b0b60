/*
 * Draws the two kinds of cells for browsing suits: a plain one with a name, and one with a suit's
 * bonuses and its four weapons. The larger cell gets its weapons keyed by part and looks up the
 * suit through the weapon of part 1.
 */
import type { BloodBaseEquipRow } from "#assets/tables/bloodBaseEquip.ts";
import type { SuitItem as layout } from "#assets/ui/HeavenZone/cells.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { titleCell } from "#home/cells/plainCell.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { suitBonuses } from "#bloodWeapons/weapons/tipsRows.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

export const HeavenSuitNameItemRender = titleCell(({ name }: { name: string }) => name);

/**
 * The children of the layout that the class below replaces with item cells of its own.
 */
type Equips = "equip1" | "equip2" | "equip3" | "equip4";
/** The weapons of a suit at one star, by part. */
export class HeavenSuitItemRender extends cellOf<
  typeof layout,
  Record<number, BloodBaseEquipRow> | null,
  Equips
>() {
  equip1 = onChild(ShowItemRender);
  equip2 = onChild(ShowItemRender);
  equip3 = onChild(ShowItemRender);
  equip4 = onChild(ShowItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    // All weapons in the record belong to one suit, so the first part is enough to find its name
    // and bonuses.
    const suit = JsonTableMgr.getByKey(ConfigType.bloodSuit, data[1]?.suitId);
    this.labSuitName.text = suit?.name ?? "";
    this.labBonus.text = suit
      ? suitBonuses(suit)
          .map(({ pieces, text }) => `${pieces}件 ${text}`)
          .join("　")
      : "";
    const cells = [this.equip1, this.equip2, this.equip3, this.equip4];
    for (const [index, cell] of cells.entries()) {
      // Parts count from 1 but the cells from 0, so equip1 at index 0 shows data[1].
      const itemID = data[index + 1]?.id;
      if (itemID) cell.data = { type: ShowItemType.ItemType_5, itemID, count: 0 };
    }
  }
}
