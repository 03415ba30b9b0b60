// The bag.
import { repeated, required } from "./message.ts";

export const ItemInfo = () => ({
  /** Item id, key of the `item` table. There is no field 1. */
  itemID: required.int32(2),
  /** The count held; in the push of changes, the new total. */
  count: required.int32(3),
});
export interface ItemInfo extends ReturnType<typeof ItemInfo> {}

export const HPItemInfoSync = () => ({
  value: required.int32(1),
  /** Every item of the bag. */
  itemInfos: repeated.message(2, ItemInfo),
});
export interface HPItemInfoSync extends ReturnType<typeof HPItemInfoSync> {}

export const HPPushItemInfo = () => ({
  /** The items whose count changed. */
  itemInfo: repeated.message(1, ItemInfo),
});
export interface HPPushItemInfo extends ReturnType<typeof HPPushItemInfo> {}

export const SpecialItemInfo = () => ({
  /** Identity of this special item; the bag keys special items by it. */
  uuid: required.string(1),
  /** Key of the `specialItem` table: the item's kind, use count and schedule. */
  defId: required.int32(2),
  /** Uses so far. */
  useNum: required.int32(3),
  /** Time of the last use, milliseconds; 0 never used. */
  lastGetAwardTime: required.int64(4),
  /** Time the item was gained, milliseconds. */
  createTime: required.int64(5),
});
export interface SpecialItemInfo extends ReturnType<typeof SpecialItemInfo> {}

export const SpecialItemInfoSync = () => ({
  /** 0 add or replace the listed items, any other value remove them. */
  type: required.int32(1),
  itemInfo: repeated.message(2, SpecialItemInfo),
});
export interface SpecialItemInfoSync extends ReturnType<typeof SpecialItemInfoSync> {}

export const HPUseSpecialItem = () => ({
  /** The special item used. */
  uuid: required.string(1),
  /** The client sends 1. */
  useType: required.int32(2),
});
export interface HPUseSpecialItem extends ReturnType<typeof HPUseSpecialItem> {}
