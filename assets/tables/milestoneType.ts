import { table } from "#declarations/tables.ts";

/** A tab of the achievements. */
export interface MilestoneTypeRow {
  id: number;
  /** Its name. */
  text1: string;
  /** The highest number of a group in the tab. */
  total: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    milestoneType: MilestoneTypeRow;
  }
}

const tabs: readonly [id: number, text1: string, total: number][] = [
  [0, "总览", 0],
  [1, "招募", 20],
  [2, "英雄", 17],
  [3, "副本", 4],
  [5, "竞技", 4],
  [6, "军团", 3],
  [7, "商店", 7],
  [8, "其它", 9],
];

export const milestoneType = table(
  "milestoneType",
  ["id"],
  tabs.map(([id, text1, total]) => ({ id, text1, total })),
);
