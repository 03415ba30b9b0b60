// Operations on older equipment. The client uses none of it.
import { optional, repeated, required } from "./message.ts";
import * as Equip_proto from "./Equip_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

/**
 * An equipment is addressed here by an int64 id, while the message of the same name in
 * `EquipNewOpr_proto.ts` takes an int32 item id and a text card id in field 2. The two are not
 * interchangeable, so import these modules under separate namespaces. An int64 above 2^53 - 1
 * loses digits if it is turned into a plain JavaScript number.
 */
export const HPEquipDress = () => ({
  EquipId: required.int64(1),
  RoleId: required.int32(2),
  Type: required.int32(3),
});
/**
 * The type is derived from the function of the same name, so a field changed there changes here
 * too. Both can share one name because TypeScript keeps types and values apart.
 */
export interface HPEquipDress extends ReturnType<typeof HPEquipDress> {}

/**
 * Both equipment ids are optional, so a reply can carry one, both or neither; check each for
 * presence. `RoleId` is in every valid reply.
 */
export const HPEquipDressRet = () => ({
  OnEquipId: optional.int64(1),
  RoleId: required.int32(2),
  OffEquipId: optional.int64(3),
});
export interface HPEquipDressRet extends ReturnType<typeof HPEquipDressRet> {}

/**
 * `RoleId` may be absent here, unlike in `HPEquipDress`, where it is required.
 */
export const HPEquipEnhance = () => ({
  EquipId: required.int64(1),
  RoleId: optional.int32(2),
});
export interface HPEquipEnhance extends ReturnType<typeof HPEquipEnhance> {}

export const HPEquipEnhanceRet = () => ({
  EquipId: required.int64(1),
  RoleId: optional.int32(2),
});
export interface HPEquipEnhanceRet extends ReturnType<typeof HPEquipEnhanceRet> {}

/**
 * What is consumed comes in two lists with different id widths: equipment as int64, items as
 * int32. Either list may be empty.
 */
export const HPEquipSwallow = () => ({
  EquipId: required.int64(1),
  SwallowedEquipId: repeated.int64(2),
  SwallowedItemId: repeated.int32(3),
});
export interface HPEquipSwallow extends ReturnType<typeof HPEquipSwallow> {}

/**
 * The swallowed ids do not come back, so a caller that needs them after the reply must keep them
 * from its request.
 */
export const HPEquipSwallowRet = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipSwallowRet extends ReturnType<typeof HPEquipSwallowRet> {}

/**
 * Both ids have the same type, so swapping them passes the type check; only the field numbers 1
 * and 2 tell them apart.
 */
export const HPEquipExtend = () => ({
  EquipId: required.int64(1),
  ExtendedEquipId: required.int64(2),
  type: optional.int32(3),
});
export interface HPEquipExtend extends ReturnType<typeof HPEquipExtend> {}

export const HPEquipExtendRet = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipExtendRet extends ReturnType<typeof HPEquipExtendRet> {}

export const HPEquipBaptize = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipBaptize extends ReturnType<typeof HPEquipBaptize> {}

export const HPEquipBaptizeRet = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipBaptizeRet extends ReturnType<typeof HPEquipBaptizeRet> {}

/**
 * With an empty lock list the body has the same content as `HPEquipBaptize`, so the body alone
 * cannot tell the two requests apart.
 */
export const HPEquipSuperBaptize = () => ({
  EquipId: required.int64(1),
  LockAttributeTypes: repeated.int32(2),
});
export interface HPEquipSuperBaptize extends ReturnType<typeof HPEquipSuperBaptize> {}

export const HPEquipPunch = () => ({
  EquipId: required.int64(1),
  PunchPos: required.int32(2),
});
export interface HPEquipPunch extends ReturnType<typeof HPEquipPunch> {}

export const HPEquipPunchRet = () => ({
  EquipId: required.int64(1),
  PunchPos: required.int32(2),
});
export interface HPEquipPunchRet extends ReturnType<typeof HPEquipPunchRet> {}

export const HPEquipStoneDress = () => ({
  EquipId: required.int64(1),
  PunchPos: required.int32(2),
  StoneId: required.int32(3),
});
export interface HPEquipStoneDress extends ReturnType<typeof HPEquipStoneDress> {}

/**
 * `StoneId` keeps the number 3 it has in the request, where 2 is `PunchPos`. The position is not
 * returned.
 */
export const HPEquipStoneDressRet = () => ({
  EquipId: required.int64(1),
  /** No field has number 2. */
  StoneId: required.int32(3),
});
export interface HPEquipStoneDressRet extends ReturnType<typeof HPEquipStoneDressRet> {}

export const HPEquipStoneUndress = () => ({
  EquipId: required.int64(1),
  Pos: required.int32(2),
});
export interface HPEquipStoneUndress extends ReturnType<typeof HPEquipStoneUndress> {}

export const HPEquipStoneUndressRet = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipStoneUndressRet extends ReturnType<typeof HPEquipStoneUndressRet> {}

/**
 * The first argument is the field number, as in the other fields; only the `Version` fields pass a
 * second one. As the sole field is optional, an empty body is valid.
 */
export const HPEquipSmeltInfo = () => ({
  Version: optional.int32(1, 1),
});
export interface HPEquipSmeltInfo extends ReturnType<typeof HPEquipSmeltInfo> {}

/**
 * `EquipInfo` comes from `Equip_proto`, not from `EquipNew_proto`, which exports the same name.
 * Either offer may be absent, but the refresh count is required.
 */
export const HPEquipSmeltInfoRet = () => ({
  EquipInfo: optional.message(1, Equip_proto.EquipInfo),
  ItemInfo: optional.message(2, Reward_proto.RewardItem),
  FreeRefreshTimes: required.int32(3),
});
export interface HPEquipSmeltInfoRet extends ReturnType<typeof HPEquipSmeltInfoRet> {}

/**
 * Despite its singular name, `EquipId` is a list, so one request can name several equipments.
 */
export const HPEquipSmelt = () => ({
  EquipId: repeated.int64(1),
});
export interface HPEquipSmelt extends ReturnType<typeof HPEquipSmelt> {}

export const HPEquipSmeltRet = () => ({
  GemUndress: required.int32(1),
});
export interface HPEquipSmeltRet extends ReturnType<typeof HPEquipSmeltRet> {}

export const HPEquipCreateAvailableRefresh = () => ({
  Version: optional.int32(1, 1),
});
export interface HPEquipCreateAvailableRefresh extends ReturnType<typeof HPEquipCreateAvailableRefresh> {}

export const HPEquipCreate = () => ({
  Version: optional.int32(1, 1),
});
export interface HPEquipCreate extends ReturnType<typeof HPEquipCreate> {}

export const HPEquipCreateRet = () => ({
  Rewards: required.message(1, Reward_proto.RewardInfo),
});
export interface HPEquipCreateRet extends ReturnType<typeof HPEquipCreateRet> {}

/**
 * Neither field is required, so the schema itself does not enforce a choice between id and
 * quality. The `HPEquipSell` of `EquipNewOpr_proto.ts` has integers under the same numbers: its
 * `defId` 5 and `num` 3, read with this schema, would pass as `EquipId` 5 and `Quality` 3 without
 * an error.
 */
export const HPEquipSell = () => ({
  EquipId: optional.int64(1),
  Quality: optional.int32(2),
});
export interface HPEquipSell extends ReturnType<typeof HPEquipSell> {}

export const HPEquipSellRet = () => ({
  Rewards: required.message(1, Reward_proto.RewardInfo),
});
export interface HPEquipSellRet extends ReturnType<typeof HPEquipSellRet> {}

export const HPEquipBagExtend = () => ({
  Version: optional.int32(1, 1),
});
export interface HPEquipBagExtend extends ReturnType<typeof HPEquipBagExtend> {}

export const HPEquipBagExtendRet = () => ({
  Version: optional.int32(1, 1),
});
export interface HPEquipBagExtendRet extends ReturnType<typeof HPEquipBagExtendRet> {}

export const HPEquipLock = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipLock extends ReturnType<typeof HPEquipLock> {}

export const HPEquipLockRet = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipLockRet extends ReturnType<typeof HPEquipLockRet> {}

/**
 * `CfgId` is an int32, unlike the int64 equipment ids, so do not pass one for the other.
 */
export const HPEquipSpecialCreate = () => ({
  CfgId: required.int32(1),
});
export interface HPEquipSpecialCreate extends ReturnType<typeof HPEquipSpecialCreate> {}

export const HPEquipSpecialCreateRet = () => ({
  CfgId: required.int32(1),
});
export interface HPEquipSpecialCreateRet extends ReturnType<typeof HPEquipSpecialCreateRet> {}

/**
 * Two equipment ids, with direction given by field number alone. The message of the same name in
 * `EquipNewOpr_proto.ts` has a mode in field 1 instead.
 */
export const HPEquipCompound = () => ({
  FromEquipId: required.int64(1),
  ToEquipId: required.int64(2),
});
export interface HPEquipCompound extends ReturnType<typeof HPEquipCompound> {}

export const HPEquipCompoundRet = () => ({
  FromEquipId: required.int64(1),
  ToEquipId: required.int64(2),
});
export interface HPEquipCompoundRet extends ReturnType<typeof HPEquipCompoundRet> {}

export const HPEquipDecompose = () => ({
  EquipId: repeated.int64(1),
});
export interface HPEquipDecompose extends ReturnType<typeof HPEquipDecompose> {}

/**
 * The reply has a list of ids, unlike `HPEquipSmeltRet`, which returns none.
 */
export const HPEquipDecomposeRet = () => ({
  EquipId: repeated.int64(1),
});
export interface HPEquipDecomposeRet extends ReturnType<typeof HPEquipDecomposeRet> {}

export const HPEquipEvolution = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipEvolution extends ReturnType<typeof HPEquipEvolution> {}

export const HPEquipEvolutionRet = () => ({
  EquipId: required.int64(1),
});
export interface HPEquipEvolutionRet extends ReturnType<typeof HPEquipEvolutionRet> {}
