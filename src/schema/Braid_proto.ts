// The space copy, which the wire calls braid.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export enum BraidTargetType {
  TEAMMATE = 1,
  ENEMY = 2,
}

export const BraidData = () => ({
  /** The player's heroes in the copy; empty until the heroes are chosen. */
  soldiers: repeated.message(1, BraidSoldier),
  /** The units of the current monster; the monster counts as killed when the first unit's `hp` is 0. */
  monsters: repeated.message(2, BraidSoldier),
  /**
   * The current pass, a row id of the table `braidPass`, whose column `monster` lists the pass's monster ids
   * joined by ","; the last one is the boss.
   */
  copyId: required.int32(3),
  /** The current monster, one of the pass's monster ids. */
  monsterId: required.int32(4),
  /** Seconds until the copy resets. */
  remainResetTime: required.int32(5),
  /** The kill rewards reached. */
  achieveRewardInfos: repeated.message(6, AchieveRewardInfoData),
  /** Uses of each supply since the last reset. */
  supplyUseData: repeated.message(7, BraidSupplyItem),
  /** Supplies held. */
  supplyStoreData: repeated.message(8, BraidSupplyItem),
  /** Quizzes waiting, one per monster. */
  questionItems: repeated.message(9, QuestionItem),
  /** Monsters killed in the copy. */
  killMonsterAmount: required.int32(10),
  /** Treasure boxes waiting, one per monster. */
  treasureItems: repeated.message(11, TreasureItem),
  /**
   * 2: the copy is being opened; the client then shows the hero choice when `soldiers` is empty, else the
   * copy screen. Other values only refresh the state.
   */
  fetchType: required.int32(12),
});
export interface BraidData extends ReturnType<typeof BraidData> {}

export const QuestionItem = () => ({
  /** The monster whose kill brought the quiz. */
  monsterId: required.int32(1),
  /** A row id of the table `braidAnswer` (question, answers joined by ",", and the right answer's number). */
  questionId: required.int32(2),
});
export interface QuestionItem extends ReturnType<typeof QuestionItem> {}

export const TreasureItem = () => ({
  /** The monster whose kill brought the box. */
  monsterId: required.int32(1),
  treasureId: required.int32(2),
});
export interface TreasureItem extends ReturnType<typeof TreasureItem> {}

export const AchieveRewardInfoData = () => ({
  /** A row id of the table `braidReward`, whose `monsterNum` is the kills needed. */
  rewardId: required.int32(1),
  /** 0: claimable; 1: claimed. A reward without an entry is still out of reach. */
  status: required.int32(2),
});
export interface AchieveRewardInfoData extends ReturnType<typeof AchieveRewardInfoData> {}

export const BraidSoldier = () => ({
  /**
   * The unit within the copy. The client puts a hero returned by a supply at index `seqId` of its stored hero
   * list.
   */
  seqId: required.int32(1),
  /** The unit's hero or monster definition. */
  defId: required.int32(2),
  lv: required.int32(3),
  star: required.int32(4),
  /** Hit points left; 0 or less means fallen. */
  hp: required.double(5),
  /** Full hit points. */
  maxHp: required.double(6),
  /** Energy, shown on a bar of 200. */
  power: required.int32(7),
});
export interface BraidSoldier extends ReturnType<typeof BraidSoldier> {}

export const BraidSupplyItem = () => ({
  /**
   * The supply: 1 heals a hero, 2 charges a hero's energy, 3 poisons a monster, 4 is used without a target.
   */
  supplyId: required.int32(1),
  count: required.int32(2),
});
export interface BraidSupplyItem extends ReturnType<typeof BraidSupplyItem> {}

export const BraidChallengeReq = () => ({
  /** The hero sent to fight the current monster. */
  seqId: required.int32(1),
});
export interface BraidChallengeReq extends ReturnType<typeof BraidChallengeReq> {}

export const BraidChallengeRes = () => ({
  /** The fight report: `infos` is the JSON battle report. */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
  /** The state after the fight. */
  challengeRes: required.message(2, BraidChallengeMonsterRes),
});
export interface BraidChallengeRes extends ReturnType<typeof BraidChallengeRes> {}

export const BraidChallengeMonsterRes = () => ({
  /** The drops, shown after the fight. */
  rewardInfo: optional.message(1, Reward_proto.RewardInfo),
  /** The heroes after the fight; replaces the stored list. */
  soldiers: repeated.message(2, BraidSoldier),
  /** The monster's units after the fight; replaces the stored list. */
  monsters: repeated.message(3, BraidSoldier),
  /** Kill-reward states; each entry overwrites the stored state of its reward. */
  achieveRewardInfos: repeated.message(4, AchieveRewardInfoData),
  killMonsterAmount: required.int32(5),
});
export interface BraidChallengeMonsterRes extends ReturnType<typeof BraidChallengeMonsterRes> {}

export const BraidTriggerEventRes = () => ({
  /** A treasure box triggered. */
  treasureEvent: optional.message(1, TreasureItem),
  /** A supply gained; `count` is added to the supplies held. */
  braidObtainSupply: optional.message(2, BraidSupplyItem),
  /** A quiz triggered. */
  answerEvent: optional.message(3, QuestionItem),
});
export interface BraidTriggerEventRes extends ReturnType<typeof BraidTriggerEventRes> {}

export const BraidSupplyUseReq = () => ({
  supplyId: required.int32(1),
  /** `TEAMMATE` for supplies 1 and 2, `ENEMY` for supply 3; absent for supply 4. */
  targetType: optional.int32(2, BraidTargetType.TEAMMATE),
  /** The target unit; absent for supply 4. */
  seqId: optional.int32(3),
});
export interface BraidSupplyUseReq extends ReturnType<typeof BraidSupplyUseReq> {}

export const BraidSupplyUseRes = () => ({
  supplyId: required.int32(1),
  /** Uses of this supply since the last reset, this one included. */
  count: required.int32(2),
  /** The effect on a hero. */
  supplyEffect: optional.message(3, BraidSupplyEffect),
  /** The effect on the monster. */
  poisonEffect: optional.message(4, BraidPoisonEffect),
});
export interface BraidSupplyUseRes extends ReturnType<typeof BraidSupplyUseRes> {}

export const BraidSupplyEffect = () => ({
  /** Always `TEAMMATE`. */
  targetType: required.int32(1, BraidTargetType.TEAMMATE),
  /** The hero after the supply. */
  target: required.message(2, BraidSoldier),
});
export interface BraidSupplyEffect extends ReturnType<typeof BraidSupplyEffect> {}

export const BraidPoisonEffect = () => ({
  /** Always `ENEMY`. */
  targetType: required.int32(1, BraidTargetType.TEAMMATE),
  /** The state after the poison, read as after a fight. */
  data: required.message(2, BraidChallengeMonsterRes),
  monsterId: required.int32(3),
});
export interface BraidPoisonEffect extends ReturnType<typeof BraidPoisonEffect> {}

export const BraidDrawAchieveRewardReq = () => ({
  /** The kill reward to claim. */
  rewardId: required.int32(1),
});
export interface BraidDrawAchieveRewardReq extends ReturnType<typeof BraidDrawAchieveRewardReq> {}

export const BraidDrawAchieveRewardRes = () => ({
  /** The reward claimed; its state becomes 1. */
  rewardId: required.int32(1),
  rewardInfo: required.message(2, Reward_proto.RewardInfo),
});
export interface BraidDrawAchieveRewardRes extends ReturnType<typeof BraidDrawAchieveRewardRes> {}

export const BraidSetFormationReq = () => ({
  /** The ids of the chosen heroes, at least one. */
  cardIds: repeated.string(1),
});
export interface BraidSetFormationReq extends ReturnType<typeof BraidSetFormationReq> {}

export const BraidSetFormationRes = () => ({
  /** The chosen heroes as units of the copy. */
  soldiers: repeated.message(1, BraidSoldier),
});
export interface BraidSetFormationRes extends ReturnType<typeof BraidSetFormationRes> {}

export const BraidAnswerReq = () => ({
  /** The monster whose quiz is answered. */
  monsterId: required.int32(1),
  /** The number of the chosen answer, counted from 1 in the row's answer list. */
  answerId: required.int32(2),
});
export interface BraidAnswerReq extends ReturnType<typeof BraidAnswerReq> {}

export const BraidAnswerRes = () => ({
  questionItems: repeated.message(1, QuestionItem),
  /** The quiz reward. */
  rewardInfo: required.message(2, Reward_proto.RewardInfo),
});
export interface BraidAnswerRes extends ReturnType<typeof BraidAnswerRes> {}

export const BraidDrawTreasureBoxReq = () => ({
  /** The monster whose box is opened. */
  monsterId: required.int32(1),
});
export interface BraidDrawTreasureBoxReq extends ReturnType<typeof BraidDrawTreasureBoxReq> {}

export const BraidDrawTreasureBoxRes = () => ({
  treasureItems: repeated.message(1, TreasureItem),
  /** The box's contents. */
  rewardInfo: required.message(2, Reward_proto.RewardInfo),
});
export interface BraidDrawTreasureBoxRes extends ReturnType<typeof BraidDrawTreasureBoxRes> {}

export const BraidNextMonsterRes = () => ({
  /** The pass of the next monster. */
  copyId: required.int32(1),
  /** The next monster. */
  monsterId: required.int32(2),
  /** Its units. */
  monsters: repeated.message(3, BraidSoldier),
});
export interface BraidNextMonsterRes extends ReturnType<typeof BraidNextMonsterRes> {}
