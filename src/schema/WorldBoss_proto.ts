// The world boss: its state, supplies, fights, first kills and lottery.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";
import * as Snapshot_proto from "./Snapshot_proto.ts";

export enum WorldBossStatus {
  END = 1,
  START = 2,
  CLOSE = 3,
}

export enum SupplyItemStatus {
  /** The supply's time window has passed without a draw; it can be drawn again for diamonds. */
  EXPIRE = 1,
  /** Drawn. */
  DRAW = 2,
  /** Inside its time window; it can be drawn. */
  DRAWING = 3,
  /** Its window has not begun. */
  CAN_NOT_DRAW = 4,
}

export enum HPWorldBossFirstKillDrawStatus {
  /** The first-kill reward of that level has been claimed. */
  DRAW_YET = 1,
  /** It can be claimed. */
  NOT_DRAW_YET = 2,
}

export const WorldBossData = () => ({
  status: required.int32(1, 1),
  /** The day's boss. */
  bossInfo: optional.message(2, WorldBossInfo),
});
export interface WorldBossData extends ReturnType<typeof WorldBossData> {}

export const WorldBossInfo = () => ({
  /**
   * One of the ids in the `battleId` list of the first `assaultConfig` row, each the id of the `monsterGroup`
   * row that the fight's enemy side is built from; its position in that list selects the boss's model and
   * name.
   */
  bossId: optional.int32(1),
  bossLv: optional.int32(2),
  /** 0 or less: the boss is dead. */
  currHp: required.int64(3),
  maxHp: required.int64(4),
});
export interface WorldBossInfo extends ReturnType<typeof WorldBossInfo> {}

export const HPBossKillLog = () => ({
  logs: repeated.message(1, HPBossKillItem),
});
export interface HPBossKillLog extends ReturnType<typeof HPBossKillLog> {}

export const HPBossKillItem = () => ({
  /** As in `WorldBossInfo`. */
  bossId: required.int32(1),
  bossLv: required.int32(2),
  playerId: required.int32(3),
  playerName: required.string(4),
  /** A time text that the client shows unchanged. */
  killTime: required.string(5),
});
export interface HPBossKillItem extends ReturnType<typeof HPBossKillItem> {}

export const HPBossSupplyData = () => ({
  items: repeated.message(1, HPBossSupplyItem),
});
export interface HPBossSupplyData extends ReturnType<typeof HPBossSupplyData> {}

export const HPBossSupplyItem = () => ({
  /** Id of an `assaultGift` row (one supply with its time window). */
  supplyId: required.int32(1),
  status: required.int32(2, 1),
});
export interface HPBossSupplyItem extends ReturnType<typeof HPBossSupplyItem> {}

export const HPBossSupplyDrawReq = () => ({
  /** As in `HPBossSupplyItem`. */
  supplyId: required.int32(1),
});
export interface HPBossSupplyDrawReq extends ReturnType<typeof HPBossSupplyDrawReq> {}

export const HPBossSupplyDrawRes = () => ({
  supplyId: required.int32(1),
});
export interface HPBossSupplyDrawRes extends ReturnType<typeof HPBossSupplyDrawRes> {}

export const HPWorldBossFightReq = () => ({
  /** Number of challenges fought at once, at least 1. */
  times: required.int32(1),
  /** 1: one challenge that the client replays; 0: results only. */
  show: optional.int32(2),
});
export interface HPWorldBossFightReq extends ReturnType<typeof HPWorldBossFightReq> {}

export const HPWorldBossFightRes = () => ({
  times: required.int32(1),
  /** The battle report to replay. */
  battleInfo: optional.message(2, Battle_proto.BattleInfoNew),
  rewardInfo: required.message(3, Reward_proto.RewardInfo),
  bossDead: required.bool(4),
});
export interface HPWorldBossFightRes extends ReturnType<typeof HPWorldBossFightRes> {}

export const HPWorldBossFirstKillInfo = () => ({
  /** One item per boss level already first-killed. */
  items: repeated.message(1, HPWorldBossFirstKillItem),
});
export interface HPWorldBossFirstKillInfo extends ReturnType<typeof HPWorldBossFirstKillInfo> {}

export const HPWorldBossFirstKillItem = () => ({
  /** Id of an `assaultFirstKill` row. */
  bossLv: required.int32(1),
  firstKillPlayerName: required.string(2),
  status: required.int32(3, 1),
});
export interface HPWorldBossFirstKillItem extends ReturnType<typeof HPWorldBossFirstKillItem> {}

export const HPWorldBossFirstKillRewardDrawReq = () => ({
  bossLv: required.int32(1),
});
export interface HPWorldBossFirstKillRewardDrawReq extends ReturnType<
  typeof HPWorldBossFirstKillRewardDrawReq
> {}

export const HPWorldBossFirstKillRewardDrawRes = () => ({
  bossLv: required.int32(1),
  rewardInfo: required.message(2, Reward_proto.RewardInfo),
});
export interface HPWorldBossFirstKillRewardDrawRes extends ReturnType<
  typeof HPWorldBossFirstKillRewardDrawRes
> {}

export const HPWorldBossLastLotteryLogRes = () => ({
  /** The winners of the last draw; the client shows three places, ranks 1 to 3. */
  items: repeated.message(1, HPWorldBossLastLotteryLogItem),
  /**
   * Challenges fought on this server; a reward tier of the `assaultLottery` table counts as reached when this
   * exceeds the row's `time`.
   */
  fightAmountTimes: required.int32(2),
});
export interface HPWorldBossLastLotteryLogRes extends ReturnType<typeof HPWorldBossLastLotteryLogRes> {}

export const HPWorldBossLastLotteryLogItem = () => ({
  playerId: required.int32(1),
  /** The client shows its `head`, `picframe`, `level` and `name`. */
  playerInfo: optional.message(2, Snapshot_proto.SnapshotPlayerInfo),
  rank: required.int32(3),
  /** The winning ticket number. */
  luckyTicketNum: required.int32(4),
});
export interface HPWorldBossLastLotteryLogItem extends ReturnType<typeof HPWorldBossLastLotteryLogItem> {}

export const HPWorldBossLuckyTicketsInfoRes = () => ({
  /** The player's ticket numbers. */
  ticketNums: repeated.int32(1),
  /** Seconds until the draw; 0 or less: no countdown. */
  lotteryDrawRemainSec: required.int32(2),
});
export interface HPWorldBossLuckyTicketsInfoRes extends ReturnType<typeof HPWorldBossLuckyTicketsInfoRes> {}
