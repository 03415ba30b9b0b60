/*
 * Turns a task from the server and its table row into what TaskRow displays, and sends the claim.
 * The two are joined by taskId in read, which adds the rewards and the progress; the answer to a
 * claim is passed on as events, one of which makes the task window redraw.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { net } from "#net/net.ts";
import { TaskConditionType } from "#schema/Const_proto.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { pointItems, TaskState } from "#declarations/tasks.ts";
import { type ShownTask, TaskRow } from "#home/cells/TaskRow.ts";

type Row = TableRow<typeof ConfigType.task>;

function rewardsOf({ reward, type, activeValue }: Row): ShowItem[] {
  // Activity points are no part of the reward text, so they are added as an item of their own. No
  // points, or a type without a point item, adds nothing.
  const itemID = activeValue ? pointItems[type] : undefined;
  // The text "0" stands for no reward and is not parsed.
  const given = reward === "0" ? [] : readDropText(reward);
  return itemID ? [...given, { type: ShowItemType.ItemType_1, itemID, count: activeValue }] : given;
}

/** The progress of a task. A rank in the arena is either reached or not. Finished tasks are always shown as full. */
export function progressOf({ condition, param }: Row, { state, schedule }: TaskData) {
  if (condition === TaskConditionType.ARENA_RANK)
    return { max: 1, value: state === TaskState.running ? 0 : 1 };
  // parseInt stops at the first character that is no digit, so "10_3" gives a goal of 10.
  const max = Number.parseInt(param);
  return { max, value: state === TaskState.finished ? max : Math.min(schedule, max) };
}

/** A daily or weekly task, or an achievement. */
export class TaskItem extends TaskRow<TaskData> {
  protected override readonly window = "NewDailyTaskView";

  protected read(data: TaskData): ShownTask | undefined {
    const row = JsonTableMgr.getByKey(ConfigType.task, data.taskId);
    // A task that the table does not know has nothing to show.
    if (!row) return undefined;
    const { desc: title, oldTaskType: way } = row;
    return { title, way, rewards: rewardsOf(row), state: data.state, ...progressOf(row, data) };
  }

  protected claim({ taskType, taskId }: TaskData): void {
    net.GetTaskReward(taskType, taskId, () => {
      EventMgr.dispatch(GameEvent.GUIDE_REGISTER);
      EventMgr.dispatch(GameEvent.TASK_RECIVE);
    });
  }
}
