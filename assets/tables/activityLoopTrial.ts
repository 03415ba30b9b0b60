import { ActivityType } from "#declarations/activities.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { type Deed, taskTypeOf } from "./taskType.ts";

/** A task of a weekly contest. The reward comes by mail as soon as the player has completed the task. */
export interface WeeklyTaskRow {
  id: number;
  /** The row of `iconInfo` for the contest. */
  event_id: number;
  /** The row of `taskType` that leads to the place of the task. */
  task_id: number;
  /** The key of this task in the player's record. */
  task_type: string;
  /** "%0" stands for the required number. */
  task: string;
  num: number;
  drop: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activityLoopTrial: WeeklyTaskRow;
  }
}

const { NON_RECHARGE_MONEY, NON_RECHARGE_EXPEDITION, NON_RECHARGE_TAVERN, NON_RECHARGE_SPEED } = ActivityType;

const contests: readonly (readonly [contest: number, counter: string, deed: Deed, ...aims: number[]])[] = [
  [NON_RECHARGE_MONEY, "GetGoldCount", "shop51", 3, 7, 14, 25, 40],
  [NON_RECHARGE_EXPEDITION, "RemoteBattleWinCount", "expeditionWins", 1, 3, 6, 10, 15],
  [NON_RECHARGE_TAVERN, "FinishPubTaskCount", "tavernTasks", 3, 7, 14, 25, 40],
  [NON_RECHARGE_SPEED, "QuickHookCount", "quickExploration", 2, 5, 7, 10, 14],
];

const gift = (step: number) =>
  `10000_${MoneyType.DIADOM}_${10 + 10 * step},10000_${MoneyType.GOLD}_${20_000 * step}`;

export const activityLoopTrial = table(
  "activityLoopTrial",
  ["id"],
  contests.flatMap(([event_id, task_type, deed, ...aims]) => {
    const { type: task_id, text: task } = taskTypeOf(deed);
    return aims.map((num, index): WeeklyTaskRow => ({
      id: 100 * event_id + index + 1,
      event_id,
      task_id,
      task_type,
      task,
      num,
      drop: gift(index + 1),
    }));
  }),
);
