// Dispatching heroes from the tavern, which the wire calls voyage.
import { optional, repeated, required } from "./message.ts";

export const VoyageItem = () => ({
  /** The task; the key of every request about it. */
  TaskId: required.int32(1),
  PlayerId: optional.int32(2),
  /**
   * The kind of task, a row id of the table `expedition` (name, quality, duration, cost, reward, number of
   * heroes, star needed).
   */
  VoyageId: required.int32(3),
  /** The ids of the heroes dispatched; such heroes count as busy. */
  CardId: repeated.string(4),
  /** When the dispatch ends, in server seconds; the task list counts down to it. */
  Endtime: required.int32(5),
  /** 1: offered, not yet dispatched; 2: under way; 3: ended, reward claimable. */
  State: required.int32(6),
  Name: optional.string(7),
  /**
   * The camps the task asks for: the heroes sent must include at least as many of these camps as the list is
   * long, and at least one hero must have the task's star.
   */
  CampId: repeated.int32(8),
});
export interface VoyageItem extends ReturnType<typeof VoyageItem> {}

export const VoyageList = () => ({
  /** The tasks of one state. */
  item: repeated.message(1, VoyageItem),
  value: required.int32(2),
});
export interface VoyageList extends ReturnType<typeof VoyageList> {}

export const GetRewardByID = () => ({
  /** The task whose reward is claimed. */
  TaskId: required.int32(1),
});
export interface GetRewardByID extends ReturnType<typeof GetRewardByID> {}

export const GetRewardByIDRet = () => ({
  TaskId: required.int32(1),
});
export interface GetRewardByIDRet extends ReturnType<typeof GetRewardByIDRet> {}

export const GetAllRewardRet = () => ({
  /** Tasks concerned. */
  TaskId: repeated.int32(1),
});
export interface GetAllRewardRet extends ReturnType<typeof GetAllRewardRet> {}

export const OperateRet = () => ({
  /** Whether the refresh was made. */
  success: required.bool(1),
});
export interface OperateRet extends ReturnType<typeof OperateRet> {}

export const VoyageDispatch = () => ({
  /** The task to dispatch. */
  TaskId: required.int32(1),
  /** The ids of the heroes sent. */
  CardId: repeated.string(2),
});
export interface VoyageDispatch extends ReturnType<typeof VoyageDispatch> {}

export const VoyageDispatchRet = () => ({
  TaskId: required.int32(1),
  Success: required.bool(2),
});
export interface VoyageDispatchRet extends ReturnType<typeof VoyageDispatchRet> {}

export const VoyageSpeed = () => ({
  /** The running task to finish at once. */
  taskId: required.int32(1),
});
export interface VoyageSpeed extends ReturnType<typeof VoyageSpeed> {}
