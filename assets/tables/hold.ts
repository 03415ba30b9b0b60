import { table } from "#declarations/tables.ts";
import { card } from "./card.ts";
import { cardHold } from "./cardHold.ts";

/** The older tables of trainings, which `SoulUtils` uses. The training of heroes itself uses `cardHold`. */

/** The highest values that the trainings of a grade can reach. */
export interface HoldRow {
  hero_id: number;
  /** The grade. */
  greed: number;
  atk_limit: number;
  hp_limit: number;
  /** The additional bonus of the grade, "0" for none. */
  extrabuff: string;
}

export interface HoldComRow {
  /** The hero level that unlocks training. */
  hero_limitlv: number;
  recast: number | string;
  level_limit?: string;
  atk_use?: string;
  hp_use?: string;
  grade_color?: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    hold: HoldRow;
    holdCom: HoldComRow;
  }
}

const [attack, life] = [201, 202];
const legend = 2;

/** The total bonus of all trainings up to the end of a grade. */
const limitOf = (type: number, grade: number) =>
  cardHold.rows
    .filter((node) => node.type === type && node.id % 10 <= grade)
    .reduce((sum, { exp, attr }) => sum + exp * Number(attr.split("_")[2] ?? 0), 0);

const grades = cardHold.rows
  .filter(({ type, exp }) => type === attack && exp)
  .map(({ id }) => ({
    greed: id % 10,
    atk_limit: limitOf(attack, id % 10),
    hp_limit: limitOf(life, id % 10),
    extrabuff: "0",
  }));

export const hold = table(
  "hold",
  ["hero_id", "greed"],
  card.rows
    .filter(({ isPaticle }) => isPaticle === legend)
    .flatMap(({ id }) => grades.map((grade) => ({ hero_id: id, ...grade }))),
);

export const holdCom = table("holdCom", [], [{ hero_limitlv: 100, recast: 100 }]);
