// Knockout battles between alliances. The client uses none of it.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";

/** A waiting and a fighting state for each of the five rounds, between preparation and the final show. */
export enum AllianceBattleState {
  /**
   * The values are written out, so adding a member does not shift the others. For round k from 1
   * to 5, waiting is 99 + 2k and fighting is 100 + 2k: the third round, FS8_4, gets 105 and 106.
   */
  PREPARE = 0,
  FS32_16_WAIT = 101,
  FS32_16_FIGHTING = 102,
  FS16_8_WAIT = 103,
  FS16_8_FIGHTING = 104,
  FS8_4_WAIT = 105,
  FS8_4_FIGHTING = 106,
  FS4_2_WAIT = 107,
  FS4_2_FIGHTING = 108,
  FS2_1_WAIT = 109,
  FS2_1_FIGHTING = 110,
  SHOW_TIME = 201,
}

/** The state of one pairing. */
export enum AFUnitState {
  AF_NONE = 1,
  AF_FIGHTING = 2,
  AF_END = 3,
}

/** The knockout stage by the number of alliances in it. */
export enum FightGroup {
  /**
   * The value counts the halvings from 32: the size is 32 divided by 2 to the power of (value -
   * 1), so GROUP_8 = 3 gives 32 / 4 = 8. A larger value therefore means a smaller field of
   * alliances.
   */
  GROUP_32 = 1,
  GROUP_16 = 2,
  GROUP_8 = 3,
  GROUP_4 = 4,
  GROUP_2 = 5,
}

/**
 * The schema is a function that builds its field table when called, and other schemas pass the
 * function itself, as in `repeated.message(1, AFUnit)`, not its result. A field's first argument
 * is its number in the encoded message, the second its default. `State` needs AF_NONE as an
 * explicit default because that member is 1 and the enum has no 0.
 */
export const AFUnit = () => ({
  Id: required.int32(1),
  State: required.int32(2, AFUnitState.AF_NONE),
  LeftId: required.int32(3),
  RightId: required.int32(4),
  LeftName: required.string(5),
  RightName: required.string(6),
  WinId: optional.int32(7),
  InvestedId: optional.int32(8),
  LeftBuffId: optional.int32(9),
  RightBuffId: optional.int32(10),
});
/**
 * The interface shares its name with the function, so one import serves as both value and type. It
 * is derived from the function's return type, so a field added above reaches the type without a
 * second edit.
 */
export interface AFUnit extends ReturnType<typeof AFUnit> {}

export const AllianceItemInfo = () => ({
  Id: required.int32(1),
  Name: required.string(2),
  Level: required.int32(3),
  CaptainName: required.string(4),
  Vitality: required.int32(5),
  MemSize: required.int32(6),
  Result: optional.int32(7),
  LastResult: optional.int32(8),
  BuffTimes: optional.int32(9),
});
export interface AllianceItemInfo extends ReturnType<typeof AllianceItemInfo> {}

/**
 * Pairings are split by round, not tagged with one, so moving a pairing to another list changes
 * its round. A full bracket from 32 has 16 + 8 + 4 + 2 + 1 = 31 pairings, but the schema enforces
 * no lengths. `FailureGroup` defaults to GROUP_32, so reading that value alone does not prove that
 * the sender set it.
 */
export const AFFightList = () => ({
  Round32_16: repeated.message(1, AFUnit),
  Round16_8: repeated.message(2, AFUnit),
  Round8_4: repeated.message(3, AFUnit),
  Round4_2: repeated.message(4, AFUnit),
  Round2_1: repeated.message(5, AFUnit),
  FailureGroup: optional.int32(6, FightGroup.GROUP_32),
  EstimateAllianceItemInfo: optional.message(7, AllianceItemInfo),
});
export interface AFFightList extends ReturnType<typeof AFFightList> {}

export const HPAllianceTeamEnter = () => ({
  Version: optional.int32(1, 1),
});
export interface HPAllianceTeamEnter extends ReturnType<typeof HPAllianceTeamEnter> {}

export const HPAllianceTeamEnterRet = () => ({
  TeamSize: repeated.int32(1),
  SelfTeamIndex: required.int32(2),
});
export interface HPAllianceTeamEnterRet extends ReturnType<typeof HPAllianceTeamEnterRet> {}

export const HPAllianceTeamJoin = () => ({
  TeamIndex: required.int32(1),
});
export interface HPAllianceTeamJoin extends ReturnType<typeof HPAllianceTeamJoin> {}

export const HPAllianceTeamDetail = () => ({
  AllianceId: required.int32(1),
});
export interface HPAllianceTeamDetail extends ReturnType<typeof HPAllianceTeamDetail> {}

export const HPAllianceTeamUnit = () => ({
  Id: required.int32(1),
  Name: optional.string(2),
  Level: optional.int32(3),
  FightValue: optional.int32(4),
  ItemId: optional.int32(5),
  Pos: required.int32(6),
  Index: required.int32(7),
  Flag: optional.int32(8),
  InspireNum: optional.int32(9),
  TotalInspireNum: optional.int32(10),
});
export interface HPAllianceTeamUnit extends ReturnType<typeof HPAllianceTeamUnit> {}

/**
 * Inside the object, `AllianceItemInfo` on the left is the field's name, while the one on the
 * right is the schema function declared earlier.
 */
export const HPAllianceTeamDetailRet = () => ({
  TeamList: repeated.message(1, HPAllianceTeamUnit),
  AllianceItemInfo: optional.message(2, AllianceItemInfo),
});
export interface HPAllianceTeamDetailRet extends ReturnType<typeof HPAllianceTeamDetailRet> {}

/**
 * The lists split into columns what HPAllianceTeamUnit holds as `Id`, `Pos` and `Index` in one
 * record. Nothing in the schema ties their lengths together.
 */
export const HPAllianceTeamSave = () => ({
  IdList: repeated.int32(1),
  PosList: repeated.int32(2),
  IndexList: repeated.int32(3),
});
export interface HPAllianceTeamSave extends ReturnType<typeof HPAllianceTeamSave> {}

export const AFDetailUnit = () => ({
  Id: required.int32(1),
  LeftTeamIndex: required.int32(2),
  RightTeamIndex: required.int32(3),
  LeftTime: optional.int32(4),
  WinId: optional.int32(5),
});
export interface AFDetailUnit extends ReturnType<typeof AFDetailUnit> {}

export const HPAllianceTeamFight = () => ({
  UnitId: required.int32(1),
  IsLastSession: optional.bool(2),
});
export interface HPAllianceTeamFight extends ReturnType<typeof HPAllianceTeamFight> {}

export const HPAllianceTeamFightRet = () => ({
  DetailUnit: repeated.message(1, AFDetailUnit),
  FightGroup: required.int32(2, FightGroup.GROUP_32),
  LeftName: optional.string(3),
  RightName: optional.string(4),
  IsSelfCurBattle: required.bool(5),
});
export interface HPAllianceTeamFightRet extends ReturnType<typeof HPAllianceTeamFightRet> {}

export const HPAllianceTeamFightReport = () => ({
  BattleId: required.int32(1),
});
export interface HPAllianceTeamFightReport extends ReturnType<typeof HPAllianceTeamFightReport> {}

/**
 * The report is a required `BattleInfo`, whereas the arena's challenge answer carries
 * `BattleInfoNew`; the two are not interchangeable.
 */
export const HPAllianceTeamFightReportRet = () => ({
  BattleInfo: required.message(1, Battle_proto.BattleInfo),
});
export interface HPAllianceTeamFightReportRet extends ReturnType<typeof HPAllianceTeamFightReportRet> {}

export const HPAFMainEnter = () => ({
  Version: optional.int32(1, 1),
});
export interface HPAFMainEnter extends ReturnType<typeof HPAFMainEnter> {}

export const AFRankList = () => ({
  RankItemInfos: repeated.message(1, AllianceItemInfo),
  SelfRank: optional.int32(2),
  SelfTotalVitality: optional.int32(3),
  EstimateAllianceItemInfo: optional.message(4, AllianceItemInfo),
  HasJoined: optional.bool(5),
});
export interface AFRankList extends ReturnType<typeof AFRankList> {}

/**
 * Number 2 is not used, and closing the gap would change the encoded tags of the fields after it.
 * Only the state and `LeftTime` must be present, so test the nested messages before reading them.
 * A `TeamFight` that is present must still carry its own required fields.
 */
export const HPAFMainEnterSync = () => ({
  BattleState: required.int32(1),
  RankList: optional.message(3, AFRankList),
  FightList: optional.message(4, AFFightList),
  LeftTime: required.int32(5),
  TeamFight: optional.message(6, HPAllianceTeamFightRet),
  SelfInspireNum: optional.int32(7),
  TotalSelfInspireNum: optional.int32(8),
});
export interface HPAFMainEnterSync extends ReturnType<typeof HPAFMainEnterSync> {}

export const HPInvest = () => ({
  VersusId: required.int32(1),
  AllianceId: required.int32(2),
});
export interface HPInvest extends ReturnType<typeof HPInvest> {}

/**
 * The fields and numbers equal those of HPInvest, so both encode to the same bytes for the same
 * values. The receiver has to know from outside the payload which of the two it holds.
 */
export const HPInvestRet = () => ({
  VersusId: required.int32(1),
  AllianceId: required.int32(2),
});
export interface HPInvestRet extends ReturnType<typeof HPInvestRet> {}

export const HPLastBattleFightInfo = () => ({
  Version: optional.int32(1, 1),
});
export interface HPLastBattleFightInfo extends ReturnType<typeof HPLastBattleFightInfo> {}

export const HPLastBattleFightInfoRet = () => ({
  FightList: optional.message(1, AFFightList),
});
export interface HPLastBattleFightInfoRet extends ReturnType<typeof HPLastBattleFightInfoRet> {}

export const HPInspireRet = () => ({
  InspireTimes: required.int32(1),
  TotalInspireTimes: required.int32(2),
});
export interface HPInspireRet extends ReturnType<typeof HPInspireRet> {}
