/*
 * Hands costOnce a player without any preparation and rows about gifts, draws, shops and an
 * exchange. Most of them open the same view and differ in the activity number.
 */
import { costOnce, onPage } from "./costOnce.ts";

const theme = "ActivityThemeMainView";
/**
 * page(312) gives the text ["ActivityThemeMainView", 312].
 */
const page = (activity: number) => `["${theme}", ${activity}]`;
/**
 * Both shop rows end with this step, because their first button only opens the purchase window.
 */
const buy = ["ShopBuyTipView", "window.buyBtn"] as const;

costOnce({ account: "themer", words: [] }, [
  ["GW_CLIENT_DAILY_GIFT_OPT", page(312), onPage(theme, "giftList?.cellAt(0)?.child('freeBtn')")],
  ["GW_CLIENT_THEME_DRAW", page(313), onPage(theme, "btnTen")],
  [
    "GW_CLIENT_THEME_DRAW_SHOP",
    `"ThemeLotteryShopView"`,
    ["ThemeLotteryShopView", "window.shopList.cellAt(1)?.child('item2').child('buyBtn')"],
    buy,
  ],
  [
    "GW_CLIENT_THEME_DAILY_SHOP",
    page(315),
    onPage(theme, "sectionList?.cellAt(0)?.child('itemList').cellAt(2)?.child('buyBtn')"),
    buy,
  ],
  ["GW_CLIENT_DROP_EXCHANGE", page(318), onPage(theme, "exchangeList?.cellAt(3)?.child('btnExchange')")],
  // The purchase arrives a second later, and its window would cover another page.
  ["SHOP_ORDER_C", page(312), onPage(theme, "giftList?.cellAt(1)?.child('buyBtn')")],
]);
