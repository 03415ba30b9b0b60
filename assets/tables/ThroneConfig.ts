import { table } from "#declarations/tables.ts";

/** The rules of the contest for the thrones. */
export interface ThroneConfigRow {
  id: string;
  dailyTime: string;
  /** The day and hour of the week at which a season begins. Day 1 is the first day. */
  timeWeekStart: string;
  Point: string;
  /** The rewards for a won and a lost challenge: rows of `drop`. */
  WinPrizeDrop: string;
  LosePrizeDrop: string;
  /** In seconds: how long a player has to wait after a lost challenge. */
  FightCD: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    ThroneConfig: ThroneConfigRow;
  }
}

export const ThroneConfig = table(
  "ThroneConfig",
  ["id"],
  [
    {
      id: "1",
      dailyTime: "22",
      timeWeekStart: "[1,0]",
      Point: "1",
      WinPrizeDrop: "10051001",
      LosePrizeDrop: "10052001",
      FightCD: "1200",
    },
  ],
);
