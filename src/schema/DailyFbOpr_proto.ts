// Fights and sweeps in the daily copies.
import { required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const HPDailyFbFight = () => ({
  /** The kind of copy to fight; the server fights that kind's next copy. */
  fbType: required.int32(1),
});
export interface HPDailyFbFight extends ReturnType<typeof HPDailyFbFight> {}

export const HPDailyFbFightRet = () => ({
  /**
   * The fight report: `infos` is the JSON battle report, `winTeamID` 1 in it means the player's side won, and
   * only then are the `ShowItems` of the report's `RewardInfo` shown as drops.
   */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
});
export interface HPDailyFbFightRet extends ReturnType<typeof HPDailyFbFightRet> {}

export const HPDailyFbMop = () => ({
  /** The `dailyFb` row id of a cleared copy to sweep. */
  fbId: required.int32(1),
});
export interface HPDailyFbMop extends ReturnType<typeof HPDailyFbMop> {}

export const HPDailyFbMopRet = () => ({
  fbId: required.int32(1),
  /** The rewards of the sweep. */
  RewardInfo: required.message(2, Reward_proto.RewardInfo),
});
export interface HPDailyFbMopRet extends ReturnType<typeof HPDailyFbMopRet> {}
