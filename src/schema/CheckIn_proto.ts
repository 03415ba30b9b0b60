// The older daily check-in. The client uses none of it.
import { required } from "./message.ts";

export const HPCheckIn = () => ({
  day: required.int32(1),
});
export interface HPCheckIn extends ReturnType<typeof HPCheckIn> {}

export const HPCheckInRet = () => ({
  result: required.int32(1),
});
export interface HPCheckInRet extends ReturnType<typeof HPCheckInRet> {}

/**
 * Has the same shape as `HPCheckIn`, one int32 `day` as field 1, so the two cannot be told apart
 * by their fields; the reader must already know which message it holds.
 */
export const HPVipDouble = () => ({
  day: required.int32(1),
});
export interface HPVipDouble extends ReturnType<typeof HPVipDouble> {}

export const HPCheckInStatus = () => ({
  status: required.bool(1),
});
export interface HPCheckInStatus extends ReturnType<typeof HPCheckInStatus> {}
