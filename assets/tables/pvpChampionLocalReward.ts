import { table } from "#declarations/tables.ts";

/** The rewards for places in the championship. */
export interface PvpChampionLocalRewardRow {
  /** The last place of the range. */
  id: number;
  /** The last place of the previous range. */
  num: number;
  reward: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    pvpChampionLocalReward: PvpChampionLocalRewardRow;
  }
}

type Place = readonly [lastPlace: number, bars: number, coins: number, chips: number];

const places: readonly Place[] = [
  [1, 300, 1500, 40],
  [2, 240, 1200, 30],
  [3, 200, 1000, 25],
  [4, 160, 800, 20],
  [8, 120, 600, 15],
  [16, 80, 400, 10],
  [32, 50, 250, 5],
];

export const pvpChampionLocalReward = table(
  "pvpChampionLocalReward",
  ["id"],
  places.map(([id, bars, coins, chips], index) => ({
    id,
    num: places[index - 1]?.[0] ?? 0,
    reward: `10000_1001_${bars},10000_1010_${coins},30000_190500_${chips}`,
  })),
);
