/*
 * Shows one of several shops at a time, chosen by tab, and lets the player buy from it or refresh
 * its offers. The table rows, sorted once, give both the order of the tabs and the shop behind
 * each page index. Selecting a page draws what is stored for that shop and then requests it again;
 * answers go into a map by shop id, and drawing reads from that map. Purchases are handed to a
 * separate window, while refreshes go to the server and return along the same path as ordinary
 * requests.
 */
import type { ShopMainView as layout } from "#assets/ui/Shop/ShopMainView.ts";
import type { ExchangeTypeRow } from "#assets/tables/exchangeType.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { secondsUntil } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { CampFilter } from "#heroes/bag/CampFilter.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { OPShopInfoRet } from "#schema/Shop_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { MarketMgr } from "#services/lookups/MarketMgr.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { CommonShopItem, DailyShopItem, goodsOf, inRows } from "./goods/DailyShopItem.ts";
import type { Goods, ShopGoods } from "./goods/offers.ts";
import { ShopKeeper } from "./ShopKeeper.ts";

/**
 * Both are the first argument of GetShopData: one reads the offers as they are, the other asks for
 * new ones.
 */
const [look, refresh] = [1, 4];
const supplies = 4;
/** The second currency that some shops accept. */
const secondMoney: Readonly<Record<number, MoneyType>> = {
  [supplies]: MoneyType.GOLD,
  [ShopType.GUILD_SHOP]: MoneyType.warMerit,
};

/** The heroes that stand behind the counter of some shops instead of the usual keeper. */
const keepers: Record<number, number> = {
  1: 10_303,
  [ShopType.WISH_SHOP]: 20_401,
  [ShopType.GUILD_SHOP]: 30_406,
  [ShopType.ARENA_SHOP]: 30_504,
  [ShopType.SPACE_INNER_SHOP]: 60_403,
  16: 20_407,
  [ShopType.RECRUIT_SHOP]: 30_201,
};

/** The window of the shops that the server manages. Each has a tab, a currency and a keeper. */
export class ShopMainView extends pageWindowOf<typeof layout, "counter">("Shop/ShopMainView", "FULL") {
  counter = onChild(ShopKeeper);
  /** The shops by their tabs. */
  private readonly shops = (JsonTableMgr.getList(ConfigType.ExchangeType) ?? [])
    .filter(({ sort }) => sort > 0)
    .sort((a, b) => a.sort - b.sort);
  /**
   * The id of the shop to open. If no unlocked shop has this id, enter picks another one.
   */
  private wanted = 0;
  /** The last offers of each shop. */
  private readonly offers = new Map<number, OPShopInfoRet>();
  /**
   * Created in onInit, because it needs the window's raceList. Drawing the goods relies on it.
   */
  private camps!: CampFilter;

  /**
   * The page index counts through the sorted shops, so the tabs must be numbered in that same
   * order, as onLoad does.
   */
  private get shop(): ExchangeTypeRow {
    return this.shops[this.pageIndex]!;
  }

  /**
   * May run before the window is on the stage. Then the wish is only stored, and onShow acts on
   * it; an already visible window switches at once.
   */
  override setWinData(shop?: number | string): void {
    this.wanted = Number(shop ?? 0);
    if (this.stage) this.enter();
  }

  override onInit(): void {
    super.onInit();
    this.shopList.itemRenderer = DailyShopItem;
    this.guildShopList.itemRenderer = CommonShopItem;
    // A new choice of camp only filters the stored offers again, without a request. The lists go
    // back to the top because the rows have changed.
    this.camps = new CampFilter(this.raceList, () => {
      this.showGoods();
      this.scrollUp();
    });
  }

  override onLoad(): void {
    for (const [tab, { name, openID }] of this.shops.entries())
      this.setTabData(tab, { open: openID, title: name.replace("商店", "") });
    this.fitTabs();
    this.addClickListener(this.freeUpdateBtn, this.refresh);
    this.addClickListener(this.updateBtn, this.refresh);
    this.addClickListener(this.nothing.btnGoto, this.ask);
    this.on(GameEvent.SHOP_BUY_SELECT, this.choose);
    this.on("shopmainviewUpdate", this.askFor);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.ask);
  }

  override onShow(): void {
    this.enter();
  }

  /** Opens the wanted shop, or the first one that is unlocked. */
  private enter(): void {
    const isOpen = ({ openID }: ExchangeTypeRow) => OpenService.instance.checkOpen(openID);
    const shops = this.shops.filter(isOpen);
    // A locked shop is never chosen by its id. If every shop is locked, the present page stays.
    const shop = shops.find(({ id }) => id === this.wanted) ?? shops[0] ?? this.shop;
    // Where the tab is already the right one there is no change of tab to rely on, so the work of
    // the page is started directly.
    if (shop === this.shop) this.onPageSelected();
    else this.selectTab(this.shops.indexOf(shop));
  }

  /** Makes the tabs narrow enough, so that all of them are visible. */
  private fitTabs(): void {
    const tabs = this.frame.tabs.children.filter(({ visible }) => visible);
    // The tabs share 604 minus a gap of 6 between neighbours, up to 118 each. Five tabs get (604 -
    // 24) / 5 = 116, while four would get 146.5 and are held at 118. Hidden tabs take no part, so
    // setTabData has to run first.
    for (const tab of tabs) tab.width = Math.min(118, (604 - 6 * (tabs.length - 1)) / tabs.length);
    this.frame.updateTab();
  }

  // Goods

  override onPageSelected(): void {
    const { shop } = this;
    // Set before anything is requested, since askFor compares this value with the shop of the
    // page.
    MarketMgr.instance.shopType = shop.id;
    (this.frame.ui.child("title") as TextField).text = shop.name;
    const keeper = keepers[shop.id];
    this.counter.call(keeper ? R.getHeroDragonBones(keeper)! : "Yuru_chara");
    this.showMoney();
    // Stored offers appear at once, and the request at the end replaces them when its answer
    // comes. A shop without stored offers starts with empty lists.
    this.showOffers();
    this.scrollUp();
    this.ask();
  }

  /** Only requests the offers if the tab is already open. Otherwise opening the tab requests them. */
  private askFor({ params: tab }: Event<number>): void {
    if (tab === this.pageIndex && MarketMgr.instance.shopType === this.shop.id) this.ask();
  }

  private ask(): void {
    const { id } = this.shop;
    // The last callback passes on the id that was asked for. The hint with the button for another
    // try appears only if that shop is still the present one and nothing is stored for it.
    net.GetShopData(look, id, this.take, this, () => this.showOffers(id));
  }

  private take({ params }: { params: OPShopInfoRet }): void {
    // Filed under the shop named in the answer, not the present one, so a late answer cannot put
    // its goods under another tab.
    this.offers.set(params.ShopId, params);
    this.showOffers();
  }

  private scrollUp(): void {
    for (const list of [this.shopList, this.guildShopList]) list.scrollPane!.scrollTo(0, 0);
  }

  /** Shows the offers of the present shop. The answer may be about a shop that the player has already left. */
  private showOffers(silentShop?: number): void {
    if (!this.stage) return;
    const offer = this.offers.get(this.shop.id);
    this.nothing.visible = !offer && silentShop === this.shop.id;
    this.showRefresh(offer);
    this.showGoods();
  }

  private showGoods(): void {
    const { shop, camps } = this;
    // Read from the map again, because the camp filter calls this method without going through
    // showOffers.
    const offer = this.offers.get(shop.id);
    const goods = offer ? goodsOf(offer) : [];
    const isSingle = shop.id === supplies;
    this.pages.shelf = isSingle ? "single" : "rows";
    // One shop puts its goods straight into shopList; the others group them in rows for
    // guildShopList. The camp counts only in the recruit shop, and an unset camp lets all goods
    // through. Filtering comes before grouping, so that no row is left with holes.
    if (isSingle) this.shopList.data = goods;
    else if (shop.id !== ShopType.RECRUIT_SHOP || !camps.camp) this.guildShopList.data = inRows(goods);
    else this.guildShopList.data = inRows(goods.filter((item) => campOf(item) === camps.camp));
  }

  private showMoney(): void {
    // The currencies come from the refresh cost, followed by the second one if the shop has it. If
    // there are none, the resource bar is not touched.
    const ids = readDropText(this.shop.refreshCost).map(({ itemID }) => itemID);
    const second = secondMoney[this.shop.id];
    if (second) ids.push(second);
    if (ids.length) showResources(WindowType.ShopMainView, ids);
  }

  private choose({ params }: Event<Goods[]>): void {
    const [goods] = params;
    // Goods without an index count as index 0. The first of the goods decides the index and the
    // shop, but the window receives the whole array.
    MarketMgr.instance.selectIndex = ("index" in goods! && goods.index) || 0;
    openScreen(WindowType.ShopBuyTipView, { params }, goods!.shopType, 0);
  }

  // Refreshes

  private showRefresh(offer?: OPShopInfoRet): void {
    const { refreshTime, refreshTimes, refreshCost, id } = this.shop;
    // With refreshTimes 3 and a RefreshCount of 1, two free refreshes are left. Without an offer
    // the number is 0, and no refresh button is offered.
    const free = offer ? refreshTimes - offer.RefreshCount : 0;
    const price = offer?.RefreshPrice;
    this.pages.refresh = free > 0 ? "free" : price?.ItemCount ? "paid" : "none";
    this.freeUpdateBtn.title = `免费刷新 ${free}`;
    if (price) {
      this.updateBtn.title = lang(85);
      this.updateBtn.cost.text = String(MarketMgr.instance.numberFormat(price.ItemCount));
      this.updateBtn.icon = R.getMoneyIcon(price.ItemId) ?? "";
    }
    // Only a refreshTime with a comma counts as a shop that changes by itself. Its countdown is
    // shown once the free refreshes are used up; until then the note has that place. The recruit
    // shop shows its camps in either case.
    const changes = refreshTime.includes(",");
    this.pages.line = id === ShopType.RECRUIT_SHOP ? "camps" : changes && free <= 0 ? "time" : "note";
    const [money] = readDropText(refreshCost);
    const { name, text } = JsonTableMgr.getByKey(ConfigType.item, money?.itemID ?? 0) ?? {};
    this.noteTxt.text = text ? `${name}：${text}` : "";
    // The label is shared by all tabs, so a countdown left over from another shop has to be
    // stopped here.
    if (!changes) return TimerUtils.removeTime(this.timeTxt);
    const wait = secondsUntil(refreshTime, MyData.serverTime);
    countDown(this.timeTxt, { seconds: wait, onEnd: () => this.ask() });
  }

  private refresh(): void {
    const offer = this.offers.get(this.shop.id);
    if (!offer) return;
    // A free refresh has no price to check: with refreshTimes 3, counts 0 to 2 skip the check and
    // count 3 needs the money. Without stored offers the count is unknown, and nothing is sent.
    const price = offer.RefreshCount < this.shop.refreshTimes ? null : offer.RefreshPrice;
    if (price && !MoneyService.instance.isEnough(price.ItemId, price.ItemCount))
      return TipsViewSystem.show("资源不足");
    net.GetShopData(refresh, this.shop.id, this.take, this, () => this.ask());
  }
}
register("ShopMainView", ShopMainView);

/**
 * The camp is the hundreds part of the order: 203 gives 2. Goods without a table row give NaN,
 * which equals no camp, so they disappear while a camp is chosen.
 */
const campOf = ({ ShopItems }: ShopGoods) =>
  Math.floor(Number(JsonTableMgr.getByKey(ConfigType.Exchange, ShopItems.Id)?.order) / 100);
