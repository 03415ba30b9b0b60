// Mounts. The client uses none of it.
import { optional, repeated, required } from "./message.ts";

export const MountInfo = () => ({
  Id: required.int32(1),
  Level: required.int32(2),
  Exp: required.int32(3),
});
export interface MountInfo extends ReturnType<typeof MountInfo> {}

/**
 * Entries carry their own `Id`, so a receiver can match mounts by id instead of relying on list
 * position.
 */
export const HPMountsInfoSync = () => ({
  MountsInfo: repeated.message(1, MountInfo),
});
export interface HPMountsInfoSync extends ReturnType<typeof HPMountsInfoSync> {}

export const HPActiveMountReq = () => ({
  Id: required.int32(1),
});
export interface HPActiveMountReq extends ReturnType<typeof HPActiveMountReq> {}

/**
 * `ItemID` alone may be left out. `Id`, `Type` and `Times` are required and must be present even
 * when they are 0.
 */
export const HPUpgradeMountReq = () => ({
  Id: required.int32(1),
  Type: required.int32(2),
  Times: required.int32(3),
  ItemID: optional.int32(4),
});
export interface HPUpgradeMountReq extends ReturnType<typeof HPUpgradeMountReq> {}
