/*
 * Runs the career recruitment page: a strip of tabs that the player scrolls, and a strip of panels
 * that follows it. follow() carries the position over during scrolling; settle() turns it into an
 * index at the end and hands it to RecruitmentService, where the tabs look up which of them is
 * chosen. Random heroes are put on the present panel by a timer. onShow adds the listeners for
 * prices and draw replies, and onHide removes them together with the timers.
 */
import type { CareerreCruitmentView as layout } from "#assets/ui/RecruitmentView/career.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { HPDrawRet } from "#schema/DrawOpr_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { pageOf } from "#shell/windows/fromLayout.ts";
import { RecruitmentService } from "../RecruitmentService.ts";
import { showDrawn } from "../result/showDrawn.ts";
import { sendCareerDraw } from "./beginCareerDraw.ts";
import { CareereCruitmentContentRender, type CareerPanel } from "./CareereCruitmentContentRender.ts";
import { CareereCruitmentTabRender } from "./CareereCruitmentTabRender.ts";
import { careers, high } from "./kinds.ts";

const rules = 2;
const riftModule = 74;
const riftPage = 2;
const rift = "ui_shikongliefeng";

/**
 * The normal, the high and the friendship recruitment. The tabs and the panels scroll together, in an endless loop.
 */
export class CareerreCruitmentView extends pageOf<typeof layout, "mcGraph">(
  "RecruitmentView/CareerreCruitmentView",
) {
  mcGraph = onChild(DBGraphRender);
  /** The index of the present kind. */
  pageIndex = -1;
  /**
   * Copies, since showNextHero writes `db` into them and `careers` is shared.
   */
  private readonly panels: CareerPanel[] = careers.map((career) => ({ ...career, db: "" }));

  protected override createChildren(): void {
    const { listTab, listContent, mcGraph } = this;
    listTab.itemRenderer = CareereCruitmentTabRender;
    listContent.itemRenderer = CareereCruitmentContentRender;
    listTab.scrollPane!.deceleration = 0.7;
    // The panels move by follow() alone; a drag on them would part the two strips.
    listContent.scrollPane!.touchable = false;
    listTab.on("scroll", this.follow, this);
    listTab.on("scrollEnd", this.settle, this);
    listTab.on("itemTap", this.onTab, this);
    this.btnTips.on("touchTap", () => openScreen(WindowType.HelpTipsView, rules), this);
    mcGraph.ui.takesEmptyTouches = true;
    mcGraph.ui.on("touchTap", this.onRift, this);
    Object.assign(mcGraph, { x: 55, y: 50 });
    mcGraph.load(rift);
    mcGraph.setAction(rift);
    mcGraph.setScale(0.2);
  }

  override onShow(): void {
    const { DATA_NOTIFY_S, DRAW_C } = code;
    const { updateItems, updateItem, rechargeDataResult, RANDOM_CARD_HALF_PRICE } = GameEvent;
    const { REFRESH_DRAW, REFRESH_, REFRESH_DRAWINFO } = GameEvent;
    const events = [REFRESH_DRAW, REFRESH_, REFRESH_DRAWINFO, DATA_NOTIFY_S, updateItems, updateItem];
    for (const event of [...events, rechargeDataResult, RANDOM_CARD_HALF_PRICE])
      EventMgr.addEventListener(event, this.reprice, this);
    EventMgr.addEventListener(DRAW_C, this.onDrawn, this);
    EventMgr.addEventListener(GameEvent.CAREER_TEN_DRAWS, this.onTenDraws, this);
    this.showRift(OpenService.instance.checkOpen(riftModule));
    this.listTab.data = careers;
    this.listContent.data = this.panels;
    // Missing data chooses the high kind. So does a negative value or one that is no number, since
    // the comparison below fails.
    const wanted = Number(this.data ?? high);
    this.selectTab(wanted >= 0 ? wanted : high, false);
    // The jump is not animated; settle() is called here to place the panels without waiting for a
    // scroll event.
    this.settle();
    this.reprice();
  }

  override onHide(): void {
    TimerManager.ins().removeAll(this);
    EventMgr.removeEvents(this);
    // onDrawn no longer hears a reply after this, so the mark of a running draw has to be cleared
    // here.
    RecruitmentService.instance.careerWorking = false;
  }

  /** Updates the prices, and whether a draw is free. */
  private reprice(): void {
    RecruitmentService.getCareerRecruitFreeRed();
    this.listTab.invalidateData();
    this.listContent.invalidateData();
  }

  // The two strips

  /** Puts the chosen tab in the middle, so the one before it is the first that is visible. */
  private selectTab(index: number, animated: boolean): void {
    // With three kinds, index 0 gives (0 + 3 - 1) % 3 = 2, and index 1 gives 0.
    const before = (index + careers.length - 1) % careers.length;
    this.listTab.scrollToItem(before, animated, true);
  }

  private onTab({ data }: EngineEvent<ItemTap>): void {
    this.selectTab(data.index, true);
  }

  private follow(): void {
    const { listTab, listContent } = this;
    const turned = listTab.scrollPane!.posX / listTab.contentSize().width;
    const { viewWidth } = listContent.scrollPane!;
    // Adds one panel because the first visible tab is the one before the chosen. With the tabs at
    // 0 and panels 600 wide, posX becomes 600, which settle() reads as index 1.
    listContent.scrollPane!.posX = turned * listContent.contentSize().width + viewWidth;
  }

  private settle(): void {
    this.follow();
    const { posX, viewWidth } = this.listContent.scrollPane!;
    // Rounds to the nearest panel and wraps around: at 1800 with panels 600 wide, 3 % 3 is index
    // 0.
    const index = Math.round(posX / viewWidth) % careers.length;
    if (index === this.pageIndex) return;
    this.pageIndex = index;
    // Must come before the tabs are redrawn, as they compare their own index with it.
    RecruitmentService.instance.careerSelectedIndex = index;
    showResources(WindowType.RecruitmentMainView, careers[index]!.resources);
    this.listTab.invalidateData();
    this.showNextHero();
  }

  private showNextHero(): void {
    const heroes: readonly number[] = CommonConfig.getData(Enumcommon.ID_80004) ?? [];
    // An empty list gives undefined. When no skeleton is found, the panel keeps its hero until the
    // next run.
    const hero = heroes[Math.floor(Math.random() * heroes.length)];
    const skeleton = JsonTableMgr.getByKey(ConfigType.hero, hero ?? 0)?.dragonBones;
    if (skeleton) {
      this.panels[this.pageIndex]!.db = skeleton;
      this.listContent.invalidateData();
    }
    // A missing value, or 0, becomes one second, so that the runs do not follow each other without
    // a pause. The timer fires once, and each run sets up the next.
    const seconds = Number(CommonConfig.getData(Enumcommon.ID_80005)) || 1;
    TimerManager.ins().doTimer(seconds * 1000, 1, this.showNextHero, this);
  }

  // Draws

  private onDrawn(event: ServerMessageEvent<HPDrawRet>): void {
    showDrawn(event);
    // The reply ends the draw. Prices are read again, because a free draw or money may be used up.
    RecruitmentService.instance.careerWorking = false;
    this.reprice();
  }

  /** Called when the player has accepted a draw at half price. */
  private onTenDraws(): void {
    // The kind is the one stored in RecruitmentService, not taken from the event. Without room for
    // ten heroes nothing is sent.
    if (hasHeroRoom(10)) sendCareerDraw(RecruitmentService.instance.careerType);
  }

  private showRift(isOpen: boolean): void {
    // Drawn from the state at onShow; onRift asks again at the tap, so this look does not decide
    // whether the screen opens.
    this.riftLock.visible = !isOpen;
    this.mcGraph.ui.alpha = this.riftTxt.alpha = isOpen ? 1 : 0.55;
  }

  private onRift(): void {
    if (OpenService.instance.checkOpen(riftModule, true))
      openScreen(WindowType.RecruitmentMainView, riftPage);
  }
}
register("CareerreCruitmentView", CareerreCruitmentView);
