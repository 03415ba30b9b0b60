// Missions. The client uses none of it.
import { repeated, required } from "./message.ts";

/**
 * `Type` is required, so it must be set even when its value is 0.
 */
export const HPMissionListC = () => ({
  Type: required.int32(1),
});
export interface HPMissionListC extends ReturnType<typeof HPMissionListC> {}

/**
 * One entry of the `Infos` list in `HPMissionListS`; a field number changed here changes how the
 * list's entries are read.
 */
export const HPMissionInfo = () => ({
  Id: required.int32(1),
  Tag: required.bool(2),
  Day: required.int32(3),
  Value: required.int32(4),
});
export interface HPMissionInfo extends ReturnType<typeof HPMissionInfo> {}

/**
 * An empty `Infos` puts nothing on the wire, so a list without missions encodes to zero bytes.
 */
export const HPMissionListS = () => ({
  Infos: repeated.message(1, HPMissionInfo),
});
export interface HPMissionListS extends ReturnType<typeof HPMissionListS> {}

export const HPMissionBonusC = () => ({
  Id: required.int32(1),
});
export interface HPMissionBonusC extends ReturnType<typeof HPMissionBonusC> {}
