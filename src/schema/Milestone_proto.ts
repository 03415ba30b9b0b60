// Milestones and their rewards.
import { repeated, required } from "./message.ts";

export const MilestoneData = () => ({
  /** The milestone task: the key (`type` column) of a `milestoneTask` row. */
  id: required.int32(1),
  /** 0 in progress, 1 reached and claimable, 2 claimed. */
  state: required.int32(2),
  /** Progress, shown against the row's `num` and capped at it. */
  schedule: required.int32(3),
});
export interface MilestoneData extends ReturnType<typeof MilestoneData> {}

export const PushMilestoneDataUpdate = () => ({
  /** Changed milestone tasks only. */
  milestoneData: repeated.message(1, MilestoneData),
});
export interface PushMilestoneDataUpdate extends ReturnType<typeof PushMilestoneDataUpdate> {}

export const PushAllMilestoneData = () => ({
  /** Every milestone task of the player. */
  milestoneDatas: repeated.message(1, MilestoneData),
});
export interface PushAllMilestoneData extends ReturnType<typeof PushAllMilestoneData> {}

export const PushMilestoneAward = () => ({
  /** Ids of the `milestone` rows whose group reward has been claimed. */
  awardIds: repeated.int32(1),
});
export interface PushMilestoneAward extends ReturnType<typeof PushMilestoneAward> {}

export const HPGetMilestoneAward = () => ({
  /** With `type` 1 a milestone task (`MilestoneData.id`); with `type` 2 a `milestone` row. */
  id: required.int32(1),
  /** 1 claim one milestone task's reward, 2 claim a milestone group's reward. */
  type: required.int32(2),
});
export interface HPGetMilestoneAward extends ReturnType<typeof HPGetMilestoneAward> {}

export const HPGetMilestoneAwardRet = () => ({
  code: required.int32(1),
});
export interface HPGetMilestoneAwardRet extends ReturnType<typeof HPGetMilestoneAwardRet> {}
