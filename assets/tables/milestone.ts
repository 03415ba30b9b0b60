import { table } from "#declarations/tables.ts";
import { milestones } from "./tasks/milestones.ts";

/** A milestone: a few tasks about one thing, and a gift for who has done them all. */
export interface MilestoneRow {
  id: number;
  tab: number;
  /** Its name. */
  text2: string;
  /** The group within the tab, and the place within the group. */
  typeID: number;
  taskSort: number;
  /** What is said of it once it is reached. */
  languageID: number;
  drop: string;
  /** A look that comes with it: 0 none, 1 a title, 2 a head frame, 3 a chat bubble. */
  rewardType: number;
  item: number;
  /** The row of `Jump` that leads to where the look is put on. */
  jumpID: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    milestone: MilestoneRow;
  }
}

export const milestone = table(
  "milestone",
  ["id"],
  milestones.map(({ tasks, ...row }): MilestoneRow => {
    return { ...row, languageID: 0, rewardType: 0, item: 0, jumpID: 0 };
  }),
);
