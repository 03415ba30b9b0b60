import { table } from "#declarations/tables.ts";

/** The reward for a bet on a match of the championship. */
export interface PvpChampionGambleRewardRow {
  /** The round of the match, as `FightGroup` counts them. */
  id: number;
  /** The rewards for a right and for a wrong bet. Each is a single item. */
  win: string;
  lose: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    pvpChampionGambleReward: PvpChampionGambleRewardRow;
  }
}

/** In coins of the arena. Later rounds bring more, because more players watch them. */
const coins = [100, 120, 140, 160, 180, 240];

export const pvpChampionGambleReward = table(
  "pvpChampionGambleReward",
  ["id"],
  coins.map((count, index) => ({
    id: index + 1,
    win: `10000_1010_${count}`,
    lose: "10000_1002_10000",
  })),
);
