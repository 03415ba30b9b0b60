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
  /** What its tips say. */
  text: string;
  /** The name of its picture, without "_png". */
  img: string;
  /** The quality, from 1. */
  color: number;
  /** `ShowItemType`: a currency, an item, or a special item. */
  itemtype: number;
  /** `ItemBagType`: the tab of the bag. */
  bagtype: number;
  /** `ItemUseType`: the buttons of its tips, 0 for none. */
  usetype: number;
  /** `ItemOpenType`, 5 for a special item, 6 for a box that is opened at once. */
  openType: number;
  star: number;
  /** The camp of a piece, 0 for none or any. */
  race: number;
  /** The part that wears a piece of equipment. */
  position: number;
  /** What it is sold for, 0 if it cannot be sold. */
  sales: number;
  /** The light around its cell, 0 for none. */
  effect: number;
  /** Where to get more of it: rows of `Jump`. */
  way: number[];
  /** Where it is used, 0 for on the spot. */
  useway: number;
  /** A box's contents in `drop`. A piece of a random hero names, as third part, the item that it becomes. */
  containItem: number | string;
  /** How many pieces make a hero, and which one. */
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

/** So many of an item, as prices and rewards name it: "30000_20004_2". */
export const textOf = (id: number, count: number) => `${money.has(id) ? 10_000 : 30_000}_${id}_${count}`;
