/*
 * Shows goods that can be bought a few times a day, in sections by the VIP level they need. `draw`
 * groups the gifts by level and adds to each the number bought today; a section passes its items
 * on to the item cells. A tap on an item first checks the level and the limit, then opens the
 * purchase dialog, which calls back into `buy` with the chosen number. `buy` checks the money for
 * that number before it sends the order.
 */
import type {
  ThemeDailyShopSection as sectionLayout,
  ThemeDailyShopView as layout,
} from "#assets/ui/ActivityTheme/ThemeDailyShopView.ts";
import type { DailyShopItem as itemLayout } from "#assets/ui/Shop/goods.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { amountOf } from "#services/money/accounts.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import type { ModeGoods } from "#shop/goods/offers.ts";
import { dynamicPageOf } from "../pages/DynamicPage.ts";
import type { Triple } from "./ActivityThemeData.ts";
import { ActivityThemeServices } from "./ActivityThemeServices.ts";

/** Goods in the daily shop of a theme. */
interface Gift {
  id: number;
  /** The VIP level that is needed; 0 for none. */
  vip: number;
  /**
   * Both triples hold a type, an id and an amount, in this order. An amount of 0 in the cost makes
   * the goods free.
   */
  cost: Triple;
  prize: Triple;
  /** How often it can be bought in a day; 0 for any number. */
  times: number;
  /** The price in tenths of the usual one. */
  count: number;
}

export interface DailyShopRules {
  gift: Gift[];
}

export interface DailyShopProgress {
  /** How often each was bought today. */
  data?: { dailyshop?: Record<number, number> };
}

interface Item extends Gift {
  bought: number;
}

interface Section {
  vip: number;
  items: Item[];
}

const vipPage = 2;
/**
 * Stands for the limit in the purchase dialog when `times` is 0, because a 0 passed on as it is
 * would not say that the number is open.
 */
const anyNumber = 999;
/**
 * Goods without a limit can't sell out, so `times` has to be above 0 before the purchases count.
 */
const isSoldOut = ({ times, bought }: Item) => times > 0 && bought >= times;

class ThemeDailyShopItemRender extends cellOf<typeof itemLayout, Item, "icon">() {
  icon = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    const { vip, cost, prize, times, bought, count } = this.data;
    const [type, itemID, amount] = prize;
    const [, currency, price] = cost;
    this.icon.data = { type, itemID, count: amount };
    this.nameTxt.text = getItemConfig(itemID)?.name ?? "";
    this.pages.buyLimit = times ? "yes" : "no";
    // The text shows what is left for today, not the limit: 3 a day with 1 bought gives 2. The
    // maximum keeps it from going below 0.
    this.buyLimitTxt.text = lang(763, Math.max(0, times - bought));
    this.pages.finished = isSoldOut(this.data) ? "yes" : "no";
    // 10 tenths are the full price, so a rebate is shown from 9 downwards. A count of 8 reads as
    // 8折, which is 80 percent of the usual price.
    this.pages.rebate = count < 10 ? "yes" : "no";
    this.rebateTxt.text = `${count}折`;
    // The limit is shown in this place.
    this.saleBtn.oldPriceTxt.visible = this.saleBtn.redline.visible = false;
    // Both buttons get the same icon, price and color, so it doesn't matter here which of them the
    // cell shows.
    for (const button of [this.buyBtn, this.saleBtn]) {
      button.icon = price ? (R.getMoneyIcon(currency) ?? "") : "";
      button.title = price ? overLength(price) : "免费";
      button.titleColor = Number(amountOf(currency)) >= price ? 0xffffff : 0xff5a4e;
    }
    // The red dot marks goods that can be had at once for nothing: free, not used up, and open to
    // the player's VIP level.
    this.imgRed!.visible = !price && !isSoldOut(this.data) && vip <= MyData.user.vip;
  }

  /**
   * The order of the checks matters. A player below the level is led to the recharge window even
   * if the goods are also sold out, and the dialog opens only after both checks have passed.
   */
  private onTap(): void {
    const { id, vip, cost, prize, times, bought, count: sales } = this.data;
    if (vip > MyData.user.vip) {
      TipsViewSystem.show(lang(624, vip));
      return openScreen(WindowType.RechargeView, vipPage);
    }
    if (isSoldOut(this.data)) return TipsViewSystem.show("商品已购完！");
    const [[, need, needNum], [, itemID, count]] = [cost, prize];
    const shopType = ShopType.THEME_DAILY_SHOP;
    const goods: ModeGoods = { id, itemID, count, need, needNum, sales, limit: times || anyNumber, shopType };
    // Purchases are counted against the limit only where there is one. Goods without a limit pass
    // 0, so that what was bought before doesn't reduce the 999.
    openScreen(WindowType.ShopBuyTipView, goods, shopType, times ? bought : 0, this.buy, this);
  }

  /**
   * Checks the cost of the whole order: 3 pieces at 40 need 120. The theme's hero money is looked
   * up in the bag and has a message of its own when it is short. The other currencies go straight
   * to the general check, which warns the player.
   */
  private buy(count: number): void {
    const { id, cost } = this.data;
    const [, currency, price] = cost;
    if (currency === MoneyType.THEME_HERO_MONEY && !BagService.instance.checkEnough(currency, count * price))
      return TipsViewSystem.show(lang(29_106));
    if (UIUtils.checkItemOrMoneyCount(currency, Shortage.warn, count * price))
      ActivityThemeServices.ins.themeDailyShopBuy(id, count);
  }
}
register("ThemeDailyShopItemRender", ThemeDailyShopItemRender);

/** The goods for everybody, or those from a VIP level on. */
class ThemeDailyShopRender extends cellOf<typeof sectionLayout, Section>() {
  protected override createChildren(): void {
    this.itemList.itemRenderer = ThemeDailyShopItemRender;
  }

  protected override dataChanged(): void {
    const { vip, items } = this.data;
    this.titleTxt.text = vip ? `荣耀${vip}专区` : "今日特惠";
    this.pages.lock = vip > MyData.user.vip ? "locked" : "open";
    const rows = Math.ceil(items.length / 4);
    // Four items fit in a row, and a started row takes its full height. Five items make 2 rows and
    // a height of 52 + 480 - 4 = 528. The section has to set this itself, as its height depends on
    // its goods.
    this.ui.height = 52 + 240 * rows - 4;
    this.itemList.data = items;
  }
}

/** The daily shop of a theme. */
export class ThemeDailyShopView extends dynamicPageOf<typeof layout, DailyShopRules, DailyShopProgress>(
  "ActivityTheme/ThemeDailyShopView",
) {
  protected override createChildren(): void {
    this.sectionList.itemRenderer = ThemeDailyShopRender;
  }

  /** The currencies of the prices, in their order. */
  override get money(): number[] {
    // Free goods are left out, since their currency would otherwise appear without being needed.
    // The set drops repeated currencies and keeps the order in which they first occur. Before the
    // rules are there, the list is empty.
    const priced = (this.info?.gift ?? []).filter(({ cost }) => cost[2]);
    return [...new Set(priced.map(({ cost }) => cost[1]))];
  }

  protected override draw({ gift: gifts }: DailyShopRules): void {
    const bought = this.progress?.data?.dailyshop ?? {};
    // Levels 3, 0 and 3 become the sections 0 and 3, so goods for everybody come first. As levels
    // are taken from the gifts themselves, no section is empty.
    const levels = [...new Set(gifts.map(({ vip }) => vip))].sort((a, b) => a - b);
    this.sectionList.data = levels.map((level): Section => {
      const items = gifts.filter(({ vip }) => vip === level);
      return { vip: level, items: items.map((gift) => ({ ...gift, bought: bought[gift.id] ?? 0 })) };
    });
  }
}
register("ThemeDailyShopView", ThemeDailyShopView);
