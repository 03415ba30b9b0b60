import { table } from "#declarations/tables.ts";
import { activity404Draw } from "./activity404Draw.ts";
import { heroes } from "./heroes/roster.ts";

/** A hero that players can wish for. */
export interface Activity404PickRow {
  id: number;
  stageId: number;
  cardId: number;
  /** The weight that a wish adds. It is 0, so that the displayed chances are right for everybody. */
  addPro: number;
  /** The row of `activity404Draw` that gives the hero. */
  drawId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity404Pick: Activity404PickRow;
  }
}

const legend = 2;
const drawOf = (hero: number) => activity404Draw.rows.find(({ awards }) => awards === `60000_${hero}_1`)!.id;

export const activity404Pick = table(
  "activity404Pick",
  ["id"],
  heroes
    .filter(({ star, rank }) => star === 5 && rank < legend)
    .toSorted((a, b) => b.rank - a.rank || a.camp - b.camp)
    .map(({ id }, index) => ({ id: index + 1, stageId: 1, cardId: id, addPro: 0, drawId: drawOf(id) })),
);
