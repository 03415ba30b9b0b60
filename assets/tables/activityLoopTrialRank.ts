import { table } from "#declarations/tables.ts";

/** The reward for a range of places in a weekly contest. */
export interface WeeklyPlacesRow {
  id: number;
  rankMin: number;
  rankMax: number;
  /** The row of `drop`. */
  drop: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activityLoopTrialRank: WeeklyPlacesRow;
  }
}

const lastPlaces = [1, 2, 3, 10, 20, 50, 100, 200, 99_999];

export const activityLoopTrialRank = table(
  "activityLoopTrialRank",
  ["id"],
  lastPlaces.map((rankMax, index) => ({
    id: index + 1,
    rankMin: (lastPlaces[index - 1] ?? 0) + 1,
    rankMax,
    drop: 111_001 + index,
  })),
);
