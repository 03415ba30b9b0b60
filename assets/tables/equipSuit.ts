import { table } from "#declarations/tables.ts";
import { firstSuit, levelName, topLevel } from "./items/armory.ts";

/** What pieces of one level give together. */
export interface EquipSuitRow {
  /** 4000 and the level. */
  id: number;
  name: string;
  /** The bonuses of two, three and four pieces, in thousandths. */
  attr: string;
  /** How a line of its tips calls it; the counts follow. */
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
