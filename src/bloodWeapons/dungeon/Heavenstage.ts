/*
 * Shows five pages in one window and redraws the one that is open. Taps and events are wired in
 * onLoad and mostly go to three page objects, which work directly on the window's children; the
 * suits and the shop are handled by the window itself. A full redraw goes through updateView,
 * which checks the dungeon's record and status, sets the currency bar and then fills the page for
 * pageIndex. Smaller changes, such as a fight or a box reward, go straight to the dungeon page.
 */
import type { Heavenstage as layout } from "#assets/ui/HeavenZone/Heavenstage.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { ResourceBarLayer } from "#home/bars/ResourceBarLayer.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { Podium } from "#home/worship/Podium.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { BloodDungeonStatus } from "#schema/BloodDungeon_proto.ts";
import type { HPDrawRet } from "#schema/DrawOpr_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { OPShopInfoRet } from "#schema/Shop_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { CommonShopItem, goodsOf, inRows } from "#shop/goods/DailyShopItem.ts";
import { ShopKeeper } from "#shop/ShopKeeper.ts";
import { BaoXiangListRender } from "./boxCells.ts";
import { DungeonPage } from "./DungeonPage.ts";
import { HeavenService } from "./HeavenService.ts";
import { QIYuanAddRateItemRender } from "./QIYuanAddRateItemRender.ts";
import { bloodRankItem, RankingPage } from "./RankingPage.ts";
import { HeavenSuitItemRender, HeavenSuitNameItemRender } from "./suitCells.ts";
import { SummonPage, type WishChange } from "./SummonPage.ts";
import { ZoneComView } from "./ZoneComView.ts";

/**
 * The values are compared with pageIndex, so their order must match the order of the window's
 * pages.
 */
enum Tab {
  dungeon,
  summon,
  suits,
  ranking,
  shop,
}

const bloodShop = 52;
const help = 43;

type Wrapped =
  | "frame"
  | "counter"
  | "zoneCom"
  | "equipCom1"
  | "equipCom2"
  | "equipCom3"
  | "equipCom4"
  | "myRank"
  | "podium";
/** The window of the blood dungeon, with pages for everything about blood weapons. */
export class Heavenstage extends pageWindowOf<typeof layout, Wrapped>("HeavenZone/Heavenstage", "FULL", {
  packages: ["Shop"],
}) {
  counter = onChild(ShopKeeper);
  zoneCom = onChild(ZoneComView);
  equipCom1 = onChild(QIYuanAddRateItemRender);
  equipCom2 = onChild(QIYuanAddRateItemRender);
  equipCom3 = onChild(QIYuanAddRateItemRender);
  equipCom4 = onChild(QIYuanAddRateItemRender);
  myRank = onChild(bloodRankItem);
  podium = onChild(Podium);

  /**
   * The last answer of the shop request, null until the first one arrives.
   */
  ShopData: OPShopInfoRet | null = null;
  /**
   * Row in suitNameList, counted from 0. It is kept here so that a redraw of the page selects the
   * same suit again.
   */
  private suitSelectIndex = 0;
  private readonly dungeonPage = new DungeonPage(this);
  private readonly summonPage = new SummonPage(this);
  private readonly rankingPage = new RankingPage(this);

  // Display

  override onInit(): void {
    super.onInit();
    this.bxList.itemRenderer = this.bxList2.itemRenderer = BaoXiangListRender;
    this.scRewardList.itemRenderer = ShowItemRender;
    this.suitList.itemRenderer = HeavenSuitItemRender;
    this.suitNameList.itemRenderer = HeavenSuitNameItemRender;
    // The player's own row, myRank, uses the same class, so a change to it shows in both places.
    this.rankList.itemRenderer = bloodRankItem;
    this.guildShopList.itemRenderer = CommonShopItem;
  }

  override onLoad(): void {
    const { dungeonPage, summonPage } = this;
    this.addClickListener(this.fightBtn, () => dungeonPage.fight());
    this.addClickListener(this.backBtn, () => dungeonPage.back());
    this.addClickListener(this.findChapterBtn, () => dungeonPage.find());
    this.addClickListener(this.gailvBtn, () => FairyGUI.open(WindowType.ShowBloodEquipRateView));
    // The button itself is passed on because the summon page tells one draw from ten by comparing
    // it with qyBtn1.
    for (const button of [this.qyBtn1, this.qyBtn2])
      this.addClickListener(button, () => summonPage.onDrawBloodEquip(button));
    // The index counts from 0 here and the summon page stores it plus one: a tap on equipCom3
    // sends 2 and is remembered as place 3.
    for (const [index, slot] of [this.equipCom1, this.equipCom2, this.equipCom3, this.equipCom4].entries())
      this.addClickListener(slot.ui, () => summonPage.onClickQYAddRate(index));
    this.addClickListener(this.btnHelp, () => FairyGUI.open([WindowType.HelpTipsView, help]));
    this.onDisplayEvent(this.suitNameList, "itemTap", this.onClickSuitNameItem);

    // Summons and changed wishes are both answered by this message. Only an answer with items
    // returns true, and then the costs and boxes are drawn again.
    this.on(code.DRAW_C, ({ params }: Event<HPDrawRet>) => {
      if (summonPage.onGetDrawReward(params)) this.updateView();
    });
    // The event says which weapon and whether to choose or remove it, but not the place. The
    // summon page applies it to the place tapped last.
    this.on("SelectAddRateBloodEquip", ({ params }: Event<WishChange>) =>
      summonPage.onSelectAddRateBloodEquip(params),
    );
    this.on(code.DRAW_INFO_SYNC_S, this.updateView);
    this.on(GameEvent.BloodSelectMap, ({ params }: Event<number>) => dungeonPage.selectStageItem(params));
    this.on(GameEvent.BloodFightUpdate, () => dungeonPage.updateFight());
    this.on(code.BLOOD_DUNGEON_CHALLENGE_C, () => dungeonPage.updateTimes());
    this.on(GameEvent.BloodDungeonDATA, this.updateView);
    this.on(GameEvent.BloodFindChapter, ({ params }: Event<number>) => dungeonPage.findChapter(params));
    this.on("shopmainviewUpdate", this.updateView);
    this.on(GameEvent.BloodBXRewardUpdate, () => dungeonPage.updateBaoXiang());
    // Sent after the listeners are in place, so that none of the events above can be missed when
    // the answer comes.
    HeavenService.ins.sendGetBloodDungeonData();
  }

  override onShow(): void {
    this.updateView();
  }

  override onHide(): void {
    // The bar belongs to a layer outside this window, so it has to be told to drop this window's
    // currencies.
    this.showMoney();
    // The pulse of the selected stage repeats without end and would otherwise go on while the
    // window is hidden.
    this.zoneCom.rest();
  }

  override onPageSelected(): void {
    this.updateView();
  }

  /** Updates the page. If the player's record arrives later, an event updates it again. */
  updateView(): void {
    if (!MyData.BloodDungeonData) return;
    // Several events lead here too, so a status that changes while the window is open also closes
    // it.
    if (MyData.BloodDungeonData.status !== BloodDungeonStatus.OPEN) {
      TipsViewSystem.show("血脉副本还未开启!");
      this.close();
      return;
    }
    // These are the two pages that pass currencies to showMoney below. A new page with currencies
    // must be added in both places.
    const hasMoney = this.pageIndex === Tab.summon || this.pageIndex === Tab.shop;
    this.frame.ui.getController("cShowTitle")!.selectedIndex = hasMoney ? 0 : 1;
    switch (this.pageIndex) {
      case Tab.dungeon:
        this.showMoney();
        return this.dungeonPage.updateCopyData();
      case Tab.summon:
        this.showMoney(...SummonPage.resources);
        return this.summonPage.updateQIYuanData();
      case Tab.suits:
        this.showMoney();
        return this.updateSuitData();
      case Tab.ranking:
        this.showMoney();
        return this.rankingPage.updateRankList();
      case Tab.shop:
        this.showMoney(MoneyType.bloodItem);
        return this.updateBloodShop();
    }
  }

  /**
   * Without ids the bar is hidden, so each page in updateView calls this, even those that have no
   * currency. Otherwise the currencies of the former page would stay.
   */
  private showMoney(...ids: number[]): void {
    const bar = MyGame.inst.resourceBarLayer as ResourceBarLayer;
    if (ids.length) bar.showResources(WindowType.Heavenstage, ids);
    else bar.hideResources(WindowType.Heavenstage);
  }

  // Suits

  private updateSuitData(): void {
    this.suitNameList.data = HeavenService.ins.getAllSuitName();
    this.suitNameList.selectedIndex = this.suitSelectIndex;
    // The service counts suits from 1 and the list from 0: row 0 asks for suit 1.
    this.suitList.data = HeavenService.ins.getSuitByIndex(this.suitSelectIndex + 1);
  }

  /**
   * Replaces only the suit's items. The names stay as they are, since the tap has already moved
   * the selection.
   */
  private onClickSuitNameItem(): void {
    this.suitSelectIndex = this.suitNameList.selectedIndex;
    this.suitList.data = HeavenService.ins.getSuitByIndex(this.suitSelectIndex + 1);
  }

  // The shop

  private updateBloodShop(): void {
    // Each redraw of the shop page asks for the goods again, and the list keeps its old rows until
    // the answer is there.
    net.GetShopData(1, bloodShop, ({ params }) => {
      this.ShopData = params as OPShopInfoRet;
      // The answer may come after the window has left the stage. ShopData is stored even then, but
      // the list is left alone.
      if (this.stage) this.guildShopList.data = inRows(goodsOf(params));
    });
  }
}
register("Heavenstage", Heavenstage);
