// Stage fights, idle income and rewards of the main chapters.
import { optional, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const HPMainFbFight = () => ({});
export interface HPMainFbFight extends ReturnType<typeof HPMainFbFight> {}

export const HPMainFbFightRet = () => ({
  /**
   * The fight report. Its `infos` is the JSON battle report; the report's `winTeamID` 1 means the player's
   * side won, and only then are the `ShowItems` of the report's `RewardInfo` shown as drops.
   */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
});
export interface HPMainFbFightRet extends ReturnType<typeof HPMainFbFightRet> {}

export const HPMainFbReachAward = () => ({
  /** The `reached` value of the `mainFbReachReward` row being claimed. */
  awardId: required.int32(1),
  /** 1 claims the row's `award`, 2 its `award2`. */
  type: optional.int32(2),
});
export interface HPMainFbReachAward extends ReturnType<typeof HPMainFbReachAward> {}

export const HPMainFbReachAwardRet = () => ({
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPMainFbReachAwardRet extends ReturnType<typeof HPMainFbReachAwardRet> {}

export const HPMainFbOnHookAward = () => ({});
export interface HPMainFbOnHookAward extends ReturnType<typeof HPMainFbOnHookAward> {}

export const HPMainFbOnHookAwardRet = () => ({
  /** The idle income claimed. */
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPMainFbOnHookAwardRet extends ReturnType<typeof HPMainFbOnHookAwardRet> {}

export const HPMainFbQuick = () => ({});
export interface HPMainFbQuick extends ReturnType<typeof HPMainFbQuick> {}

export const HPMainFbQuickRet = () => ({
  /** The income of one quick exploration. */
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPMainFbQuickRet extends ReturnType<typeof HPMainFbQuickRet> {}
