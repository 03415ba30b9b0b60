// Claiming the rewards of tasks.
import { required } from "./message.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const HPGetTaskAward = () => ({
  /** The task's kind, as in its `Task_proto.TaskData`. */
  taskType: required.int32(1),
  /** The task, as in its `Task_proto.TaskData`. */
  taskId: required.int32(2),
});
export interface HPGetTaskAward extends ReturnType<typeof HPGetTaskAward> {}

export const HPGetTaskAwardRet = () => ({
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPGetTaskAwardRet extends ReturnType<typeof HPGetTaskAwardRet> {}

export const HPGetActiveAward = () => ({
  /** The task kind whose activity points unlock the box. */
  taskType: required.int32(1),
  /** The box; claimed boxes come back in that kind's `Task_proto.TaskBaseInfo.awardIds`. */
  awardId: required.int32(2),
});
export interface HPGetActiveAward extends ReturnType<typeof HPGetActiveAward> {}

export const HPGetActiveAwardRet = () => ({
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPGetActiveAwardRet extends ReturnType<typeof HPGetActiveAwardRet> {}

export const HPGetTaskAwardOneKey = () => ({
  /**
   * Claim every finished task of one kind; the task screen sends 1 (daily), 2 (weekly) or 3 (achievements),
   * the kind of its open tab.
   */
  taskType: required.int32(1),
});
export interface HPGetTaskAwardOneKey extends ReturnType<typeof HPGetTaskAwardOneKey> {}
