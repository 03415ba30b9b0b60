import type { QualityType } from "#declarations/items.ts";
import type { ItemRow } from "../item.ts";

/** What the picture of an item shows. The quality, or a camp, gives the colour. */
export type ItemSign =
  | "bar"
  | "gem"
  | "star"
  | "hero"
  | "coin"
  | "badge"
  | "contract"
  | "ticket"
  | "letter"
  | "card"
  | "shard"
  | "ore"
  | "crystal"
  | "cube"
  | "vial"
  | "drop"
  | "gear"
  | "chip"
  | "plan"
  | "bolt"
  | "heart"
  | "flag"
  | "shield"
  | "flame"
  | "book"
  | "bag"
  | "box"
  | "chest"
  | "shovel"
  | "bomb"
  | "robot"
  | "mask"
  | "bell"
  | "shell"
  | "duck"
  | "rifle"
  | "boots"
  | "armor"
  | "helmet";

export interface ItemPlan {
  id: number;
  name: string;
  quality: QualityType;
  sign: ItemSign;
  text: string;
  /** What differs from a plain thing in the bag. */
  columns: Partial<ItemRow>;
}

type Thing = readonly [
  id: number,
  name: string,
  quality: QualityType,
  sign: ItemSign,
  text: string,
  columns?: Partial<ItemRow>,
];

/** Items that have some columns in common. */
export function things(common: Partial<ItemRow>, list: readonly Thing[]): ItemPlan[] {
  return list.map(([id, name, quality, sign, text, columns]) => ({
    id,
    name,
    quality,
    sign,
    text,
    columns: { ...common, ...columns },
  }));
}
