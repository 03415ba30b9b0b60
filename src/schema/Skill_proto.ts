// Skills of roles. The client uses none of it.
import { optional, repeated, required } from "./message.ts";

/**
 * Describes skills per role: HPSkillInfoSync carries a list of SkillInfo records, while the other
 * messages refer to skills by number alone. Each record has its own RoleId, so one list can mix
 * roles.
 */
export const SkillInfo = () => ({
  RoleId: required.int32(1),
  Id: required.int32(2),
  ItemId: required.int32(3),
  SkillLevel: optional.int32(4),
  Status: optional.int32(5),
  Exp: optional.int32(6),
});
export interface SkillInfo extends ReturnType<typeof SkillInfo> {}

export const HPSkillInfoSync = () => ({
  SkillInfos: repeated.message(1, SkillInfo),
});
export interface HPSkillInfoSync extends ReturnType<typeof HPSkillInfoSync> {}

/**
 * Two positions are sent along with the skill, so the message describes a move from SrcOrder to
 * DstOrder, not a complete new order.
 */
export const HPSkillChangeOrder = () => ({
  RoleId: required.int32(1),
  SkillId: required.int32(2),
  SrcOrder: required.int32(3),
  DstOrder: required.int32(4),
  SkillBagId: required.int32(5),
});
export interface HPSkillChangeOrder extends ReturnType<typeof HPSkillChangeOrder> {}

export const HPSkillChangeOrderRet = () => ({
  Version: optional.int32(1, 1),
});
export interface HPSkillChangeOrderRet extends ReturnType<typeof HPSkillChangeOrderRet> {}

/**
 * SkillId is a list despite its singular name; one message can carry several skills for a single
 * role and SkillBagId.
 */
export const HPSkillCarry = () => ({
  RoleId: required.int32(1),
  SkillId: repeated.int32(2),
  SkillBagId: required.int32(3),
});
export interface HPSkillCarry extends ReturnType<typeof HPSkillCarry> {}

export const HPSkillCarryRet = () => ({
  RoleId: required.int32(1),
});
export interface HPSkillCarryRet extends ReturnType<typeof HPSkillCarryRet> {}

/**
 * Three separately numbered lists keep their entries apart; merging them would lose which list a
 * skill came from.
 */
export const HPSkillInfo = () => ({
  RoleId: required.int32(1),
  SkillId1: repeated.int32(2),
  SkillId2: repeated.int32(3),
  SkillId3: repeated.int32(4),
});
export interface HPSkillInfo extends ReturnType<typeof HPSkillInfo> {}
