import { table } from "#declarations/tables.ts";
import { byStars } from "./draw.ts";

/** A possible result of a draw for a wished hero. */
export interface Activity404DrawRow {
  id: number;
  stageId: number;
  /** One entry, for example "60000_10505_1". */
  awards: string;
  /** The weight that the server uses for the draw. */
  pro: number;
  /** The chance in percent, as shown to players. */
  rate: number;
  star: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity404Draw: Activity404DrawRow;
  }
}

/** In the order that players see: the best results come first. */
const draws = byStars({ 3: 60, 4: 34, 5: 6 }).toSorted((a, b) => b.star - a.star || a.weight - b.weight);
const sum = draws.reduce((total, { weight }) => total + weight, 0);

export const activity404Draw = table(
  "activity404Draw",
  ["id"],
  draws.map(({ star, awards, weight: pro }, index) => {
    const rate = Number(((100 * pro) / sum).toFixed(3));
    return { id: index + 1, stageId: 1, awards, pro, rate, star };
  }),
);
