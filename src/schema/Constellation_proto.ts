// Constellations. The client uses none of it.
import { repeated, required } from "./message.ts";

export const ConstellationInfo = () => ({
  attrId: required.int32(1),
  section: required.int32(2),
  level: required.int32(3),
});
export interface ConstellationInfo extends ReturnType<typeof ConstellationInfo> {}

/**
 * One message can hold several entries or none, and nothing here stops the same `attrId` from
 * appearing twice.
 */
export const HPConstellationsInfoSync = () => ({
  ConstellationsInfo: repeated.message(1, ConstellationInfo),
});
export interface HPConstellationsInfoSync extends ReturnType<typeof HPConstellationsInfoSync> {}

/**
 * Names only the attribute, with no section or level to aim for. The reply carries just `succ`, so
 * the resulting level is not in it either.
 */
export const HPUpgradeConstellationReq = () => ({
  attrId: required.int32(1),
});
export interface HPUpgradeConstellationReq extends ReturnType<typeof HPUpgradeConstellationReq> {}

export const HPUpgradeConstellationRes = () => ({
  succ: required.bool(1),
});
export interface HPUpgradeConstellationRes extends ReturnType<typeof HPUpgradeConstellationRes> {}
