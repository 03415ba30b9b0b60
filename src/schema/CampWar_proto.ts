// War between camps. The client uses none of it.
import { optional, repeated, required } from "./message.ts";

/**
 * The members start at 1, so an int32 field left at its default of 0 matches none of them: a
 * `State` of 0 is not `CAMP_WAR_CLOSED`.
 */
export enum CampStateType {
  CAMP_WAR_CLOSED = 1,
  CAMP_WAR_PREPARE = 2,
  CAMP_WAR_FIGHT = 3,
  CAMP_WAR_SHOW_RESULT = 4,
}

export enum reportType {
  CONTINUE_WIN_TYPE = 1,
  END_WIN_TYPE = 2,
  PERSONAL_WIN_TYPE = 3,
  PERSONAL_LOSE_TYPE = 4,
}

/**
 * A function rather than a plain object, so the field descriptors are built when it is called.
 * Other messages pass the function itself, uncalled, as `HPCampWarStateSyncS` does below.
 */
export const CampMainInfo = () => ({
  /** Declared as a plain int32: its default is 0, not the enumeration's first value. */
  State: required.int32(1),
  LeftTime: required.int32(2),
  IsAuto: required.int32(3),
  IsJoin: required.int32(4),
});
/**
 * The interface can share the constant's name because TypeScript keeps types and values apart. Its
 * members come from the constant's return type, so a field added or retyped there changes this
 * type without an edit here.
 */
export interface CampMainInfo extends ReturnType<typeof CampMainInfo> {}

export const HPCampWarStateSyncS = () => ({
  MainInfo: required.message(1, CampMainInfo),
});
export interface HPCampWarStateSyncS extends ReturnType<typeof HPCampWarStateSyncS> {}

/**
 * Used by both `HPCampWarInfoSyncS` and `HPLastCampWarRankInfoSyncS`, so a change here reaches the
 * two of them.
 */
export const MultiKillRankInfo = () => ({
  Rank: required.int32(1),
  PlayerId: required.int32(2),
  RoleItemId: required.int32(3),
  PlayerName: required.string(4),
  MultiKillQty: required.int32(5),
  CampId: required.int32(6),
  Reputation: optional.int32(7),
});
export interface MultiKillRankInfo extends ReturnType<typeof MultiKillRankInfo> {}

export const CampInfo = () => ({
  CampId: required.int32(1),
  TotalScore: required.int32(2),
});
export interface CampInfo extends ReturnType<typeof CampInfo> {}

export const PersonalCampWarInfo = () => ({
  CurRemainBlood: required.int32(1),
  CurMaxBlood: required.int32(2),
  InspireTimes: required.int32(3),
  Bonuses: required.int32(4),
  MaxWinStreak: required.int32(5),
  CurWinStreak: required.int32(6),
  TotalWin: required.int32(7),
  TotalLose: required.int32(8),
  TotalReputation: required.int32(9),
  TotalCoins: required.int32(10),
  CampId: required.int32(11),
});
export interface PersonalCampWarInfo extends ReturnType<typeof PersonalCampWarInfo> {}

/**
 * `ArgsNum` is a field of its own, and the schema does not tie it to the length of `ArgString`;
 * code that fills one has to set the other to match.
 */
export const CampReportInfo = () => ({
  /** Declared as a plain int32: its default is 0, not the enumeration's first value. */
  ReportType: required.int32(1),
  ArgsNum: required.int32(2),
  ArgString: repeated.string(3),
  CampId: optional.int32(4),
});
export interface CampReportInfo extends ReturnType<typeof CampReportInfo> {}

/**
 * The parentheses matter: `() => {}` would be an empty function body returning undefined, and the
 * interface below could not extend its return type.
 */
export const HPCampWarInfo = () => ({});
export interface HPCampWarInfo extends ReturnType<typeof HPCampWarInfo> {}

/**
 * Here `CampInfo` and `CampReportInfo` are both property names and arguments. Object keys create
 * no bindings, so the arguments still mean the constants declared above.
 */
export const HPCampWarInfoSyncS = () => ({
  CampRemainTime: required.int32(1),
  CampInfo: repeated.message(2, CampInfo),
  PersonalState: required.message(3, PersonalCampWarInfo),
  RankInfo: repeated.message(4, MultiKillRankInfo),
  CampReportInfo: repeated.message(5, CampReportInfo),
});
export interface HPCampWarInfoSyncS extends ReturnType<typeof HPCampWarInfoSyncS> {}

export const HPInspireCampWar = () => ({});
export interface HPInspireCampWar extends ReturnType<typeof HPInspireCampWar> {}

export const HPLastCampWarRankInfoSyncS = () => ({
  WinCampId: required.int32(1),
  RankInfo: repeated.message(2, MultiKillRankInfo),
  HangReputation: required.int32(3),
  HangGold: required.int32(4),
});
export interface HPLastCampWarRankInfoSyncS extends ReturnType<typeof HPLastCampWarRankInfoSyncS> {}

export const HPEnterBattleFieldRet = () => ({
  IsEnterSucc: required.bool(1),
});
export interface HPEnterBattleFieldRet extends ReturnType<typeof HPEnterBattleFieldRet> {}
