import { table } from "#declarations/tables.ts";

/** The rules of the arena. */
export interface ArenaConfigRow {
  /** The hour at which players get the daily rewards. */
  dailyTime: number;
  beginTime: readonly number[];
  /** The initial score of every player. */
  init: number;
  /** The ticket for a challenge when no free one is left. */
  item: number;
  num: number;
  arenaPrizeitem: number;
  /** In gold bars: the price for each missing ticket. */
  zs: number;
  arenaPrizeNum: number;
  drop: number;
  /** The number of free challenges per day. */
  free: number;
  timeWeek: readonly number[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    arenaConfig: ArenaConfigRow;
  }
}

export const arenaConfig = table(
  "arenaConfig",
  ["dailyTime"],
  [
    {
      dailyTime: 21,
      beginTime: [1, 0],
      init: 1000,
      item: 2006,
      num: 1,
      arenaPrizeitem: 2000,
      zs: 20,
      arenaPrizeNum: 1,
      drop: 1,
      free: 2,
      timeWeek: [7, 22],
    },
  ],
);
