import { ItemBagType, ShowItemType } from "#declarations/items.ts";
import { table } from "#declarations/tables.ts";
import { equipmentItems } from "./items/armory.ts";
import { boxes } from "./items/boxes.ts";
import { coreItems } from "./items/cores.ts";
import { currencies } from "./items/currencies.ts";
import { curios, materials } from "./items/materials.ts";
import { pieces } from "./items/pieces.ts";
import { souls } from "./items/souls.ts";
import { specialItems } from "./items/specials.ts";

export interface ItemRow {
  id: number;
  name: string;
  /** The description. */
  text: string;
  /** The name of its picture, without "_png". */
  img: string;
  /** The quality, from 1. */
  color: number;
  /** `ShowItemType`: a currency, an item or a special item. */
  itemtype: number;
  /** `ItemBagType`: the tab of the bag. */
  bagtype: number;
  /** `ItemUseType`: the buttons in the item's window, 0 for none. */
  usetype: number;
  /** `ItemOpenType`, 5 for a special item, 6 for a box that opens immediately. */
  openType: number;
  star: number;
  /** The camp of a hero's piece, 0 for none or any. */
  race: number;
  /** The part of the body that wears a piece of equipment. */
  position: number;
  /** The price for selling it, 0 if it cannot be sold. */
  sales: number;
  /** The glow around its cell, 0 for none. */
  effect: number;
  /** The places where the player can get more: rows of `Jump`. */
  way: number[];
  /** The place where the player uses it. 0 means that he can use it directly. */
  useway: number;
  /**
   * The contents of a box, as a row of `drop`. For pieces of a random hero, the third part is the item that they
   * become.
   */
  containItem: number | string;
  /** The number of pieces for a hero, and the hero. */
  containInfo: string;
  /** The group in `dropGroup` from which the player chooses. */
  extra: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    item: ItemRow;
  }
}

const nothing = {
  itemtype: ShowItemType.ItemType_2,
  bagtype: ItemBagType.ITEM,
  usetype: 0,
  openType: 0,
  star: 0,
  race: 0,
  position: 0,
  sales: 0,
  effect: 0,
  way: [0],
  useway: 0,
  containItem: "0",
  containInfo: "0",
  extra: 0,
};

const plans = [
  ...currencies,
  ...materials,
  ...curios,
  ...souls,
  ...boxes.map(({ item }) => item),
  ...specialItems,
  ...equipmentItems,
  ...coreItems,
  ...pieces,
];

export const item = table(
  "item",
  ["id"],
  plans.map((plan): ItemRow => ({ ...nothing, ...plan })),
);

const money = new Set(
  item.rows.filter(({ itemtype }) => itemtype === ShowItemType.ItemType_1).map(({ id }) => id),
);

/** Writes an amount of an item, as prices and rewards contain it: "30000_20004_2". */
export const textOf = (id: number, count: number) => `${money.has(id) ? 10_000 : 30_000}_${id}_${count}`;
