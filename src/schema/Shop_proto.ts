// Shops.
import { optional, repeated, required } from "./message.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const ShopItemInfo = () => ({
  /** Row key of the `exchange` table: the goods entry. */
  Id: required.int32(1),
  /** The goods: kind, id and count. */
  ItemInfo: required.message(2, Reward_proto.RewardItem),
  /** Price of one purchase: currency or item id and count. */
  BuyPrice: optional.message(3, Reward_proto.RewardItem),
  /**
   * When present, the discounted price: the shown price and the test whether the player can pay use it
   * instead of `BuyPrice`.
   */
  BuyDiscount: optional.message(4, Reward_proto.RewardItem),
  /** Purchases left: -1 no limit, 0 sold out, n > 0 at most n more. */
  LeftTimes: required.int32(5, -1),
});
export interface ShopItemInfo extends ReturnType<typeof ShopItemInfo> {}

export const OPShopInfo = () => ({
  /** The operation: 1 fetch the shop, 2 buy, 4 refresh the goods. */
  Type: required.int32(1),
  /** Row key of the `exchangeType` table: which shop. */
  ShopId: required.int32(2),
  /** With `Type` 2: the `Id` of the goods entry. */
  ShopItemId: optional.int32(3),
  /** With `Type` 2: how many to buy. */
  ShopItemNum: optional.int32(4),
});
export interface OPShopInfo extends ReturnType<typeof OPShopInfo> {}

export const OPShopInfoRet = () => ({
  /** The shop, as in the request. */
  ShopId: required.int32(1),
  /** Every goods entry of the shop, shown in the order received. */
  ShopItems: repeated.message(2, ShopItemInfo),
  Type: required.int32(3),
  /** Refreshes made; refreshing is free while the shop's `refreshTimes` column is greater than this count. */
  RefreshCount: required.int32(4),
  /**
   * Price of the next paid refresh, read once the free refreshes are used up: a paid refresh is sent only
   * when the player holds it, and a count of 0 hides the refresh buttons.
   */
  RefreshPrice: optional.message(5, Reward_proto.RewardItem),
});
export interface OPShopInfoRet extends ReturnType<typeof OPShopInfoRet> {}

export const ShopList = () => ({
  ShopItems: repeated.message(1, ShopItemInfo),
});
export interface ShopList extends ReturnType<typeof ShopList> {}

export const ShopBuyItem = () => ({
  /** Item id of the goods of a `shopVirtual` row. */
  id: required.int32(1),
  /** How many to buy. */
  count: required.int32(2),
});
export interface ShopBuyItem extends ReturnType<typeof ShopBuyItem> {}
