import { table } from "#declarations/tables.ts";

/** The rewards for places in the arena. */
export interface RankAwardRow {
  id: number;
  /** 1 for the daily reward, 2 for the one at the end of a round. */
  type: number;
  /** The last place of the range. The range begins after that of the previous row. */
  minRank: number;
  awardStr: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    rankAward: RankAwardRow;
  }
}

type Band = readonly [lastPlace: number, bars: number, coins: number, certificates: number];

/** The last range goes beyond the last place, so that it includes everybody. */
const bands: readonly Band[] = [
  [1, 100, 500, 60],
  [2, 90, 450, 50],
  [3, 80, 400, 45],
  [5, 70, 360, 40],
  [10, 60, 320, 35],
  [20, 50, 280, 30],
  [50, 40, 240, 25],
  [100, 30, 200, 20],
  [200, 25, 160, 15],
  [300, 20, 130, 10],
  [1000, 15, 100, 5],
];

/** The reward of a round is this number of daily rewards. */
const roundInDays = 5;

const rows = [1, roundInDays].flatMap((times, index) =>
  bands.map(([minRank, bars, coins, certificates], band) => ({
    id: 100 * (index + 1) + band + 1,
    type: index + 1,
    minRank,
    awardStr: `10000_1001_${bars * times},10000_1010_${coins * times},30000_20001_${certificates * times}`,
  })),
);

export const rankAward = table("rankAward", ["id"], rows);
