import { table } from "#declarations/tables.ts";

/** A prize of the world boss's lottery. */
export interface AssaultLotteryRow {
  /** The grade of the prize. */
  id: number;
  drop: string;
  /** If the whole server has made more challenges than this, winners get `drop2`. */
  time: number;
  drop2: string;
  site: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    assaultLottery: AssaultLotteryRow;
  }
}

export const assaultLottery = table(
  "assaultLottery",
  ["id"],
  [
    {
      id: 1,
      time: 2000,
      site: 1,
      drop: "30000_20005_2,10000_1001_200,30000_2065_10",
      drop2: "30000_20009_2,10000_1001_500,30000_2065_20",
    },
    {
      id: 2,
      time: 1500,
      site: 1,
      drop: "30000_20005_1,10000_1001_150,30000_2065_5",
      drop2: "30000_20009_1,10000_1001_300,30000_2065_15",
    },
    {
      id: 3,
      time: 1000,
      site: 1,
      drop: "30000_20004_10,10000_1001_100,30000_2065_3",
      drop2: "30000_20005_1,10000_1001_200,30000_2065_10",
    },
  ],
);
