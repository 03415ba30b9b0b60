import { table } from "#declarations/tables.ts";
import { steps, topStep } from "./heroes/growth.ts";
import { heroes } from "./heroes/roster.ts";
import { starId, stepId } from "./heroes/rowIds.ts";

/** An entry of the hero handbook. */
export interface CardCollectionRow {
  id: number;
  cardId: number;
  race: number;
  star: number;
  /** The star and the promotion with which the handbook shows the hero. */
  starId: number;
  stepId: number;
  /** The reward for getting the hero for the first time. */
  award: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    cardCollection: CardCollectionRow;
  }
}

const goldBars = [5, 10, 20, 50, 100];

/** The highest promotion that a hero can reach with his initial stars. */
const stepWith = (star: number) =>
  steps.findLastIndex((step, index) => index <= topStep(star) && step.star <= star);

export const cardCollection = table(
  "cardCollection",
  ["id"],
  heroes.map(({ id, camp, star }, index) => ({
    id: index + 1,
    cardId: id,
    race: camp,
    star,
    starId: starId(id, star),
    stepId: stepId(star, stepWith(star)),
    award: `10000_1001_${goldBars[star - 1]}`,
  })),
);
