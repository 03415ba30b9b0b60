/*
 * Builds the requests for payments, shops, recharge gifts and VIP rewards with the factories of
 * forms.ts, which bind a message id to the names of the fields that the caller fills in order.
 * Paying, loading a shop and buying have functions of their own around such a request: they look
 * at the arguments or at the requests under way before sending, or go on working with the reply.
 * Loading and buying share the message id SHOP_C and differ in the fields they send.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import { runtime } from "#engine/device.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { code } from "#schema/HP_proto.ts";
import { MyClient } from "../MyClient.ts";
import { NetConst } from "../older/NetConst.ts";
import { hasOperator } from "./account.ts";
import { always, done, event, form, question, record, retCode } from "./forms.ts";

// Paying

export const getRechargeList = question(record(code.FETCH_SHOP_LIST_C));
const order = record(code.SHOP_ORDER_C, ["GoodsId"]);

/** Orders goods for real money. If there is an operator, passes the payment on to him. */
export function genPayOrder(goodsId: number | string, amount: number | string, productName: string): void {
  ignoreSecondTap();
  order(String(goodsId), ({ GoodsId, OrderSerial }) => {
    // The order has already been answered at this point, so without an operator only the payment
    // is left out. In the "qqgame" runtime it goes ahead without asking for an operator.
    if (runtime() !== "qqgame" && !hasOperator()) return;
    // The server may append a suffix to the id.
    const [goods] = GoodsId.split(".");
    // A GoodsId of "1001.2" arrives here as "1001". `split` yields at least one part, hence the
    // `!`. The amount may be a string, so "6" becomes 6. If SdkUtils is not loaded, the call is
    // skipped.
    classIfLoaded("SdkUtils")?.pay(goods!, OrderSerial, Number(amount), productName, productName);
  });
}

export const setVipTanChuang = always(done(code.SET_RECHARGE_WINDOWS));
export const sendWindowOperate = record(code.WINDOW_OPR, ["type", "oprType"]);

export const windowOPenData = always(done(code.SET_WINDOWS_DATA, ["windowsType", "windowsNum"]));

// Shops

const shop = event(code.SHOP_C, ["Type", "ShopId"]);
const askForShop = question(shop);
const refresh = 4;
/** Requests the goods of a shop, or replaces them by new ones. */
export function GetShopData(...args: Parameters<typeof shop>): void {
  // Type 4 goes through `shop` itself, the other types through its `question` form. They return
  // here, so ignoreSecondTap is reached only by a refresh.
  if (args[0] !== refresh) return askForShop(...args);
  ignoreSecondTap();
  shop(...args);
}

const buy = event(code.SHOP_C, ["Type", "ShopId", "ShopItemId", "ShopItemNum"]);
/** Does nothing while the same goods are being bought, in whatever number. */
export function BuyShopItem(...args: Parameters<typeof buy>): void {
  const [, , goods] = args;
  // Plain loads of a shop are under way with the same message id, but they carry no ShopItemId and
  // so do not hold up a purchase. Only ShopItemId is compared, not ShopId.
  if (MyClient.inst.underWay(code.SHOP_C).some(({ ShopItemId }) => ShopItemId === goods)) return;
  ignoreSecondTap();
  buy(...args);
}
export const virtualShopBuy = event(code.SHOP_BUY_ITEMS, ["id", "count"]);

// Recharge gifts, funds, month cards and packages

export const GetRechargeDayinfo = question(record(code.ACTIVITY_RECHARGE_DAY_INFO_C));
export const GetRechargeDayAward = record(code.ACTIVITY_RECHARGE_DAY_AWARD_C, ["awardId"]);
export const GetRechargeValueInfo = question(record(code.ACTIVITY_RECHARGE_VALUE_INFO_C));
export const GetRechargeValueAward = record(code.ACTIVITY_RECHARGE_VALUE_AWARD_C, ["awardId"]);
export const GetFundLevelInfo = question(record(code.GROWN_FUND_INFO_C));
export const GetFundLevelReward = record(code.GROWN_FUND_REWARD_C, ["id"]);
export const GetMonthCardLowinfo = question(record(code.MONTHCARD_INFO_LOW_C));
export const GetMonthCardHighinfo = question(record(code.MONTHCARD_INFO_HIGH_C));
/**
 * The low and the high card have separate message ids, so neither claim needs a field to tell them
 * apart.
 */
export const GetMonthCardLowReward = record(code.MONTHCARD_AWARD_LOW_C);
export const GetMonthCardHighReward = record(code.MONTHCARD_AWARD_HIGH_C);
export const GetSuperGiftsDayinfo = question(record(code.SUPER_GIFTS_DAY_INFO_C));
export const GetSuperGiftsWeekinfo = question(record(code.SUPER_GIFTS_WEEK_INFO_C));
export const GetSuperGiftsMonthinfo = question(record(code.SUPER_GIFTS_MONTH_INFO_C));
export const GetSuperGiftsDayReward = record(code.SUPER_GIFTS_DAY_REWARD_C, ["id"]);
export const GetSuperGiftsWeekReward = record(code.SUPER_GIFTS_WEEK_REWARD_C, ["id"]);
export const GetSuperGiftsMonthReward = record(code.SUPER_GIFTS_MONTH_REWARD_C, ["id"]);
export const GetTimelimitGiftsInfo = question(record(code.ACTIVITY_TIME_GIFT_NIFO_C));
export const GetTimelimitGiftsAward = record(code.ACTIVITY_TIME_GIFT_AWARD_C, ["id"]);
export const GetActivity111Info = question(record(code.ACTIVITY_111_INFO));
export const GetActivity212Info = question(record(code.ACTIVITY_212_INFO));
export const GetActivity212GetAward = record(code.ACTIVITY_212_AWARD, ["awardId"]);
export const GetFirstRechargeInfo = question(record(code.ACTIVITY_314_INFO_C));
export const GetFirstRechargeAward = record(code.ACTIVITY_314_GET_AWARD, ["awardId"]);
export const GetActivity315Info = question(record(code.ACTIVITY_315_INFO));
export const GetActivity315Award = record(code.ACTIVITY_315_GET_AWARD, ["awardId"]);
export const GetActivity316Info = question(record(code.ACTIVITY_316_INFO));
/**
 * Takes no awardId, unlike the claims of activities 212, 314 and 315.
 */
export const GetActivity316GetAward = record(code.ACTIVITY_316_GET_AWARD);
export const rightPackageBuy = event(code.BUY_RECHARGE_RIGHT, ["id"]);
/**
 * The only request of this section with an id from NetConst; the others take theirs from `code`.
 */
export const dailyRechargeReward = event(NetConst.GW_CLIENT_DAILY_RECHARGE_REWARD, ["m_nRewardType"]);

// VIP

const nothing = form<[nothing: null]>(() => [null]);
/**
 * Whatever the reply holds, the callback gets a single null.
 */
export const BuyVipAward = nothing(code.BUY_VIP_AWARD_C, ["vipId"]);
export const getFirstVipReward = retCode(code.GET_GUIDE_AWARD);
export const sendFreeVipLv = record(code.GET_FREE_VIP_UP, ["type"]);
