import type { ShopBuyTipView as layout } from "#assets/ui/Shop/ShopBuyTipView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { listenToSteps } from "#home/widgets/listenToSteps.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { BagService } from "#services/items/BagService.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { MarketMgr } from "#services/lookups/MarketMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { ShopGoods } from "./DailyShopItem.ts";
import { describeGoods, type GoodsText } from "./goodsTexts.ts";
import { countAfter, type Price, priceOf } from "./prices.ts";

const buying = 2;

/** Buys some of the goods of a shop. */
export class ShopBuyTipView extends windowOf<typeof layout, "icon">("Shop/ShopBuyTipView", "DIALOG") {
  icon = onChild(ShowItemRender);
  private goods: ShopGoods | undefined;
  private price!: Price;
  private told!: GoodsText;
  private count = 1;

  /** Single items of the virtual shop are not sold yet: the player hears what is missing. */
  override setWinData(choice: { params: ShopGoods[] } | number): void {
    this.goods = typeof choice === "object" ? choice.params[0] : undefined;
    if (!this.goods) {
      UIUtils.itemIsEnoughTisp(Number(choice));
      this.close();
    } else if (this.stage) this.fill();
  }

  override onLoad(): void {
    this.count = 1;
    const { cutTenBtn, cutOneBtn, addOneBtn, addTenBtn } = this;
    listenToSteps(this, [cutTenBtn, cutOneBtn, addOneBtn, addTenBtn], (step) => this.change(step));
    this.addClickListener(this.buyBtn, this.buy);
    this.addClickListener(this.btnCheck, () =>
      openScreen(WindowType.NewHeroDetailView, { defId: this.told.hero, id: null, isBag: false }),
    );
    this.fill();
  }

  /** Before, the bar still belongs to the window below. */
  override onShow(): void {
    showResources(WindowType.ShopBuyTipView, [this.price.currency]);
  }

  private fill(): void {
    const { ShopItems } = this.goods!;
    const row = JsonTableMgr.getByKey(ConfigType.Exchange, ShopItems.Id);
    if (!row) return;
    this.told = describeGoods(row.itemId);
    this.price = priceOf(row);
    this.icon.data = readEntry(row.itemId);
    const { color, kind, text, attribute, hero } = this.told;
    this.nameTxt.text = row.name;
    this.nameTxt.color = color;
    this.typeTxt.text = kind && lang(20_069, lang(776), kind);
    this.decTxt.text = text;
    this.Attstr.text = attribute ?? "";
    this.turn("haveDec", !!text);
    this.turn("isEquip", !!attribute);
    this.turn("isHero", !!hero);
    this.turn("isChange", ShopItems.LeftTimes > 1 || ShopItems.LeftTimes === -1);
    this.turn("isSale", this.price.sales < 10);
    this.priceIcon.url = R.getMoneyIcon(this.price.currency);
    this.showCount();
  }

  private turn(controller: string, isOn: boolean): void {
    this.ui.getController(controller)!.selectedIndex = isOn ? 1 : 0;
  }

  private showCount(): void {
    const { base, sales } = this.price;
    const { numberFormat } = MarketMgr.instance;
    this.countTxt.text = String(this.count);
    this.oldPriceTxt.text = String(numberFormat(base * this.count));
    this.priceTxt.text = String(numberFormat(Math.floor((base * sales * this.count) / 10)));
  }

  private change(step: number): void {
    const { count, isTooMany } = countAfter(this.count, step, this.goods!.ShopItems.LeftTimes);
    if (isTooMany) TipsViewSystem.show(lang(761));
    this.count = count;
    this.showCount();
  }

  private buy(): void {
    const { ShopItems, shopType } = this.goods!;
    const cost = ShopItems.BuyDiscount ?? ShopItems.BuyPrice;
    const total = this.count * (cost?.ItemCount ?? 0);
    if (cost && !BagService.instance.checkEnough(cost.ItemId, total, true, Shortage.tell)) return;
    net.BuyShopItem(buying, shopType, ShopItems.Id, this.count, () => {
      this.close();
      const shop = JsonTableMgr.getByKey(ConfigType.ExchangeType, shopType);
      EventMgr.dispatch("shopmainviewUpdate", Number(shop?.sort ?? 0) - 1);
    });
  }
}
register("ShopBuyTipView", ShopBuyTipView);
