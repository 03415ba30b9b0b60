import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";

type Attribute = Record<number, number>;

/** The bonus from remodelling the equipment of a part of the body. Weapons and shoes get attack, the others life. */
export interface PartAttributes {
  attr_1: Attribute;
  attr_2: Attribute;
  attr_3: Attribute;
  attr_4: Attribute;
}

/** A level of remodelled equipment. */
export interface ItemEquipEnchantRow extends PartAttributes {
  id: number;
  /** The price of the next level: kind, id and count. */
  cost: [kind: number, id: number, count: number][];
  /** The number of breakthroughs so far. */
  up_lv: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    itemEquipEnchant: ItemEquipEnchantRow;
  }
}

const [attack, life] = [1, 2];

export function forAllParts(attackGain: number, lifeGain = attackGain): PartAttributes {
  const [atk, hp] = [{ [attack]: Math.round(attackGain) }, { [life]: Math.round(lifeGain) }];
  return { attr_1: atk, attr_2: atk, attr_3: hp, attr_4: hp };
}

const topLevel = 110;
export const levelsOfTier = 10;
const plans = 2026;

export const itemEquipEnchant = table(
  "itemEquipEnchant",
  ["id"],
  Array.from({ length: topLevel + 1 }, (_, id) => ({
    id,
    cost: [
      [30_000, plans, 2 + Math.floor(id / 5)],
      [10_000, MoneyType.GOLD, 2000 * (id + 1)],
    ] as ItemEquipEnchantRow["cost"],
    up_lv: Math.floor(id / levelsOfTier),
    ...forAllParts(83.4 * id, 333.6 * id),
  })),
);
