// Fights, sweeps and rewards of the trial tower.
import { required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const HPTrialTowerFight = () => ({});
export interface HPTrialTowerFight extends ReturnType<typeof HPTrialTowerFight> {}

export const HPTrialTowerFightRet = () => ({
  /** The fight report, read as in `HPDailyFbFightRet`. */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
});
export interface HPTrialTowerFightRet extends ReturnType<typeof HPTrialTowerFightRet> {}

export const HPTrialTowerMop = () => ({
  /** A cleared floor to sweep, a row id of `trialTower`. */
  towerId: required.int32(1),
});
export interface HPTrialTowerMop extends ReturnType<typeof HPTrialTowerMop> {}

export const HPTrialTowerMopRet = () => ({
  /** The rewards of the sweep. */
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPTrialTowerMopRet extends ReturnType<typeof HPTrialTowerMopRet> {}

export const HPTrialTowerReachAward = () => ({
  /** The `floor` of the `trialTowerReachReward` row being claimed. */
  awardId: required.int32(1),
});
export interface HPTrialTowerReachAward extends ReturnType<typeof HPTrialTowerReachAward> {}

export const HPTrialTowerReachAwardRet = () => ({
  /** The reach reward. */
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPTrialTowerReachAwardRet extends ReturnType<typeof HPTrialTowerReachAwardRet> {}
