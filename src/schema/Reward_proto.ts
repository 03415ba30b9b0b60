// What an operation gave: the record that replies of many kinds embed.
import { optional, repeated, required } from "./message.ts";

/** One item entry. */
export const RewardItem = () => ({
  ItemId: required.int32(1),
  ItemType: required.int32(2),
  ItemCount: required.int32(3),
  /** Read by no client code. */
  ItemStatus: optional.int32(4),
});
export interface RewardItem extends ReturnType<typeof RewardItem> {}

/** A reward. The client shows `ShowItems` and reads nothing else of it. */
export const RewardInfo = () => ({
  Gold: optional.int32(1),
  Coin: optional.int64(2),
  Level: optional.int32(3),
  Exp: optional.int32(4),
  VipLevel: optional.int32(5),
  SmeltValue: optional.int32(6),
  Contribution: optional.int32(7),
  BossFightTimes: optional.int32(8),
  HonorValue: optional.int32(9),
  ReputationValue: optional.int32(10),
  /** The items to show as gained. */
  ShowItems: repeated.message(11, RewardItem),
});
export interface RewardInfo extends ReturnType<typeof RewardInfo> {}

export const HPPlayerReward = () => ({
  Flag: optional.int32(1),
  Rewards: optional.message(2, RewardInfo),
});
export interface HPPlayerReward extends ReturnType<typeof HPPlayerReward> {}

export const HPFetchGift = () => ({
  GiftId: required.int32(1),
});
export interface HPFetchGift extends ReturnType<typeof HPFetchGift> {}

export const PrayStatus = () => ({
  nextPrayId: optional.int32(1),
  nextPrayTime: optional.int32(2),
});
export interface PrayStatus extends ReturnType<typeof PrayStatus> {}

/** The generic push of gained items. */
export const ShowItems = () => ({
  /** 1: the client shows nothing; any other value: the items are shown in the gained-items window. */
  showType: required.int32(1),
  /** Only its `ShowItems` list is read. */
  Items: required.message(2, RewardInfo),
});
export interface ShowItems extends ReturnType<typeof ShowItems> {}
