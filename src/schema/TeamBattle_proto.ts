// Team battles. The client uses none of it.
import { repeated, required } from "./message.ts";

/**
 * Team battle messages, of which many have no fields: such a body holds nothing, so the kind of
 * message has to be known from outside it. HPTeamBattleSyncS carries the battle's state, and
 * HPTeamMemberSyncS carries the members.
 */
export const HPTeamBattleInfo = () => ({});
export interface HPTeamBattleInfo extends ReturnType<typeof HPTeamBattleInfo> {}

/**
 * IsJoin and IsCaptain are int32, not bool, so comparing them with true does not work.
 */
export const HPTeamBattleSyncS = () => ({
  stageId: required.int32(1),
  BattleState: required.int32(2),
  Period: required.int32(3),
  IsJoin: required.int32(4),
  IsCaptain: required.int32(5),
});
export interface HPTeamBattleSyncS extends ReturnType<typeof HPTeamBattleSyncS> {}

export const HPJoinTeam = () => ({});
export interface HPJoinTeam extends ReturnType<typeof HPJoinTeam> {}

export const HPUndoSignUp = () => ({});
export interface HPUndoSignUp extends ReturnType<typeof HPUndoSignUp> {}

export const HPCreateTeam = () => ({});
export interface HPCreateTeam extends ReturnType<typeof HPCreateTeam> {}

/**
 * PlayerId is an int32 like KickPlayerId in HPKickMember, while RoleCfgId is a separate number;
 * the two must not be interchanged.
 */
export const MemberInfo = () => ({
  RoleCfgId: required.int32(1),
  PlayerId: required.int32(2),
  PlayerName: required.string(3),
  FightValue: required.int32(4),
  SkillCfgId: repeated.int32(5),
  IsCaptain: required.int32(6),
});
export interface MemberInfo extends ReturnType<typeof MemberInfo> {}

export const HPManageMember = () => ({});
export interface HPManageMember extends ReturnType<typeof HPManageMember> {}

export const HPRefreshMember = () => ({});
export interface HPRefreshMember extends ReturnType<typeof HPRefreshMember> {}

/**
 * The key MemberInfo only names the field; the argument still refers to the schema function
 * declared above.
 */
export const HPTeamMemberSyncS = () => ({
  MemberInfo: repeated.message(1, MemberInfo),
  KickCount: required.int32(2),
});
export interface HPTeamMemberSyncS extends ReturnType<typeof HPTeamMemberSyncS> {}

export const HPKickMember = () => ({
  KickPlayerId: required.int32(1),
});
export interface HPKickMember extends ReturnType<typeof HPKickMember> {}
