// The blood dungeon: chapters of stages, each worth up to three stars.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export enum BloodDungeonStatus {
  OPEN = 1,
  LOCK = 2,
}

export const BloodDungeonData = () => ({
  /** Any value but `OPEN` shows the dungeon as not open yet. */
  status: required.int32(1, BloodDungeonStatus.OPEN),
  /** The player's progress; expected whenever `status` is `OPEN`. */
  playerInfo: optional.message(2, BloodDungeonPlayerInfo),
});
export interface BloodDungeonData extends ReturnType<typeof BloodDungeonData> {}

export const BloodDungeonPlayerInfo = () => ({
  /** Challenges left today. */
  remainTimes: required.int32(1),
  maxTimes: required.int32(2),
  /**
   * The stages cleared. The stage to fight next is the one after the last entry's `dupCid` (at most 10480),
   * or 10001 when the list is empty.
   */
  nodes: repeated.message(3, BloodDungeonDupNodeItem),
  /** One entry for each chapter with claimed star boxes. */
  groups: repeated.message(4, BloodDungeonDupGroupItem),
});
export interface BloodDungeonPlayerInfo extends ReturnType<typeof BloodDungeonPlayerInfo> {}

export const BloodDungeonDupNodeItem = () => ({
  /** The stage, a row id of the table `bloodDungeon`, whose column `group` names its chapter. */
  dupCid: required.int32(1),
  /** The stars earned on the stage, each 1, 2 or 3, each at most once. */
  stars: repeated.int32(2),
});
export interface BloodDungeonDupNodeItem extends ReturnType<typeof BloodDungeonDupNodeItem> {}

export const BloodDungeonDupGroupItem = () => ({
  /** The chapter, a row id of the table `bloodDungeonGroup`. */
  dupGroupCid: required.int32(1),
  /**
   * The star boxes claimed, each given by its threshold: one of the values of the chapter's column `star`, a
   * list joined by ",".
   */
  boxes: repeated.int32(2),
});
export interface BloodDungeonDupGroupItem extends ReturnType<typeof BloodDungeonDupGroupItem> {}

export const BloodDungeonRankItem = () => ({
  playerId: required.int32(1),
  playerName: required.string(2),
  star: required.int32(3),
  rank: required.int32(4),
  head: required.int32(5),
});
export interface BloodDungeonRankItem extends ReturnType<typeof BloodDungeonRankItem> {}

export const HPBloodDungeonStarRank = () => ({
  BloodDungeonRankItem: repeated.message(1, BloodDungeonRankItem),
  myRank: required.int32(2),
  myStar: required.int64(3),
});
export interface HPBloodDungeonStarRank extends ReturnType<typeof HPBloodDungeonStarRank> {}

export const HPBloodDungeonFightReq = () => ({
  /** The stage to fight. */
  dupCid: required.int32(1),
});
export interface HPBloodDungeonFightReq extends ReturnType<typeof HPBloodDungeonFightReq> {}

export const HPBloodDungeonFightRes = () => ({
  /**
   * The fight report: `infos` is the JSON battle report, and `winTeamID` 1 in it means the player's side won.
   */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
  /**
   * The drops; its `ShowItems` are shown only on a win. The drops of this mode come from this field, not from
   * the report's own `RewardInfo`.
   */
  rewardInfo: optional.message(2, Reward_proto.RewardInfo),
  /** Challenges left today; replaces the stored count. */
  remainTimes: required.int32(3),
  maxTimes: required.int32(4),
  /** The stage fought with the stars earned. */
  nodeItem: optional.message(5, BloodDungeonDupNodeItem),
});
export interface HPBloodDungeonFightRes extends ReturnType<typeof HPBloodDungeonFightRes> {}

export const HPBloodDungeonDrawGroupBoxReq = () => ({
  /** The chapter. */
  dupGroupCid: required.int32(1),
  /** The threshold of the box being opened. */
  star: required.int32(2),
});
export interface HPBloodDungeonDrawGroupBoxReq extends ReturnType<typeof HPBloodDungeonDrawGroupBoxReq> {}

export const HPBloodDungeonDrawGroupBoxRes = () => ({
  /** The chapter's entry after the claim. */
  dupGroupItem: required.message(1, BloodDungeonDupGroupItem),
  /** The box's contents. */
  rewardInfo: required.message(2, Reward_proto.RewardInfo),
});
export interface HPBloodDungeonDrawGroupBoxRes extends ReturnType<typeof HPBloodDungeonDrawGroupBoxRes> {}

export const HPBloodDungeonFormationCheckReq = () => ({
  dupCid: required.int32(1),
});
export interface HPBloodDungeonFormationCheckReq extends ReturnType<typeof HPBloodDungeonFormationCheckReq> {}

export const HPBloodDungeonFormationCheckRes = () => ({
  checkResult: required.bool(1),
});
export interface HPBloodDungeonFormationCheckRes extends ReturnType<typeof HPBloodDungeonFormationCheckRes> {}
