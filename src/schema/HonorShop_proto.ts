// The honour shop. The client uses none of it.
import { repeated, required } from "./message.ts";

/**
 * The number given to each field is its tag on the wire, so renumbering one breaks exchange with a
 * peer that keeps the old layout. `Id` is a string, whereas `ItemId` is an int32.
 */
export const HonorShopItem = () => ({
  Id: required.string(1),
  ItemType: required.int32(2),
  ItemId: required.int32(3),
  CostHonor: required.int32(4),
});
export interface HonorShopItem extends ReturnType<typeof HonorShopItem> {}

export const HPHonorShopListRet = () => ({
  ShopItems: repeated.message(1, HonorShopItem),
  RefreshCostHonor: required.int32(2),
});
export interface HPHonorShopListRet extends ReturnType<typeof HPHonorShopListRet> {}

/**
 * The request carries only the string `Id`, with no count and no price.
 */
export const HPHonorBuy = () => ({
  Id: required.string(1),
});
export interface HPHonorBuy extends ReturnType<typeof HPHonorBuy> {}

export const HPHonorBuyRet = () => ({
  Id: required.string(1),
});
export interface HPHonorBuyRet extends ReturnType<typeof HPHonorBuyRet> {}
