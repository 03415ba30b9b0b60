import { table } from "#declarations/tables.ts";
import { forAllParts, itemEquipEnchant, type PartAttributes } from "./itemEquipEnchant.ts";

/** A breakthrough in remodelling. One is possible after every tenth level. */
export interface ItemEquipEnchantUpRow extends PartAttributes {
  id: number;
  /** The increase of the attributes from the levels, in ten-thousandths. */
  enchant_pro: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    itemEquipEnchantUp: ItemEquipEnchantUpRow;
  }
}

export const itemEquipEnchantUp = table(
  "itemEquipEnchantUp",
  ["id"],
  Array.from({ length: itemEquipEnchant.rows.at(-1)!.up_lv + 1 }, (_, id) => ({
    id,
    enchant_pro: 1000 * id,
    ...forAllParts(120 * id, 480 * id),
  })),
);
