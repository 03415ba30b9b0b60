// Enhancing skills. The client uses none of it.
import { required } from "./message.ts";

/**
 * Field tables for an open state and for levelling a skill with a number of items.
 * HPSkillEnhanceOpen has no fields, so its arrival is its whole content.
 */
export const HPSkillEnhanceOpenState = () => ({
  IsOpen: required.bool(1),
});
export interface HPSkillEnhanceOpenState extends ReturnType<typeof HPSkillEnhanceOpenState> {}

export const HPSkillEnhanceOpen = () => ({});
export interface HPSkillEnhanceOpen extends ReturnType<typeof HPSkillEnhanceOpen> {}

export const HPSkillLevelup = () => ({
  SkillId: required.int32(1),
  ItemId: required.int32(2),
  ItemCount: required.int32(3),
});
export interface HPSkillLevelup extends ReturnType<typeof HPSkillLevelup> {}

/**
 * SkillId is field 2 here but field 1 in HPSkillLevelup; the number identifies a field on the
 * wire.
 */
export const HPSkillLevelupRet = () => ({
  IsLevelup: required.bool(1),
  SkillId: required.int32(2),
});
export interface HPSkillLevelupRet extends ReturnType<typeof HPSkillLevelupRet> {}
