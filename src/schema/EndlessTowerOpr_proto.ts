// Runs, skills and rewards of the endless tower.
import { repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const HPEndlessTowerFight = () => ({});
export interface HPEndlessTowerFight extends ReturnType<typeof HPEndlessTowerFight> {}

export const HPEndlessTowerFightRet = () => ({
  towerId: required.int32(1),
  /**
   * The reports of the floors fought, in the order of fighting; each `infos` is a JSON battle report,
   * `winTeamID` 1 in it means the player's side won, and only then are the `ShowItems` of that report's
   * `RewardInfo` shown as drops.
   */
  battleInfo: repeated.message(2, Battle_proto.BattleInfoNew),
  /** 1: the run has ended with the last report; 0: the run goes on after the last report. */
  isOver: required.int32(3),
});
export interface HPEndlessTowerFightRet extends ReturnType<typeof HPEndlessTowerFightRet> {}

export const CardStateData = () => ({
  /** The hero's definition, keys the table `card`. */
  cardId: required.int32(1),
  /** The hero's level. */
  lv: required.int32(2),
  star: required.int32(3),
  /** Hit points left in the run; 0 or less means fallen. */
  hp: required.int32(4),
  /** Full hit points. */
  hpMax: required.int32(5),
  pos: required.int32(6),
});
export interface CardStateData extends ReturnType<typeof CardStateData> {}

export const HPEndlessTowerChooseSkill = () => ({
  /** One of the offered skills, a row id of the table `endlessTowerBuff`. */
  skillId: required.int32(1),
  /** 1 when the player has switched on the automatic choice in the skill window, else 0. */
  isAutoChooseSkill: required.int32(2),
});
export interface HPEndlessTowerChooseSkill extends ReturnType<typeof HPEndlessTowerChooseSkill> {}

export const HPEndlessTowerSkillPush = () => ({
  /** The three offered skills, row ids of `endlessTowerBuff` (name, icon and description shown). */
  skillIds: repeated.int32(1),
  /** The run's heroes and their state. */
  CardStateData: repeated.message(2, CardStateData),
});
export interface HPEndlessTowerSkillPush extends ReturnType<typeof HPEndlessTowerSkillPush> {}

export const HPEndlessTowerReachAward = () => ({
  /** The `floor` of the `endlessTowerReachReward` row being claimed. */
  awardId: required.int32(1),
});
export interface HPEndlessTowerReachAward extends ReturnType<typeof HPEndlessTowerReachAward> {}

export const HPEndlessTowerReachAwardRet = () => ({
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPEndlessTowerReachAwardRet extends ReturnType<typeof HPEndlessTowerReachAwardRet> {}

export const HPEndlessTowerGetRandSkill = () => ({});
export interface HPEndlessTowerGetRandSkill extends ReturnType<typeof HPEndlessTowerGetRandSkill> {}
