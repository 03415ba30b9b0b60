// The season pass.
import { optional, repeated, required } from "./message.ts";

export const HPGetPassInfo = () => ({
  /** Non-zero: the track unlocked with diamonds is open. */
  isBuyGold: optional.int32(1),
  /** Non-zero: the track unlocked by a purchase is open. */
  isBuyRmb: optional.int32(2),
  /** One item per level whose rewards are open; a level without an item shows its rewards as locked. */
  info: repeated.message(3, HasGetAwardItem),
  /** Pass level; the client looks up the `warBreakLv2` row keyed by it. */
  lv: required.int32(4),
  /**
   * Experience gathered within the current level; the `warBreakExp` of the `warBreakLv2` rows gives what a
   * level needs.
   */
  exp: required.int32(5),
  /** Days until the season resets. */
  nextRefreshTime: optional.int32(6),
});
export interface HPGetPassInfo extends ReturnType<typeof HPGetPassInfo> {}

export const HPGetPassAward = () => ({
  /** The level of the reward claimed; 0 when claiming all. */
  getAwardLv: required.int32(1),
  /** The track: 1 basic, 2 diamond track, 3 purchased track; 0 when claiming all. */
  index: required.int32(2),
  /** 1: claim every claimable reward; 0: the one reward named by the other two fields. */
  isGetAll: required.int32(3),
});
export interface HPGetPassAward extends ReturnType<typeof HPGetPassAward> {}

export const HasGetAwardItem = () => ({
  /** The level. */
  lv: optional.int32(1),
  /** 1: the basic reward of the level has been claimed; 0: it can be claimed. */
  basicAward: optional.int32(2),
  /** The same for the diamond track, which counts only while `isBuyGold` is non-zero. */
  goldAward: optional.int32(3),
  /** The same for the purchased track, which counts only while `isBuyRmb` is non-zero. */
  rmbAward: optional.int32(4),
});
export interface HasGetAwardItem extends ReturnType<typeof HasGetAwardItem> {}

export const BuyPassLv = () => ({
  /** Number of levels bought at once, paid in diamonds. */
  num: required.int32(1),
});
export interface BuyPassLv extends ReturnType<typeof BuyPassLv> {}
