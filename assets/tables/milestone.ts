import { table } from "#declarations/tables.ts";
import { milestones } from "./tasks/milestones.ts";

/** An achievement: several tasks about the same subject, and a gift for completing all of them. */
export interface MilestoneRow {
  id: number;
  tab: number;
  /** Its name. */
  text2: string;
  /** The group within the tab, and the position within the group. */
  typeID: number;
  taskSort: number;
  /** The text that announces it when it is completed. */
  languageID: number;
  drop: string;
  /** The look that it unlocks: 0 for none, 1 for a title, 2 for a head frame, 3 for a chat bubble. */
  rewardType: number;
  item: number;
  /** The row of `Jump` that leads to the page where the player puts on the look. */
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
