import { table } from "#declarations/tables.ts";

/** A screen on which players see messages about the others there. */
export interface BroadcastRow {
  id: number;
  viewName: string;
  report: number;
  openID: number;
  /** 0 for a screen without comments. */
  barrageType: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    broadcast: BroadcastRow;
  }
}

export const broadcast = table(
  "broadcast",
  ["id"],
  [
    { id: 100056, viewName: "GuildWarMainView", report: 1, openID: 56, barrageType: 0 },
    { id: 100057, viewName: "SkyWarWorldView", report: 1, openID: 57, barrageType: 3 },
  ],
);
