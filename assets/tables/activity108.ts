import { table } from "#declarations/tables.ts";

/** The reward for spending a certain number of gold bars while the activity runs. */
export interface ConsumptionRow {
  id: number;
  sum: number;
  awards: string;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity108: ConsumptionRow;
  }
}

const [contract, better, aces, chosenFour, chosenFive, chosenBest] = [
  20_004, 20_005, 20_009, 22_208, 20_208, 22_224,
];

/** Each reward is worth about a tenth of the gold bars since the previous one. */
const rebates: readonly (readonly [sum: number, bars: number, item: number, count: number])[] = [
  [500, 20, contract, 1],
  [1000, 30, contract, 1],
  [2000, 50, contract, 2],
  [3500, 80, contract, 2],
  [5000, 100, better, 1],
  [8000, 150, better, 1],
  [12_000, 200, better, 1],
  [18_000, 200, chosenFour, 1],
  [25_000, 300, better, 2],
  [35_000, 500, aces, 1],
  [50_000, 700, aces, 2],
  [75_000, 500, chosenFive, 1],
  [100_000, 1000, chosenBest, 1],
];

export const activity108 = table(
  "activity108",
  ["id"],
  rebates.map(([sum, bars, item, count], index) => ({
    id: index + 1,
    sum,
    awards: `10000_1001_${bars},30000_${item}_${count}`,
    name: `累计消费${sum}金条`,
  })),
);
