import type { CommonShopItem as rowLayout, DailyShopItem as layout } from "#assets/ui/Shop/goods.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { ShopItemInfo } from "#schema/Shop_proto.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { MarketMgr } from "#services/lookups/MarketMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";

/** Goods as a shop shows them. */
export interface ShopGoods {
  ShopItems: ShopItemInfo;
  shopType: number;
  timeLimit?: number;
  isFinished?: number;
}

/** These have no screen that hears of the choice: their goods open the purchase themselves. */
const shopsWithoutScreen = [50, 52];

const limits = [
  ["limitDay", "每日限购："],
  ["limitWeek", "每周限购："],
  ["limitMonth", "每月限购："],
  ["limitRefresh", "限购："],
] as const;

const short = (count: number) => String(MarketMgr.instance.numberFormat(count));

/** Goods with their price, and how many are left. */
export class DailyShopItem extends cellOf<typeof layout, ShopGoods | null | undefined, "icon">() {
  icon = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  private get row() {
    return this.data && JsonTableMgr.getByKey(ConfigType.Exchange, this.data.ShopItems.Id);
  }

  private onTap(): void {
    const { data, row } = this;
    if (!data || !row) return;
    if (!data.ShopItems.LeftTimes) return TipsViewSystem.show("商品已售空");
    if (Number(row.limitVip) > MyData.user.vip) return TipsViewSystem.show(lang(299));
    if (shopsWithoutScreen.includes(data.shopType))
      openScreen(WindowType.ShopBuyTipView, { params: [data] }, data.shopType, 0);
    else EventMgr.dispatch(GameEvent.SHOP_BUY_SELECT, [data]);
  }

  protected override dataChanged(): void {
    const { data, row } = this;
    this.ui.visible = !!data && !!row;
    if (!data || !row) return;
    this.icon.data = readEntry(row.itemId);
    this.nameTxt.text = row.name;
    this.limitetext.text = Number(row.limitVip) ? `需要荣耀${row.limitVip}` : "";
    this.showPrice(data.ShopItems, Number(row.label));
    this.showLimits(data, row);
  }

  private showPrice({ BuyPrice, BuyDiscount }: ShopItemInfo, label: number): void {
    const { buyBtn, saleBtn } = this;
    const price = BuyDiscount ?? BuyPrice;
    this.turn("rebate", label > 0);
    this.rebateTxt.text = `${label}折`;
    buyBtn.icon = saleBtn.icon = (price && R.getMoneyIcon(price.ItemId)) ?? "";
    buyBtn.title = saleBtn.title = price ? short(price.ItemCount) : "免费";
    saleBtn.oldPriceTxt.visible = saleBtn.redline.visible = !BuyDiscount && label > 0;
    saleBtn.oldPriceTxt.text = BuyPrice ? short(BuyPrice.ItemCount) : "";
  }

  private showLimits({ ShopItems, timeLimit, isFinished, shopType }: ShopGoods, row: object): void {
    const columns = row as Record<string, number>;
    const limit = limits.find(([column]) => Number(columns[column]));
    this.turn("buyLimit", !!limit);
    if (limit) this.buyLimitTxt.text = `${limit[1]}${ShopItems.LeftTimes}/${columns[limit[0]]}`;
    this.turn("timeLimit", !!timeLimit);
    if (timeLimit) this.timeLimitTxt.text = lang(762, timeLimit);
    this.turn("isSpecial", shopType === 0);
    this.turn("finished", !ShopItems.LeftTimes);
    this.frameImg.grayed = this.icon.ui.grayed = !!isFinished;
  }

  private turn(controller: string, isOn: boolean): void {
    this.ui.getController(controller)!.selectedIndex = isOn ? 1 : 0;
  }
}
register("DailyShopItem", DailyShopItem);

type Places = "item1" | "item2" | "item3" | "item4";
/** Four goods side by side. */
export class CommonShopItem extends cellOf<typeof rowLayout, readonly ShopGoods[] | null, Places>() {
  item1 = onChild(DailyShopItem);
  item2 = onChild(DailyShopItem);
  item3 = onChild(DailyShopItem);
  item4 = onChild(DailyShopItem);

  protected override dataChanged(): void {
    for (const [index, item] of [this.item1, this.item2, this.item3, this.item4].entries())
      item.data = this.data?.[index];
  }
}
register("CommonShopItem", CommonShopItem);
