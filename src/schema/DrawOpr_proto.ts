// Drawing, and the boxes that draws fill up.
import { optional, repeated, required } from "./message.ts";
import * as Reward_proto from "./Reward_proto.ts";

/** One draw request. */
export const HPDraw = () => ({
  /** A `DrawType` value: which draw. */
  drawType: required.int32(1),
  /**
   * 1: take the free draw; the client sends 1 only for a single ordinary or advanced draw while
   * `ordinaryFree` or `advancedFree` is non-zero, else 0.
   */
  isFree: required.int32(2),
  /** 1: ten draws at once, else 0. */
  isTen: required.int32(3),
  /** Camp recruitment: the chosen camp; conversion and its confirmation: the camp of the hero; else 0. */
  campId: optional.int32(4),
  /**
   * Conversion: the card id of the hero to convert; confirmation: the card id to accept, or "0" to cancel the
   * waiting conversion; rift draw: the chosen hero's `drawId` as decimal text; wish-slot choice: the draw ids
   * of the four wish slots in slot order joined by ",", 0 for an empty slot; else "0", or "" for the
   * blood-weapon draw.
   */
  cardId: optional.string(5),
  /**
   * Rift draw: 1 pays the hero's currency price, 0 pays the item price; the client sends 0 for camp
   * recruitment and conversion and leaves the field out for the other kinds.
   */
  isDiamond: optional.int32(6),
});
export interface HPDraw extends ReturnType<typeof HPDraw> {}

/** The reply to `HPDraw`. */
export const HPDrawRet = () => ({
  /** What the draw gave; the draw result screens show its `ShowItems`. No field has number 1. */
  RewardInfo: required.message(2, Reward_proto.RewardInfo),
});
export interface HPDrawRet extends ReturnType<typeof HPDrawRet> {}

export const HPDrawRefresh = () => ({});
export interface HPDrawRefresh extends ReturnType<typeof HPDrawRefresh> {}

export const HPInfiniteDrawRet = () => ({
  time: optional.string(1),
  /** A list of numbers, not a reward record. */
  RewardInfo: repeated.int32(2),
  num: optional.int32(3),
  state: optional.int32(4),
  isShow: optional.int32(5),
});
export interface HPInfiniteDrawRet extends ReturnType<typeof HPInfiniteDrawRet> {}

/** The claim of a blood-weapon draw box; the reply carries the same message. */
export const HPGetGodEquipBox = () => ({
  /** The box id. */
  awardId: required.int32(1),
});
export interface HPGetGodEquipBox extends ReturnType<typeof HPGetGodEquipBox> {}

/** The claim of a rift box. */
export const HPGetSpecialBox = () => ({
  /** The box id. */
  awardId: required.int32(1),
});
export interface HPGetSpecialBox extends ReturnType<typeof HPGetSpecialBox> {}
