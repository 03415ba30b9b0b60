/*
 * Runs the page where the player draws heroes of a chosen camp or exchanges heroes. Each showing
 * starts locked: a timer moves a light through the camps, and only after it can a camp be chosen
 * and a draw begin. The choice goes to the shared recruitment service, from which the request for
 * a draw takes it. Answers and changes of items come back as events, which are listened to only
 * between `onShow` and `onHide`. The exchange is left to a helper that works on the same layout.
 */
import type { BrakvaneRecruitView as layout } from "#assets/ui/CardSubstitutionView/page.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { Button } from "#kit/Button.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { HPDrawRet } from "#schema/DrawOpr_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { amountOf } from "#services/money/accounts.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { pageOf } from "#shell/windows/fromLayout.ts";
import { isDrawing, RecruitmentService } from "../RecruitmentService.ts";
import { showDrawn } from "../result/showDrawn.ts";
import { HeroExchange } from "./HeroExchange.ts";

const rules = 3;
const campsModule = 131;
/** The row of `drawBase` with the price of a draw. */
const priceRow = 5;
/** The privilege for contracts at a discount. */
const discountRight = 1;
/** The last two camps share one draw. It is shown with the symbol of the last one. */
const future = 6;
const [white, red] = [0xffffff, 0xff5a4e];
/** In milliseconds: when the light starts to run through the camps, and how long it stays on each. */
const [firstLight, nextLight] = [350, 150];

const { BRAKVANE_1, BRAKVANE_10 } = SUMMON_TYPE;

/** The page for drawing heroes of a chosen camp, and for exchanging the player's heroes. */
export class BrakvaneRecruitView extends pageOf<typeof layout, "girlGraph" | "floor">(
  "CardSubstitutionView/BrakvaneRecruitView",
) {
  floor = onChild(DBGraphRender);
  girlGraph = onChild(DBGraphRender);
  /** 0 for drawing, 1 for exchanging. */
  private pageIndex = 0;
  /** Whether the light has run through all camps. Only then can one be chosen. */
  private isNoLimit = false;
  /**
   * The next camp for the light. It is not reset, so once the light has passed all five, a later
   * showing unlocks after the first delay without a new run.
   */
  private step = 0;
  private chosen?: Button;
  private exchange!: HeroExchange;

  private get service(): RecruitmentService {
    return RecruitmentService.instance;
  }
  private get camps() {
    // The order in which the light runs. It differs from the camp numbers: the third button here
    // is camp 5.
    return [this.xiandaiBtn, this.zhengfuBtn, this.weilaiBtn, this.diguoBtn, this.shangguBtn];
  }

  protected override createChildren(): void {
    this.exchange = new HeroExchange(this.ui as never);
    const icon = R.getItemIconURLById(MoneyType.wangpaiheyue)!;
    for (const [button, count] of [
      [this.recruitBtn, 1],
      [this.recruit10Btn, 10],
    ] as const) {
      Object.assign(button, { icon, title: String(count) });
      button.on("touchTap", () => this.begin(count), this);
    }
    for (const button of this.camps) {
      // `weilaiBtn` draws from camp 5 but shows symbol 6. For the other buttons the symbol and the
      // camp have the same number.
      button.icon = R.getCardRaceBigIconURL(button === this.weilaiBtn ? future : campOf(button.name));
      button.on("touchTap", () => this.showTip(button), this);
    }
    this.vipBtn.visible = system() !== "iOS";
    this.scoreIcon.url = R.getItemIconURLById(MoneyType.wangpaishenwang) ?? "";
    this.helpBtn.on("touchTap", () => openScreen(WindowType.HelpTipsView, rules), this);
    this.changePageBtn.on("touchTap", this.changePage, this);
    this.shopBtn.on("touchTap", this.openShop, this);
    this.vipBtn.on("touchTap", this.openRight, this);
    // The box means the opposite of `isMovie`: when it is selected, the movie is off. `onShow`
    // inverts the value in the same way.
    this.btnismovie.on("changed", () => (MyData.isMovie = !this.btnismovie.selected), this);
    this.floor.load("ui_1_zm_dizuo_003");
    this.floor.setAction("wait");
    this.girlGraph.load("ui_zarvozmjs");
    this.girlGraph.setScale(1.5);
    this.girlGraph.setAction("wait");
  }

  override onShow(): void {
    EventMgr.addEventListener(code.DRAW_C, this.recruit, this);
    EventMgr.addEventListener(GameEvent.updateItem, this.updateRecruitView, this);
    for (const event of [GameEvent.BRAKVANERECRUIT_CHANGE_PAGE, GameEvent.REFRESH_DRAW])
      EventMgr.addEventListener(event, this.onPageSelected, this);
    serviceNamed("ActivityService").checkBrakvaneRecruitGift();
    // Each showing starts with the draws, even if the exchange was open when the page was hidden.
    this.pageIndex = 0;
    this.btnismovie.selected = !MyData.isMovie;
    // Must come before the timer, whose last step unlocks the buttons again.
    this.setReady(false);
    TimerManager.ins().doTimer(firstLight, 1, this.campBtnTween, this);
    showResources(WindowType.RecruitmentMainView, [MoneyType.wangpaiheyue, MoneyType.wangpaijiaohuanka]);
    this.onPageSelected();
  }

  override onHide(): void {
    EventMgr.removeEvents(this);
    // Also stops a light that is still running. As `step` is kept, the next showing goes on from
    // the camp where it stopped.
    TimerManager.ins().removeAll(this);
  }

  // The camps

  private setReady(isReady: boolean): void {
    this.isNoLimit = isReady;
    // The draw buttons are locked together with the camps, since a draw needs a chosen camp.
    for (const button of [this.recruitBtn, this.recruit10Btn, ...this.camps]) button.touchable = isReady;
  }

  /** When the page is first shown, a light runs through the camps. */
  private campBtnTween(): void {
    const next = this.camps[this.step];
    this.select(next);
    // The camps light up after 350, 500, 650, 800 and 950 milliseconds. At 1100 there is no next
    // camp, so the selection has just been cleared and the buttons are unlocked.
    if (!next) return this.setReady(true);
    this.step++;
    TimerManager.ins().doTimer(nextLight, 1, this.campBtnTween, this);
  }

  private select(chosen?: Button): void {
    for (const button of this.camps) button.selected = button === chosen;
    // While the light runs, a button only looks selected. `chosen` stays undefined, so the first
    // real tap on any camp counts as a choice and not as a second tap.
    this.chosen = this.isNoLimit ? chosen : undefined;
  }

  /** The first tap chooses a camp. A second tap shows its chances. */
  private showTip(button: Button): void {
    const camp = campOf(button.name);
    // Compared before `select` below replaces `chosen`. After it, every tap would look like a
    // second one.
    if (button === this.chosen) openScreen("ProbabilityView", camp);
    this.service.brakvaneCamp = camp;
    this.select(button);
  }

  // Draws

  private begin(count: 1 | 10): void {
    // The checks go from cheap to final: a camp, no draw under way, room for the heroes, and then
    // the price. The first one that fails ends the attempt before a request is sent.
    if (!this.isNoLimit || !this.chosen) return TipsViewSystem.show(lang(20610));
    if (isDrawing()) return TipsViewSystem.show(lang(3003));
    if (!hasHeroRoom(count)) return;
    const kind = count === 1 ? BRAKVANE_1 : BRAKVANE_10;
    this.service.careerType = kind;
    // The second argument picks the price within the row: 0 for one draw, 1 for ten.
    if (!MoneyService.instance.CanDraw(priceRow, count === 1 ? 0 : 1)) return TipsViewSystem.show("资源不足");
    // `brakvaneCamp` is set here, because `showTip` stores it before it sets `chosen`.
    net.GetSpecialCard(kind, this.service.brakvaneCamp!, "0", 0);
  }

  /** Called for draws and for offers of an exchange. */
  private recruit(event: ServerMessageEvent<HPDrawRet>): void {
    showDrawn(event);
    // Refreshes whichever of the two pages is open, as the answer may belong to a draw or to an
    // exchange.
    this.onPageSelected();
  }

  private updateRecruitView(): void {
    const reputation = Number(amountOf(MoneyType.wangpaishenwang));
    const [enough, most] = [Enumcommon.ID_13101, Enumcommon.ID_13102].map((id) => CommonConfig.getData(id));
    Object.assign(this.scoreProgress, { max: most, value: reputation });
    const sign = this.shopBtn.getTransition("t0")!;
    // The sign on the shop button repeats without end once the reputation suffices, until the shop
    // has been opened from here. The flag is in the service, so it outlasts this page.
    if (!this.service.isFirstOpenShop && reputation >= enough) sign.play({ times: -1 });
    else sign.stop();
    const contracts = Number(amountOf(MoneyType.wangpaiheyue));
    // With 3 contracts the single draw is white and the ten draws are red. The color is only a
    // hint; `begin` checks the price itself.
    this.recruitBtn.titleColor = contracts >= 1 ? white : red;
    this.recruit10Btn.titleColor = contracts >= 10 ? white : red;
  }

  // Pages and links

  private changePage(): void {
    // Switches between 0 and 1.
    this.pageIndex = 1 - this.pageIndex;
    this.onPageSelected();
  }

  onPageSelected(): void {
    // Also called by events. If the camps are not open yet, nothing on the page changes.
    if (!OpenService.instance.checkOpen(campsModule, true)) return;
    this.ui.getController("page").selectedIndex = this.pageIndex;
    // The button names the page it leads to, not the present one.
    this.changePageBtn.title = this.pageIndex ? "阵营招募" : "英雄交换";
    if (this.pageIndex) this.exchange.show();
    else this.updateRecruitView();
  }

  private openShop(): void {
    // Only noted here. The sign stops with the next `updateRecruitView`.
    this.service.isFirstOpenShop = true;
    openScreen(WindowType.ShopMainView, ShopType.RECRUIT_SHOP);
  }

  private openRight(): void {
    openScreen(Vip.getRechargeRight(discountRight) ? "BrakvaneShop" : "SpeedBuyBrakvaneView");
  }
}
register("BrakvaneRecruitView", BrakvaneRecruitView);

/**
 * The keys must equal the names of the buttons in the layout, since `campOf` looks them up by
 * name. The table may stand below the class because it is read only when a page is created or
 * tapped, after the module has loaded.
 */
const camps: Readonly<Record<string, number>> = {
  xiandaiBtn: 1,
  zhengfuBtn: 2,
  diguoBtn: 3,
  shangguBtn: 4,
  weilaiBtn: 5,
};
const campOf = (button: string) => camps[button]!;
