// Recharge with real money.
import { optional, repeated, required } from "./message.ts";

export const ShopItem = () => ({
  /** Entries of kind 1 are left out of the recharge list. */
  ProductType: required.int32(1),
  /** The goods id that a purchase of this entry sends as `RechargeOrder.GoodsId`. */
  ProductId: required.string(2),
  ProductName: required.string(3),
  /**
   * Price in whole units of money; the list shows ten diamonds per unit, and the same number is the amount
   * handed to the payment.
   */
  ProductPrice: required.int32(4),
  /** Entries with 0 are left out of the recharge list. */
  Gold: required.int32(5),
  PresentGold: optional.int32(6),
  /**
   * Bonus multiple: 0 none; 2 shows a bonus of ten diamonds per unit, 3 a bonus of twenty per unit. The name
   * handed to the payment is `ProductPrice` × `Ratio` × 10 when `Ratio` is not 0, else 10 × `ProductPrice`,
   * followed by the currency's name "金条" (text id 5013).
   */
  Ratio: optional.int32(7),
});
export interface ShopItem extends ReturnType<typeof ShopItem> {}

export const HPFetchShopList = () => ({
  Platform: optional.string(1),
});
export interface HPFetchShopList extends ReturnType<typeof HPFetchShopList> {}

export const HPShopListSync = () => ({
  /** The recharge list, shown in the order received. */
  ShopItems: repeated.message(1, ShopItem),
});
export interface HPShopListSync extends ReturnType<typeof HPShopListSync> {}

export const RechargeParam = () => ({
  OrderSerial: required.string(1),
  PayMoney: required.int32(2),
  Puid: required.string(3),
  GoodsId: required.string(4),
  GoodsCount: required.int32(5),
  Platform: required.string(6),
  CreateTime: required.string(7),
});
export interface RechargeParam extends ReturnType<typeof RechargeParam> {}

export const HPRecharge = () => ({
  RechargeData: required.bytes(1),
});
export interface HPRecharge extends ReturnType<typeof HPRecharge> {}

export const HPRechargeRet = () => ({
  Status: required.int32(1),
  Puid: required.string(2),
  GoodsId: required.string(3),
  OrderSerial: required.string(4),
  PayMoney: required.int32(5),
  AddGold: required.int32(6),
});
export interface HPRechargeRet extends ReturnType<typeof HPRechargeRet> {}

export const PayServerRechargeRequest = () => ({
  playerId: required.int32(1),
  orderSerial: required.string(2),
  payMoney: required.int32(3),
  goodsId: required.int32(4),
  platId: required.int32(5),
  sReserved: required.string(6),
});
export interface PayServerRechargeRequest extends ReturnType<typeof PayServerRechargeRequest> {}

export const PayServerRechargeResponse = () => ({
  status: required.int32(1),
  playerId: required.int32(2),
});
export interface PayServerRechargeResponse extends ReturnType<typeof PayServerRechargeResponse> {}

export const RechargeOrder = () => ({
  /** Goods id of the paid offer, always sent as text (a numeric id is turned into its decimal text). */
  GoodsId: required.string(1),
});
export interface RechargeOrder extends ReturnType<typeof RechargeOrder> {}

export const RechargeOrderRet = () => ({
  succ: required.bool(1),
  /** The order number handed to the payment. */
  OrderSerial: required.string(2),
  /** The goods id; its part before the first "." is the product id handed to the payment. */
  GoodsId: required.string(3),
});
export interface RechargeOrderRet extends ReturnType<typeof RechargeOrderRet> {}

export const BuyPlayzoneItem = () => ({
  openid: required.string(1),
  openkey: required.string(2),
  pf: required.string(3),
  zoneid: required.int32(4),
  billno: required.string(5),
  itemid: required.string(6),
  count: required.int32(7),
  qua: required.string(8),
});
export interface BuyPlayzoneItem extends ReturnType<typeof BuyPlayzoneItem> {}

export const BuyPlayzoneItemRet = () => ({
  code: required.int32(1),
  msg: required.string(2),
});
export interface BuyPlayzoneItemRet extends ReturnType<typeof BuyPlayzoneItemRet> {}
