// The player's tasks, list by list, with their progress.
import { repeated, required } from "./message.ts";

/** One task. */
export const TaskData = () => ({
  /** Its row in the task table of its list. */
  taskId: required.int32(1),
  /**
   * Which list the task is in: 1 daily, 2 weekly, 3 achievements, 5 the seven-day targets, 18 activity 210;
   * activities 104, 105, 209, 204, 205, 206, 207 and 208 have 8 to 15. In lists 5 and 18, `taskId` divided by
   * 10,000 is the day or page, and the hundreds of the remainder are the tab.
   */
  taskType: required.int32(2),
  /** The progress, compared with the task's target from the table. */
  schedule: required.int32(3),
  /** 0 in progress, 1 done with its reward ready, 2 reward taken. */
  state: required.int32(4),
  /** An achievement task that arrives with 2 is taken off the list. */
  oprState: required.int32(5),
});
export interface TaskData extends ReturnType<typeof TaskData> {}

/** The state of one task list. */
export const TaskBaseInfo = () => ({
  taskType: required.int32(1),
  /** The activity points gathered in that list. */
  activeValue: required.int32(2),
  /** The activity-point rewards already taken, by id. */
  awardIds: repeated.int32(3),
});
export interface TaskBaseInfo extends ReturnType<typeof TaskBaseInfo> {}

export const HPTaskBaseInfoSync = () => ({
  /** Each entry replaces the stored state of its list. */
  TaskBaseInfo: repeated.message(1, TaskBaseInfo),
});
export interface HPTaskBaseInfoSync extends ReturnType<typeof HPTaskBaseInfoSync> {}

export const HPTaskDataInfoSync = () => ({
  /**
   * Each entry replaces the stored task with the same `taskId` and `taskType`. Two pushes carry it: the general task
   * push and the push of activity 210's tasks.
   */
  TaskData: repeated.message(1, TaskData),
});
export interface HPTaskDataInfoSync extends ReturnType<typeof HPTaskDataInfoSync> {}
