/*
 * Shows the gifts of the season pass on one page and the token shop on another. `showPass` draws
 * what belongs to the pass as a whole, while `showPage` draws only the selected page, so events
 * for the hidden page change nothing. Claims and purchases go out through WarBreakService or other
 * windows, and the screen is redrawn when events report new data. `oldLv` in the service is set on
 * opening and decides after a purchase whether the level-up window appears.
 */
import type { WarBreakMainView as layout } from "#assets/ui/WarBreakView/WarBreakMainView.ts";
import { hasPassGift, waitsAt } from "#activities/offers/seasonPass.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { OPShopInfoRet } from "#schema/Shop_proto.ts";
import type { HPGetPassInfo } from "#schema/WarBreakLv2_proto.ts";
import { lang } from "#shell/start/lang.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { CommonShopItem, goodsOf, inRows } from "../goods/DailyShopItem.ts";
import { ShopKeeper } from "../ShopKeeper.ts";
import { lastLevel, levels, passOf } from "./levels.ts";
import { Promotion } from "./Promotion.ts";
import { WarBreakRewardItemRender, WarBreakRewardProItemRender } from "./rewardCells.ts";
import { Track, WarBreakService } from "./WarBreakService.ts";
import { Lock } from "./WarBreakUnlockView.ts";

/**
 * The values serve as page indexes, as the window argument and, plus one, as the end of the red
 * dot names. `track` therefore belongs to V_WAR_BREAK_1, which WarBreakService updates.
 */
enum Tab {
  track,
  shop,
}

const [look, shop] = [1, 50];
const help = 34;
/** In this many days before the end, the player is reminded of rewards that were not taken. */
const lastDays = 3;

/**
 * The season pass. Tasks raise its level, and each level has gifts on three tracks. There is also a shop for its
 * tokens.
 */
export class WarBreakMainView extends pageWindowOf<typeof layout, "counter" | "promotion">(
  "WarBreakView/WarBreakMainView",
  "FULL",
  { packages: ["Shop"] },
) {
  counter = onChild(ShopKeeper);
  promotion = onChild(Promotion);
  private wanted = Tab.track;

  override setWinData(page?: number | string): void {
    this.wanted = Number(page ?? Tab.track);
    // Before the window is on stage the choice is only stored, and `onShow` applies it later.
    if (this.stage) this.enter();
  }

  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = WarBreakRewardItemRender;
    this.progressList.itemRenderer = WarBreakRewardProItemRender;
    this.goodsList.itemRenderer = CommonShopItem;
    // Both lists scroll together.
    this.rewardList.on(
      "scroll",
      () => (this.progressList.scrollPane!.posY = this.rewardList.scrollPane!.posY),
      this,
    );
  }

  override onLoad(): void {
    for (const tab of [Tab.track, Tab.shop]) this.setTabData(tab, { redot: `V_WAR_BREAK_${tab + 1}` });
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.HelpTipsView, help));
    this.addClickListener(this.buyBtn, this.buyLevels);
    this.addClickListener(this.getAllBtn, () => WarBreakService.instance.receiveReward(1, 0, Track.all));
    this.addClickListener(this.goldBtn, () => openScreen(WindowType.WarBreakUnlockView, Lock.gold));
    this.addClickListener(this.rmbBtn, () => openScreen(WindowType.WarBreakUnlockView, Lock.money));
    this.addClickListener(this.nothing.btnGoto, this.askForGoods);
    this.on(GameEvent.WAR_BREAK_COMMON_INFO, this.showPass);
    this.on(GameEvent.UPDATEWARBREAKREFRESH, this.redraw);
    this.on(GameEvent.WAR_BREAK_RECEIVE_REWARD, () => this.pageIndex === Tab.track && this.showTrack());
    this.on(GameEvent.WAR_BREAK_BUY_EXP, this.onLevels);
    this.on("shopmainviewUpdate", () => this.pageIndex === Tab.shop && this.askForGoods());
  }

  override onShow(): void {
    WarBreakService.instance.oldLv = passOf()?.lv ?? 0;
    this.showPass();
    this.enter();
  }

  private enter(): void {
    // If the wanted tab is already open there is no switch, so its page is drawn directly.
    if (this.wanted === this.pageIndex) this.onPageSelected();
    else this.selectTab(this.wanted);
  }

  override onPageSelected(): void {
    const isShop = this.pageIndex === Tab.shop;
    const { DIADOM, zhangling } = MoneyType;
    showResources(WindowType.WarBreakMainView, isShop ? [zhangling, DIADOM] : [DIADOM]);
    this.showPage();
  }

  private redraw(): void {
    this.showPass();
    this.showPage();
  }

  private showPage(): void {
    if (this.pageIndex === Tab.shop) this.askForGoods();
    else this.showTrack();
  }

  // The pass

  private showPass(): void {
    const pass = passOf();
    if (!pass) return;
    const { lv, nextRefreshTime: days, isBuyGold, isBuyRmb } = pass;
    // After the start of a new season, the level is lower than the last one that the player saw.
    const service = WarBreakService.instance;
    // If the player last saw level 30 and the new season starts at 1, this becomes 1, so that
    // buying level 2 counts as a rise.
    service.oldLv = Math.min(service.oldLv, lv);
    this.levelTxt.text = String(lv);
    this.resetTxt.text = lang(14_007, days);
    // With 30 days left the page is "later" and `v` below is 27, the days until the last phase.
    // From 3 days down the page is "last" and `descT` is hidden.
    this.pages.Buy = days <= lastDays ? "last" : "later";
    this.descT.setVar("v", days - lastDays);
    this.rmbBtn.visible = !isBuyRmb && system() !== "iOS";
    this.rmbOpen.visible = !!isBuyRmb;
    this.rmbBtn.title = lang(29_210);
    this.goldBtn.visible = !isBuyGold;
    this.goldOpen.visible = !!isBuyGold;
    this.goldBtn.title = lang(14_008);
  }

  private showTrack(): void {
    const pass = passOf();
    if (!pass) return;
    this.promotion.play();
    this.hintTxt.text = lang(14_002);
    // Level 0 is left out, so index 0 is level 1 in both lists. `placeToSee` counts the same way,
    // and the data has to be set before the list can scroll to its result.
    this.rewardList.data = this.progressList.data = levels().slice(1);
    this.getAllBtn.enabled = hasPassGift();
    WarBreakService.instance.updateWarBreakRed();
    this.rewardList.scrollToItem(placeToSee(pass), true, true);
    this.showExperience(pass);
  }

  private showExperience({ lv, exp }: HPGetPassInfo): void {
    // At the last level the bar is drawn as 100 of 100 and `exp` is ignored. Below it, null takes
    // the fixed title away again, for example after a new season has lowered the level.
    const isFull = lv >= lastLevel();
    const max = isFull ? 100 : levels()[lv]!.warBreakExp;
    const titleOf = isFull ? () => "已满级" : null;
    Object.assign(this.expBar, { max, value: isFull ? max : exp, titleOf });
  }

  private buyLevels(): void {
    const pass = passOf();
    if (!pass) return;
    // The dialog starts with the level after the present one, which does not exist at the last
    // level.
    if (pass.lv >= lastLevel()) TipsViewSystem.show("您的英雄战令已达最大等级");
    else openScreen(WindowType.WarBreakBuyLevelView);
  }

  private onLevels(): void {
    if (passOf()!.lv > WarBreakService.instance.oldLv) openScreen(WindowType.WarBreakLevelUpView);
  }

  // The shop

  private askForGoods(): void {
    // The last callback shows `nothing` only for an empty list, so goods from an earlier answer
    // stay visible.
    net.GetShopData(
      look,
      shop,
      this.takeGoods,
      this,
      () => (this.nothing.visible = !this.goodsList.numItems),
    );
  }

  private takeGoods({ params }: { params: OPShopInfoRet }): void {
    this.nothing.visible = false;
    this.goodsList.data = inRows(goodsOf(params));
  }
}
register("WarBreakMainView", WarBreakMainView);

/** The index of the first level with a gift that can be taken, or of the next level to reach. */
function placeToSee({ info }: HPGetPassInfo): number {
  // `info` is read as one entry per reached level in order, so entry 0 is level 1. With 5 entries
  // and no waiting gift the place is 5, which is level 6.
  const waiting = info.findIndex(waitsAt);
  const place = waiting < 0 ? info.length : waiting;
  const last = lastLevel() - 1;
  // With 30 levels the last index is 29. Place 28 moves on to 29, and place 30, the result when a
  // full pass has no gift left, is brought back to it.
  return place + 1 >= last ? last : place;
}
