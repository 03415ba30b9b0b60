// The throne ladder, which the wire calls seal king.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";

export const HPPushSealKingInfo = () => ({
  /** One per seat, in seat order: the seat with id n stands at position n − 1. */
  info: repeated.message(1, HPSealKingInfo),
  /** The player's failure buffs. */
  failBuffId: repeated.message(2, FailBuff),
  tempBuff: optional.string(3),
  permBuffId: optional.int32(4),
  /** The player's attack records. */
  selfAttackInfo: repeated.message(5, RecordInfo),
  /** The player's defence records. */
  selfDefendInfo: repeated.message(6, RecordInfo),
  /**
   * Time in milliseconds at which the player's challenge cool-down ends; the challenge stays disabled while
   * this time, in whole seconds, is not earlier than the server time.
   */
  failCd: required.int64(7),
});
export interface HPPushSealKingInfo extends ReturnType<typeof HPPushSealKingInfo> {}

export const HPChallengeSealKing = () => ({
  /** The seat challenged. */
  sealKingId: required.int32(1),
});
export interface HPChallengeSealKing extends ReturnType<typeof HPChallengeSealKing> {}

export const HPSealKingInfo = () => ({
  /** Seat id, 1 to 10; id of a `ThroneRank` row. */
  sealKingId: required.int32(1),
  /** The client shows the first entry as the holder and reads no other. */
  player: repeated.message(2, playerInfo),
  /** Non-zero: a robot holds the seat and `player` is not read. */
  isRobot: required.int32(3),
  /** Id of a `monsterGroup` row: the robot's lineup. */
  robotId: optional.int32(4),
  /** Time in milliseconds until which the seat is protected; 0: not protected. */
  protectTime: required.int64(5),
});
export interface HPSealKingInfo extends ReturnType<typeof HPSealKingInfo> {}

export const RecordInfo = () => ({
  /** The player name shown in the record line. */
  name: required.string(1),
  lineUp: repeated.message(2, RecordInfo_cardInfo),
  /** A time text that the client shows unchanged. */
  time: required.string(3),
  /** Non-zero: won. */
  winOrFail: required.int32(4),
});
export interface RecordInfo extends ReturnType<typeof RecordInfo> {}

export const RecordInfo_cardInfo = () => ({
  /** Hero definition id (a `card` row). */
  cardId: required.int32(1),
  /** Star count. */
  cardStar: required.int32(2),
  /** Level. */
  cardLv: required.int32(3),
});
export interface RecordInfo_cardInfo extends ReturnType<typeof RecordInfo_cardInfo> {}

export const playerInfo = () => ({
  /** The holder; the client fetches the holder's lineup by it and recognises the player's own seat. */
  PlayerId: required.int32(1),
  name: required.string(2),
  /** Fight power. */
  combat: required.int64(3),
  head: required.int32(4),
  /** Head frame. */
  picframeID: required.int32(5),
  /** Id of the `cardStar` row whose model the seat shows. */
  cardStarId: required.int32(6),
  lv: required.int32(8),
});
export interface playerInfo extends ReturnType<typeof playerInfo> {}

export const PushFightReport = () => ({
  /** The battle report of the challenge. */
  battleInfo: required.message(3, Battle_proto.BattleInfoNew),
});
export interface PushFightReport extends ReturnType<typeof PushFightReport> {}

export const FailBuff = () => ({
  /** This value modulo 1000 is the id of a `ThroneBuffs` row (name, icon, description). */
  failBuffId: required.int32(1),
});
export interface FailBuff extends ReturnType<typeof FailBuff> {}
