import { table } from "#declarations/tables.ts";

/** What a guess on a match of the championship earns. */
export interface PvpChampionGambleRewardRow {
  /** The round of the match, as `FightGroup` counts them. */
  id: number;
  /** One thing for a right guess, and one for a wrong one. */
  win: string;
  lose: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    pvpChampionGambleReward: PvpChampionGambleRewardRow;
  }
}

/** In coins of the arena: the later the round, the more is looked at it. */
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
