import { table } from "#declarations/tables.ts";

/** The rules of the arena. */
export interface ArenaConfigRow {
  /** The hour at which the rewards of the day go out. */
  dailyTime: number;
  beginTime: readonly number[];
  /** The score with which everybody begins. */
  init: number;
  /** What a challenge costs when none is free. */
  item: number;
  num: number;
  arenaPrizeitem: number;
  /** Gold bars for each ticket that is missing. */
  zs: number;
  arenaPrizeNum: number;
  drop: number;
  /** Challenges that are free each day. */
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
