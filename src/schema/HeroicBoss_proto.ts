// The hero-spirit boss of the trial hub.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export enum HeroicBossStatus {
  END = 1,
  START = 2,
  CLOSE = 3,
  LOCK = 4,
}

export const HeroicBossData = () => ({
  status: required.int32(1, 1),
  /** Absent: the mode has not opened for the player. */
  playerInfo: optional.message(2, HeroicBossPlayerInfo),
});
export interface HeroicBossData extends ReturnType<typeof HeroicBossData> {}

export const HeroicBossPlayerInfo = () => ({
  /** Challenges left. */
  remainTimes: required.int32(1),
  maxTimes: required.int32(2),
  /**
   * Id of a `heroicBattle` row (its `monster` column names the monster group fought) and the `type` of the
   * `heroicPerform` rows that stage the scene.
   */
  battleId: required.int32(3),
  /**
   * The race named as the boss's weakness; the client looks its position up in the `race` list of the
   * `heroicConfig` row.
   */
  race: required.int32(4),
  /**
   * The occupation named as the boss's weakness; the client looks its position up in the `occupation` list of
   * the `heroicConfig` row.
   */
  occupation: required.int32(5),
});
export interface HeroicBossPlayerInfo extends ReturnType<typeof HeroicBossPlayerInfo> {}

export const HeroicBossRankItem = () => ({
  playerId: required.int32(1),
  playerName: required.string(2),
  damage: required.int64(3),
  rank: required.int32(4),
  head: required.int32(5),
});
export interface HeroicBossRankItem extends ReturnType<typeof HeroicBossRankItem> {}

export const HPBossDamageRank = () => ({
  heroicBossRankItem: repeated.message(1, HeroicBossRankItem),
  myRank: required.int32(2),
  myDamage: required.int64(3),
  endRemainSec: required.int32(4),
});
export interface HPBossDamageRank extends ReturnType<typeof HPBossDamageRank> {}

export const HPHeroicBossFightRes = () => ({
  /** The battle report to replay. */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
  rewardInfo: required.message(2, Reward_proto.RewardInfo),
  /** The challenge data after the fight. */
  playerInfo: required.message(3, HeroicBossPlayerInfo),
  bossInfo: required.message(4, HeroicBossInfo),
});
export interface HPHeroicBossFightRes extends ReturnType<typeof HPHeroicBossFightRes> {}

export const HeroicBossInfo = () => ({
  bossId: required.int32(1),
  damage: required.int64(2),
  maxHp: required.int64(3),
});
export interface HeroicBossInfo extends ReturnType<typeof HeroicBossInfo> {}
