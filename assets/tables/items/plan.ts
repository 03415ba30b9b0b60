import type { ItemKind } from "#assets/art/items.ts";
import type { QualityType } from "#declarations/items.ts";
import type { ItemRow } from "../item.ts";

/** Pictures with only one colour. */
const singles = [
  "feather",
  "hourglass",
  "speaker",
  "rose",
  "dice",
  "trophy",
  "meat",
  "apple",
  "peach",
  "nameCard",
  "redPacket",
  "heart",
] as const;

/** With "money", the item has a picture with its own number. An `ItemKind` gets the colour of the item's quality. */
type Picture = "money" | ItemKind | (typeof singles)[number];

type Thing = readonly [
  id: number,
  name: string,
  quality: QualityType,
  picture: Picture,
  text: string,
  columns?: Partial<ItemRow>,
];

/** An item with the columns in which it differs from a plain item in the bag. */
export type ItemPlan = Pick<ItemRow, "id" | "name" | "color" | "img" | "text"> & Partial<ItemRow>;

/** Makes several items with some columns in common. */
export function things(common: Partial<ItemRow>, list: readonly Thing[]): ItemPlan[] {
  return list.map(([id, name, quality, picture, text, columns]) => ({
    id,
    name,
    text,
    color: quality + 1,
    img: pictureName(id, picture, quality),
    ...common,
    ...columns,
  }));
}

function pictureName(id: number, picture: Picture, quality: QualityType): string {
  if (picture === "money") return picture + id;
  const isSingle = (singles as readonly string[]).includes(picture);
  return isSingle ? picture : picture + Math.max(quality, 1);
}
