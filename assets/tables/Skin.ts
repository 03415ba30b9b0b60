import { table } from "#declarations/tables.ts";
import { skeletonOf } from "./heroes/rowIds.ts";

/** A further skin of a hero. */
export interface SkinRow {
  id: number;
  /** The group of skins that the hero can wear. */
  shin_id: number;
  head: number;
  /** The picture on the skin's card. */
  scene: string;
  /** The skin's name. */
  text: string;
  dragonBones: string;
  skeleton: string;
  /** Attribute, kind (1 flat, 2 thousandths) and value. */
  attr: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    Skin: SkinRow;
  }
}

const skins: [hero: number, name: string, attributes: string][] = [
  [10510, "凯旋礼服", "201_2_30,202_2_30"],
  [40509, "雪夜白鸢", "201_2_30,213_2_30"],
  [60504, "深空漫步", "202_2_30,218_2_20"],
];

export const Skin = table(
  "Skin",
  ["id"],
  skins.map(([hero, text, attr], index) => {
    // The head and the skeleton of a skin have a number like those of a hero.
    const head = 900_000 + hero;
    return {
      id: index + 1,
      shin_id: hero,
      head,
      scene: `skin_${head}`,
      text,
      dragonBones: skeletonOf(head),
      skeleton: skeletonOf(head),
      attr,
    };
  }),
);
