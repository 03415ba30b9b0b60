// Using and selling items.
import { optional, required } from "./message.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const HPItemUse = () => ({
  /** The item used. */
  ItemId: required.int32(1),
  /** How many are used at once. */
  ItemCount: required.int32(2),
  /** For an item that lets the player choose its content, the chosen entry; present only when not 0. */
  ChooseIndex: optional.int32(3),
});
export interface HPItemUse extends ReturnType<typeof HPItemUse> {}

export const HPItemUseRet = () => ({
  /** What the use gave; after a hero-piece composition its shown items open the gain window. */
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPItemUseRet extends ReturnType<typeof HPItemUseRet> {}

export const HPItemSell = () => ({
  /** The item sold. */
  ItemId: required.int32(1),
  /** How many. */
  Count: required.int32(2),
});
export interface HPItemSell extends ReturnType<typeof HPItemSell> {}

export const HPItemSellRet = () => ({
  ItemId: required.int32(1),
  Count: required.int32(2),
});
export interface HPItemSellRet extends ReturnType<typeof HPItemSellRet> {}

export const HPGongceWordCycle = () => ({
  ItemId: required.int32(1),
});
export interface HPGongceWordCycle extends ReturnType<typeof HPGongceWordCycle> {}
