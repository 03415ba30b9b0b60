import { table } from "#declarations/tables.ts";
import { flatGain, furthest, type GrowthColumns, stepGrowth, steps, topStep } from "./heroes/growth.ts";
import { stepId } from "./heroes/rowIds.ts";

/** A promotion of all heroes with the same initial stars. */
export interface CardStepsRow extends GrowthColumns {
  id: number;
  steps: number;
  /** 0 for the last promotion. */
  nextId: number;
  /** The required star. */
  needStarNum: number;
  /** The level at which the next promotion is possible. */
  maxLv: number;
  /** The number of unlocked skills. */
  skillNum: number;
  /** The price of the next promotion: coins, then badges. */
  cost: string;
  /** The total price of all promotions up to this one. */
  rebirthItem: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    cardSteps: CardStepsRow;
  }
}

/** The price of each promotion after the first: coins and badges. */
export const prices = [
  [2000, 20],
  [20_000, 60],
  [60_000, 120],
  [150_000, 220],
  [400_000, 400],
  [1_000_000, 900],
];
export const badge = 2004;
const text = ([gold, badges]: number[]) => `10000_1002_${gold},30000_${badge}_${badges}`;

function rowsFrom(firstStar: number): CardStepsRow[] {
  const last = topStep(firstStar);
  return steps.slice(0, last + 1).map(({ cap, skills, star }, step) => {
    const spent = prices.slice(0, step);
    return {
      id: stepId(firstStar, step),
      steps: step,
      nextId: step < last ? stepId(firstStar, step + 1) : 0,
      needStarNum: Math.min(Math.max(firstStar, star), furthest[firstStar - 1]!),
      maxLv: cap,
      skillNum: skills,
      cost: step < last ? text(prices[step]!) : "0",
      rebirthItem: step
        ? text([0, 1].map((place) => spent.reduce((sum, price) => sum + price[place]!, 0)))
        : "0",
      ...stepGrowth(step),
      attrAdd: flatGain("step", step),
    };
  });
}

export const cardSteps = table("cardSteps", ["id"], [1, 2, 3, 4, 5].flatMap(rowsFrom));
