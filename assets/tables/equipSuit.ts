import { table } from "#declarations/tables.ts";
import { firstSuit, levelName, topLevel } from "./items/armory.ts";

/** The bonuses for wearing several pieces of the same level. */
export interface EquipSuitRow {
  /** 4000 plus the level. */
  id: number;
  name: string;
  /** The bonuses of two, three and four pieces, in thousandths. */
  attr: string;
  /** The beginning of a line in the description. The numbers follow. */
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    equipSuit: EquipSuitRow;
  }
}

const [attack, life, defence] = [201, 202, 203];

export const equipSuit = table(
  "equipSuit",
  ["id"],
  Array.from({ length: topLevel - firstSuit + 1 }, (_, index) => {
    const level = firstSuit + index;
    const rate = 40 + 10 * index;
    return {
      id: 4000 + level,
      name: `${levelName(level)}套装`,
      attr: `${life}_${rate},${defence}_${rate},${attack}_${1.5 * rate}`,
      desc: `${levelName(level)}套装`,
    };
  }),
);
