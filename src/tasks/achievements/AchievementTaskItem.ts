/*
 * Turns a task of a milestone into the values that TaskRow shows, and claims its reward. Progress,
 * state and claim all go by the row's type, which is the key of the server's data, and not by its
 * id.
 */
import { register } from "#declarations/classes.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { strFormat } from "#shell/util/texts.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";
import { type ShownTask, TaskRow } from "#home/cells/TaskRow.ts";
import type { MilestoneTaskRow } from "./AchievementConfig.ts";
import { AchievementService, MilestoneReward } from "./AchievementService.ts";

export const milestoneText = ({ text, num }: MilestoneTaskRow) => strFormat(text, overLength(num));

/** A task of an unfolded milestone. */
export class AchievementTaskItem extends TaskRow<MilestoneTaskRow> {
  protected override readonly window = "AchievementView";

  protected read(row: MilestoneTaskRow): ShownTask {
    const { type, num, drop, oldTaskId } = row;
    const service = AchievementService.ins();
    // Progress beyond the goal is cut off: with a goal of 10 and a schedule of 14, the value is
    // 10. A task without data counts as 0.
    const value = Math.min(service.getAchievementTaskProgressByTaskId(type), num);
    return {
      title: milestoneText(row),
      rewards: readDropText(drop),
      state: stateOf(service.getAchievementTaskIsReceive(type), value, num),
      value,
      max: num,
      way: oldTaskId,
    };
  }

  protected claim({ type }: MilestoneTaskRow): void {
    const service = AchievementService.ins();
    // A tap on a task that is still running or already claimed sends nothing.
    if (service.getAchievementDataById(type)?.state === TaskState.finished)
      service.sendReciveTaskReward(MilestoneReward.task, type);
  }
}

register("AchievementTaskItem", AchievementTaskItem);
declare module "#declarations/classes.ts" {
  interface Classes {
    AchievementTaskItem: typeof AchievementTaskItem;
  }
}
