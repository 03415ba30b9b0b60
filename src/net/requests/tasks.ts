import { code } from "#schema/HP_proto.ts";
import { NetConst } from "../older/NetConst.ts";
import { done, record } from "./forms.ts";

export const GetTaskReward = record(code.TASK_GET_AWARD_C, ["taskType", "taskId"]);
export const TaskGetAward = GetTaskReward;
export const GetTask210Reward = record(code.TASK_GET_ACTIVITY210_AWARD, ["taskType", "taskId"]);
export const GetTaskActiveReward = record(code.TASK_GET_ACTIVE_AWARD_C, ["taskType", "awardId"]);
export const GetTaskRewardAllInType = record(code.TASK_GET_AWARD_ONE_KEY, ["taskType"]);
/** The reward for opening a module. */
export const getOpenReward = done(code.FUNCTION_GET_REWARD_C, ["m_nOpenId"]);
export const openTask = done(code.FUNCTION_OPEN_TASK_C, ["nOpt", "vecTaskID"]);

/**
 * Claims rewards that have no message of their own, by kind: 2 is the commission, 3 the reward for new players, 6 the
 * assistant's chest. The server sends no push for the last two, so the callback has to mark them as claimed.
 */
export const extraClientSend = done(NetConst.GW_CLIENT_SMALL_CLAIM, ["kind", "value"]);
