import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { floors, treasureOf } from "./fogTower/rewards.ts";

/** A floor of the fog tower. */
export interface ShadiaorefreshRow {
  floor: number;
  /** The pictures of the soil, without the ending "_1" to "_3", and the price for digging up a cell. */
  earth: { pic: string; cost: [kind: number, item: number, count: number][] };
  /** The picture behind the map, without "_jpg". */
  pic: string;
  /** 1 for a floor to which players can return. */
  record: 0 | 1;
  /** The drop that the boss guards. */
  reward: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shadiaorefresh: ShadiaorefreshRow;
  }
}

/**
 * The tower has three parts, each deeper in the earth. `before` is the first floor below the part, and `hoes` is the
 * price for a cell.
 */
const parts = [
  { before: 8, hoes: 1 },
  { before: 16, hoes: 1 },
  { before: floors + 1, hoes: 2 },
];
const recorded = 3;

function rowOf(floor: number): ShadiaorefreshRow {
  const part = parts.findIndex(({ before }) => floor < before);
  return {
    floor,
    earth: { pic: `tukuai_${part + 1}`, cost: [[30_000, MoneyType.chanzi, parts[part]!.hoes]] },
    pic: `ui_shadiao_bg${part + 1}`,
    record: floor % recorded === 1 ? 1 : 0,
    reward: treasureOf(floor),
  };
}

export const shadiaorefresh = table(
  "shadiaorefresh",
  ["floor"],
  Array.from({ length: floors }, (_, index) => rowOf(index + 1)),
);
