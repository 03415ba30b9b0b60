import { table } from "#declarations/tables.ts";

/** The rules of the contest for the thrones. */
export interface ThroneConfigRow {
  id: string;
  /** Day and hour of the week at which a season begins; 1 is the first day. */
  timeWeekStart: string;
  /** Seconds until whoever has lost a challenge can try again. */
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
  [{ id: "1", timeWeekStart: "[1,0]", FightCD: "1200" }],
);
