// Operations on roles. The client uses none of it.
import { repeated, required } from "./message.ts";

/**
 * Pairs requests and replies about one role, each carrying RoleId as required field 1. The
 * interfaces derive from the tables through ReturnType, so a field changed in a table changes its
 * type too.
 */
export const HPRoleBaptize = () => ({
  RoleId: required.int32(1),
  Type: required.int32(2),
});
export interface HPRoleBaptize extends ReturnType<typeof HPRoleBaptize> {}

/**
 * Values is a bare list of numbers: nothing in the entry says what it measures, so only its
 * position tells entries apart.
 */
export const HPRoleBaptizeRet = () => ({
  RoleId: required.int32(1),
  Values: repeated.int32(2),
});
export interface HPRoleBaptizeRet extends ReturnType<typeof HPRoleBaptizeRet> {}

export const HPRoleAttrReplace = () => ({
  RoleId: required.int32(1),
});
export interface HPRoleAttrReplace extends ReturnType<typeof HPRoleAttrReplace> {}

export const HPRoleAttrReplaceRet = () => ({
  RoleId: required.int32(1),
});
export interface HPRoleAttrReplaceRet extends ReturnType<typeof HPRoleAttrReplaceRet> {}

export const HPRoleFight = () => ({
  RoleId: required.int32(1),
});
export interface HPRoleFight extends ReturnType<typeof HPRoleFight> {}

export const HPRoleFightRet = () => ({
  RoleId: required.int32(1),
});
export interface HPRoleFightRet extends ReturnType<typeof HPRoleFightRet> {}
