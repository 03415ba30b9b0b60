// Older activities: treasure search, gold club, red envelopes, chat luck and rank gifts. The client uses none
// of it.
import { optional, repeated, required } from "./message.ts";

/**
 * The searches left are a list here, while the reply to a single search has one number under the
 * same name.
 */
export const HPFindTreasureInfoRet = () => ({
  LeftTime: required.int32(1),
  LeftSearchTimes: repeated.int32(2),
});
export interface HPFindTreasureInfoRet extends ReturnType<typeof HPFindTreasureInfoRet> {}

export const HPFindTreasureLight = () => ({
  Type: required.int32(1),
  Times: required.int32(2),
});
export interface HPFindTreasureLight extends ReturnType<typeof HPFindTreasureLight> {}

export const HPFindTreasureLightRet = () => ({
  Type: required.int32(1),
  RewardId: repeated.int32(2),
  LeftSearchTimes: required.int32(3),
});
export interface HPFindTreasureLightRet extends ReturnType<typeof HPFindTreasureLightRet> {}

export const HPGoldClubInfoRet = () => ({
  TodayServerRecharge: required.int32(1),
  CurCanGetGold: required.int32(2),
  TodayGetStatus: required.int32(3),
  LeftTimes: required.int32(4),
});
export interface HPGoldClubInfoRet extends ReturnType<typeof HPGoldClubInfoRet> {}

/**
 * Carries just the two values that change with a claim. They are numbers 3 and 4 in
 * HPGoldClubInfoRet but 1 and 2 here, so each reply must be read with its own layout.
 */
export const HPGoldClubGetWelfareRet = () => ({
  TodayGetStatus: required.int32(1),
  LeftTimes: required.int32(2),
});
export interface HPGoldClubGetWelfareRet extends ReturnType<typeof HPGoldClubGetWelfareRet> {}

export const HPRedEnvelopeInfoRet = () => ({
  MyRedEnvelope: required.int32(1),
  TodaySysRedEnvelopeStatus: required.int32(2),
  TodayGrabRedEnvelope: required.int32(3),
  ServerRedEnvelope: required.int32(4),
  PersonalRechargeNum: required.int32(5),
  LeftTimes: required.int32(6),
});
export interface HPRedEnvelopeInfoRet extends ReturnType<typeof HPRedEnvelopeInfoRet> {}

export const HPGiveRedEnvelope = () => ({
  Wishes: required.string(1),
});
export interface HPGiveRedEnvelope extends ReturnType<typeof HPGiveRedEnvelope> {}

/**
 * A short update of HPRedEnvelopeInfoRet: the server's total moves from number 4 to 2 and the time
 * from 6 to 3.
 */
export const HPGiveRedEnvelopeRet = () => ({
  MyRedEnvelope: required.int32(1),
  ServerRedEnvelope: required.int32(2),
  LeftTimes: required.int32(3),
});
export interface HPGiveRedEnvelopeRet extends ReturnType<typeof HPGiveRedEnvelopeRet> {}

export const HPGrabFreeRedEnvelopeRet = () => ({
  ItemCfg: required.string(1),
  TodaySysRedEnvelopeStatus: required.int32(2),
});
export interface HPGrabFreeRedEnvelopeRet extends ReturnType<typeof HPGrabFreeRedEnvelopeRet> {}

/**
 * The four fields about the player are optional, so a reader must cope with an envelope that names
 * no sender. The wishes, the gold and the new totals are required.
 */
export const HPGrabRedEnvelopeRet = () => ({
  PlayerId: optional.int32(1),
  PlayerName: optional.string(2),
  RoleItemId: optional.int32(3),
  RoleLevel: optional.int32(4),
  Wishes: required.string(5),
  Gold: required.int32(6),
  TodayGrabRedEnvelope: required.int32(7),
  ServerRedEnvelope: required.int32(8),
  LeftTimes: required.int32(9),
});
export interface HPGrabRedEnvelopeRet extends ReturnType<typeof HPGrabRedEnvelopeRet> {}

/**
 * The second argument is the default, so Version reads as 1 when the message leaves it out.
 */
export const HPPushChatLuck = () => ({
  Version: optional.int32(1, 1),
});
export interface HPPushChatLuck extends ReturnType<typeof HPPushChatLuck> {}

export const HPRankGift = () => ({
  Version: optional.int32(1, 1),
});
export interface HPRankGift extends ReturnType<typeof HPRankGift> {}

export const HPRankGiftItem = () => ({
  PlayerId: required.int32(1),
  Rank: required.int32(2),
  Name: required.string(3),
  Level: optional.int32(4),
  Exp: optional.int32(5),
  IsNPC: optional.int32(6),
});
export interface HPRankGiftItem extends ReturnType<typeof HPRankGiftItem> {}

/**
 * The item's function is passed on without being called. RankList can hold no entries, but
 * SelfRank must still be set.
 */
export const HPRankGiftInfo = () => ({
  SelfRank: required.int32(1),
  RankList: repeated.message(2, HPRankGiftItem),
});
export interface HPRankGiftInfo extends ReturnType<typeof HPRankGiftInfo> {}

/**
 * Holds two separate rankings of the same shape, each with its own SelfRank. Both times are int64
 * here, unlike the int32 LeftTimes of the gold club and envelope messages, so code that reads
 * those can't be reused without checking the number type.
 */
export const HPRankGiftRet = () => ({
  TotalTime: required.int64(1),
  LeftTimes: required.int64(2),
  ArenaRankInfo: required.message(3, HPRankGiftInfo),
  ExpRankInfo: required.message(4, HPRankGiftInfo),
});
export interface HPRankGiftRet extends ReturnType<typeof HPRankGiftRet> {}
