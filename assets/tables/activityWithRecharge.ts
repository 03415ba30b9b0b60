/*
 * Lists the activities 106 and 302 to 315, with row ids that count from 1 and the activity's
 * number as a string.
 */
import { table } from "#declarations/tables.ts";

/** An activity with offers for money. */
interface PaidActivityRow {
  id: number;
  activityId: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activityWithRecharge: PaidActivityRow;
  }
}

const paid = [106, ...Array.from({ length: 14 }, (_, index) => 302 + index)];

export const activityWithRecharge = table(
  "activityWithRecharge",
  ["id"],
  paid.map((activity, index) => ({ id: index + 1, activityId: String(activity) })),
);
