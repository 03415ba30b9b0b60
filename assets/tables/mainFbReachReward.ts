import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { winnableStages } from "./mainFb.ts";

/** A reward for a number of cleared stages. */
export interface MainFbReachRewardRow {
  reached: number;
  award: string;
  /** An additional rare reward that the player claims separately; "0" for none. */
  award2: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    mainFbReachReward: MainFbReachRewardRow;
  }
}

/** At first after every fifth stage, then after every tenth. */
const reached = [
  1,
  ...Array.from({ length: 28 }, (_, index) => 5 * (index + 1)),
  ...Array.from({ length: (winnableStages - 140) / 10 }, (_, index) => 150 + 10 * index),
];

/**
 * Heroes that players look forward to, and material that makes heroes strong. Together with the heroes from the
 * chapters, they are enough for a sixth star.
 */
const rare: Readonly<Record<number, string>> = {
  15: "60000_10502_1",
  30: "30000_20005_10",
  50: "60000_10505_1",
  75: "30000_20208_1",
  100: "60000_10506_1",
};

/**
 * Every fiftieth stage gives a medal, as soon as heroes have places for medals. The medals become better and better.
 */
const medalFor = (stage: number) =>
  stage >= 150 && stage % 50 === 0 ? `70000_${Math.min(5, Math.floor(stage / 100) + 1)}_1` : undefined;

/** Later, heroes grow slowly. So every hundredth stage gives a hero with five stars of the player's choice instead. */
const heroFor = (stage: number) => (stage > 600 && stage % 100 === 0 ? "30000_20208_1" : undefined);

/** All other rewards contain a contract. Ordinary and better contracts take turns. */
function award(stage: number, index: number): string {
  const contract = index % 2 ? "30000_20005_1" : "30000_20004_3";
  const bars = stage % 50 ? 50 : 200;
  return [
    `10000_1001_${bars}`,
    heroFor(stage) ?? medalFor(stage) ?? contract,
    `10000_1014_${rounded(400 + 90 * stage)}`,
    `10000_1002_${rounded(600 + 110 * stage)}`,
  ].join();
}

export const mainFbReachReward = table(
  "mainFbReachReward",
  ["reached"],
  reached.map((stage, index) => ({
    reached: stage,
    award: award(stage, index),
    award2: rare[stage] ?? "0",
  })),
);
