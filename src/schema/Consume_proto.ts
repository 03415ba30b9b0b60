// What an operation consumed. The client uses none of it.
import { optional, repeated, required } from "./message.ts";

/**
 * Every field is optional, so a message may carry only some of them. Widths differ: `Gold` is an
 * int32 and ends at 2147483647, while `Coin` is an int64, so the two should not be handled as one
 * type.
 */
export const SyncAttrInfo = () => ({
  Gold: optional.int32(1),
  Coin: optional.int64(2),
  Level: optional.int32(3),
  Exp: optional.int32(4),
  VipLevel: optional.int32(5),
  SmeltValue: optional.int32(6),
  Contribution: optional.int32(7),
  HonorValue: optional.int32(8),
  ReputationValue: optional.int32(9),
  cardExp: optional.int64(10),
  voyageValue: optional.int64(11),
  spirit: optional.int64(12),
  friendValue: optional.int64(13),
  treasureIntegral: optional.int64(14),
  guild_contribute: optional.int32(34),
  /** No field has a number from 15 to 33. */
  guild_active: optional.int32(35),
});
export interface SyncAttrInfo extends ReturnType<typeof SyncAttrInfo> {}

export const ConsumeItem = () => ({
  Type: required.int32(1),
  Id: required.int64(2),
  ItemId: required.int32(3),
  Count: optional.int32(4),
});
export interface ConsumeItem extends ReturnType<typeof ConsumeItem> {}

/**
 * `AttrInfo` may be absent and the `ConsumeItem` list empty, so readers have to cope with a
 * message that has neither.
 */
export const HPConsumeInfo = () => ({
  AttrInfo: optional.message(1, SyncAttrInfo),
  ConsumeItem: repeated.message(2, ConsumeItem),
});
export interface HPConsumeInfo extends ReturnType<typeof HPConsumeInfo> {}
