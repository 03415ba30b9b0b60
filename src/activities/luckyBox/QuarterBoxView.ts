import type { QuarterBoxView as layout } from "#assets/ui/QuarterBoxView/QuarterBoxView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { Component } from "#kit/Component.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { signal } from "#shell/sound/signal.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { OneDraw } from "../draws/OneDraw.ts";
import { RunningLight } from "../draws/RunningLight.ts";
import { ItemListRender, QuarterBoxRewardItemRender } from "./cells.ts";
import { chestsOf, gainsOf, isRare, prizesOf } from "./market.ts";
import { NewsTicker } from "./NewsTicker.ts";
import { pools, WishingwellData } from "./WishingwellData.ts";
/** The cells in the order in which the light passes them: along the upper row, and back along the lower one. */
const ring = [0, 1, 2, 3, 7, 6, 5, 4];
/** The milliseconds of a step. The light also stays this long on the prize before the result is shown. */
const pace = 80;
const mostPoints = 1000;
const [rules, shop] = [8, 16];
/** The module for the pool with gold coins. */
const superPool = 112;
const keeperHero = 20_407;
const tens = 10;
/** The window with the result has a button to draw again. */
const withAgain = 1;

interface Result {
  /** The rows of the prizes. */
  goodsId: readonly number[];
  type: number;
  count: number;
  /** Whether the draw was started in the window with the last result. */
  isAgain: boolean;
}

/**
 * The black market: the player pays coins for a draw among eight prizes, and gets boxes for the points of all draws.
 */
export class QuarterBoxView extends pageWindowOf<typeof layout, "keeper">(
  "QuarterBoxView/QuarterBoxView",
  "FULL",
) {
  keeper = onChild(DBGraphRender);
  private readonly market = WishingwellData.inst();
  private readonly turn = new OneDraw(lang(730), () => this.showPool());
  private readonly light = new RunningLight({
    places: ring.length,
    length: 1,
    pace: () => pace,
    show: ([place]) => this.lightCell(place === undefined ? place : ring[place]),
  });
  private news!: NewsTicker;
  private wanted = 0;
  private isRenewing = false;
  private isShown = false;

  /** The visible pool. */
  private get type(): number {
    return this.pageIndex + 1;
  }

  private get info() {
    return this.market.blackMarketInfo.get(this.type);
  }

  override setWinData(tab?: number | string): void {
    this.wanted = Number(tab) === 1 ? 1 : 0;
  }

  override onInit(): void {
    super.onInit();
    this.itemList.itemRenderer = ItemListRender;
    this.boxList.itemRenderer = QuarterBoxRewardItemRender;
    this.news = new NewsTicker(this.newsList);
    this.progress.max = mostPoints;
    this.keeperTxt.text = lang(7007);
    this.renewBtn.title = lang(85);
    this.freeBtn.title = lang(7004);
    this.onceBtn.title = lang(93);
    this.tenBtn.title = lang(20_077, tens);
    this.showRates();
  }

  override onLoad(): void {
    for (const type of [1, 2]) this.setTabData(type - 1, { redot: pools[type]!.dot });
    this.setTabData(1, { open: superPool, openType: 2 });
    this.keeper.load(R.getHeroDragonBones(keeperHero)!);
    this.keeper.setAction("wait");
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.HelpTipsView, rules));
    this.addClickListener(this.shopBtn, () => openScreen(WindowType.ShopMainView, shop));
    this.addClickListener(this.rateBtn, this.toggleRates);
    this.addClickListener(this.freeBtn, this.renew);
    this.addClickListener(this.renewBtn, this.renew);
    this.addClickListener(this.onceBtn, () => this.draw(1));
    this.addClickListener(this.tenBtn, () => this.draw(tens));
    this.on(code.ACTIVITY_201_INFO_C, this.onInfo);
    this.on(code.ACTIVITY_201_RECORD_INFO, () =>
      this.news.show(this.type === 1 ? this.market.blackMarketLogs1 : this.market.blackMarketLogs2),
    );
    this.on(GameEvent.updateItem, this.showPrices);
    this.on(GameEvent.HEISHIAGAIN, ({ params: [type, count] }: Event<[number, number]>) =>
      this.ask(type, count, true),
    );
  }

  override onShow(): void {
    this.isShown = true;
    this.onPageSelected();
    if (this.wanted) this.selectTab(this.wanted);
  }

  override onPageSelected(): void {
    const { coin } = pools[this.type]!;
    showResources(this.className, [coin, MoneyType.DIADOM, MoneyType.BLACK_MARKET_HB]);
    // The prizes of the other pool must not be visible for a moment.
    this.itemList.visible = false;
    this.light.stop();
    this.turn.leave();
    if (this.info) this.showPool();
    net.getBlackMarketInfo(this.type);
  }

  /**
   * News that come while the light is running are shown after it has stopped: a prize that turns grey would reveal the
   * result.
   */
  private onInfo(): void {
    if (!this.turn.isBusy) this.showPool();
  }

  private showPool(): void {
    const { info } = this;
    if (!info || !this.isShown) return;
    this.isRenewing = false;
    this.itemList.visible = true;
    this.itemList.data = prizesOf(info);
    this.showPrices();
    this.boxList.data = chestsOf(info);
    this.progress.value = Math.min(info.activeValue, mostPoints);
    WishingwellData.checkBlackMarketRed();
    for (const type of [1, 2]) WishingwellData.checkBoxRed(type);
    net.getBlackMarketLogs(this.type);
  }

  private showPrices(): void {
    const { type, market } = this;
    const { coin } = pools[type]!;
    for (const [button, count] of [
      [this.onceBtn, 1],
      [this.tenBtn, tens],
    ] as const) {
      button.icon = R.getMoneyIcon(coin) ?? "";
      button.cost.text = String(count);
      button.cost.color = BagService.instance.checkEnough(coin, count) ? 0xffffff : 0xff0000;
    }
    this.pages.costBtn = market.isFreeRefurbish(type) ? "free" : "paid";
    this.renewBtn.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.renewBtn.cost.text = String(this.renewalPrice);
  }

  private toggleRates(): void {
    this.market.isShowRate = !this.market.isShowRate;
    ignoreSecondTap(this.rateBtn);
    this.showRates();
  }

  /** Only the chances change and not the prizes, because the light may be running. */
  private showRates(): void {
    this.rateBtn.title = this.market.isShowRate ? "隐藏概率" : "显示概率";
    this.itemList.data = [...(this.itemList.data ?? [])];
  }

  // Draws

  /** Prevents draws and new prizes at the same time: the light must not run around prizes that are being replaced. */
  private mustWait(): boolean {
    if (this.turn.holdsUp()) return true;
    if (this.isRenewing) TipsViewSystem.show(lang(7001));
    return this.isRenewing;
  }

  private draw(count: number): void {
    if (this.mustWait()) return;
    const { coin } = pools[this.type]!;
    if (BagService.instance.checkEnough(coin, count, true, Shortage.tell)) this.ask(this.type, count);
  }

  private ask(type: number, count: number, isAgain = false): void {
    if (!BagService.instance.checkEnough(pools[type]!.coin, count)) return TipsViewSystem.show(lang(34));
    this.turn.begin((refused) =>
      net.luckDraw(
        type,
        count,
        ({ params: { goodsId } }) => this.onDrawn({ goodsId, type, count, isAgain }),
        this,
        refused,
      ),
    );
  }

  private onDrawn(result: Result): void {
    const { goodsId, type, count, isAgain } = result;
    const place = ring.indexOf(this.info?.items.indexOf(goodsId[0]!) ?? -1);
    this.turn.keep(() => this.showResult(result));
    const isSeen = this.isShown && type === this.type && place >= 0;
    if (count > 1 || isAgain || !isSeen) return this.turn.end();
    // At least one full round, and one step for staying on the prize.
    const steps = place + 1;
    this.light.run(steps + 1 < ring.length ? ring.length + steps : steps, () => this.turn.end());
  }

  private showResult({ goodsId, type, count, isAgain }: Result): void {
    this.light.stop();
    if (isRare(goodsId)) signal("draw_legend");
    const gains = gainsOf(goodsId);
    const bag = BagService.instance;
    if (!this.isShown) openScreen(WindowType.GainitemView, gains);
    else if (bag.isOpenGaintView && !isAgain) bag.gainItemData.push(gains as never);
    else openScreen(WindowType.GainitemView, gains, withAgain, type, count);
  }

  /** Lights one prize, or none. */
  private lightCell(lit?: number): void {
    for (const place of ring) {
      const cell = this.itemList.cellAt(place) as Component | undefined;
      if (cell) cell.getController("isShow")!.selectedIndex = Number(place === lit);
    }
  }

  // New prizes

  private get renewalPrice(): number {
    return JsonTableMgr.getByKey(ConfigType.wishPoor, this.type)?.zs ?? 0;
  }

  private renew(): void {
    if (this.mustWait()) return;
    const isFree = this.market.isFreeRefurbish(this.type);
    if (!isFree && !MyData.isEnoughDiamond(this.renewalPrice)) return TipsViewSystem.show(lang(103));
    this.isRenewing = true;
    ignoreSecondTap();
    net.blackMarketFlush(this.type, null, null, () => (this.isRenewing = false));
  }

  override onHide(): void {
    this.isShown = false;
    this.news.stop();
    this.light.stop();
    this.turn.leave();
  }
}
register("QuarterBoxView", QuarterBoxView);
