/*
 * Shows eight portraits with the visits that are left, and plays the light that picks the
 * instructor met. A tap on the button sends a request through TeacherService; the answer comes
 * back as TEACHER_VISIT, enters a queue, moves the light by a tween, and ends in the reward
 * window. While a free visit is under way the page is locked and the portraits are not redrawn. If
 * the player leaves early, the reward is still shown, either from the visit kept in rollData or by
 * a listener that waits for the late answer.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { TeacherVisitPage as layout } from "#assets/ui/Teacher/TeacherVisitPage.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { frames } from "#engine/frames.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { ResourceBarLayer } from "#home/bars/ResourceBarLayer.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import type { Component } from "#kit/Component.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { GameView, type WindowLoader } from "#shell/windows/EasyUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { cardsOfVisit } from "./cardsOfVisit.ts";
import { TeacherService, type Visit } from "./TeacherService.ts";
import { TeacherUtils } from "./TeacherUtils.ts";
import { TeacherVisitItem } from "./TeacherVisitItem.ts";

/** How often the light runs through all portraits before it stops. */
const rounds = 2;
/**
 * The time is the same for every distance, so the light moves faster when it has further to go.
 */
const rollTime = 2000;
const { ArmyView: army } = WindowType;

const [titles, talks] = [
  [20_316, 20_317, 20_318],
  [20_421, 20_422, 20_423, 20_424],
];

const oneOf = <Item>(items: readonly Item[]) => items[Mathf.random(0, items.length - 1)]!;
const resourceBar = () => MyGame.inst.resourceBarLayer as ResourceBarLayer;

/**
 * The instructors around a table. On a visit, a light runs around the portraits and stops at the instructor that the
 * player meets.
 */
export class TeacherVisitPage extends fromLayout<typeof layout, GameView>(GameView) {
  /**
   * Index 0 holds instructor 1, index 7 holds instructor 8.
   */
  private visitItems: TeacherVisitItem[] = [];
  /**
   * True from the request of a free visit until its reward is dealt with or the visit fails.
   */
  private locked = false;
  private rolling = false;
  /**
   * Visits that arrived while the light was running. Paid visits do not lock the page, so several
   * can gather here.
   */
  private rollingQueue: { position: number; visit: Visit }[] = [];
  /** The visit whose reward has not been shown yet. */
  private rollData: Visit | null = null;
  /**
   * Where the light is, as a portrait index with a fraction. It stays between visits, so the next
   * run starts where the last one ended.
   */
  private position = 0;
  private countdown: unknown;
  /** The listener for an answer that arrives after the player has left the page. */
  private readonly doorkeeper = {};

  constructor(loader: WindowLoader) {
    super(loader, null, undefined, { fulllsize: false, overHit: true });
  }

  override onInit(): void {
    super.onInit();
    this.create("Teacher", "TeacherVisitPage");
    this.visitItems = Array.from({ length: 8 }, (_, index) => {
      const item = new TeacherVisitItem();
      item.skinName = this.ui.child(`visit${index}`) as Component;
      item.ui.on("touchTap", () => this.onVisitItemTap(index + 1), this);
      return item;
    });
    this.btnVisit.on("touchTap", this.on_btnVisit, this);
  }

  override onLoad(): void {
    // The page listens again from here on, so the late listener has to go, or one answer would be
    // handled twice.
    EventMgr.removeEvents(this.doorkeeper);
    this.on(GameEvent.TEACHER_VISIT, this.onTeacherVisited);
    this.on(GameEvent.TEACHER_UPDATE, this.update);
    this.on(GameEvent.updateItem, this.updateTeacherRed);
    this.rollingQueue = [];
    // The player may have left while the page was locked, and leaving does not unlock it.
    this.setEnabled(true);
    this.updateTime();
    this.updateTeachers();
    this.updateVisit();
  }

  override onShow(): void {
    PopupLabelService.instance.setEnabledPowerEvent(true);
    // The bar is requested under the key army, and onHide must give the same key to release it.
    resourceBar().showResources(army, [MoneyType.TEACHER_VISIT_TICKET]);
  }

  override onHide(): void {
    // Has to be read before stopRoll, which clears rollData. A visit whose light is still running
    // is shown in the next frame without the light; if only the request is out, the doorkeeper
    // waits for its answer.
    const unseen = this.rollData;
    if (unseen) frames.nextFrame(() => this.onRolllinged(unseen, true));
    else if (this.locked) EventMgr.once(GameEvent.TEACHER_VISIT, this.onLateVisit, this.doorkeeper);
    resourceBar().hideResources(army);
    PopupLabelService.instance.setEnabledPowerEvent(false);
    this.stopRoll();
    this.stopCountdown();
  }

  // What is shown

  private setEnabled(isEnabled: boolean): void {
    this.locked = !isEnabled;
    this.btnVisit.enabled = isEnabled;
    this.touchable = isEnabled;
  }

  private update(): void {
    this.updateVisit();
    this.updateTime();
    // lastId already names the new instructor while the light runs, so redrawing the portraits now
    // would give the result away.
    if (!this.locked) this.updateTeachers();
  }

  private updateTeacherRed(): void {
    if (!this.locked) this.updateTeachers();
    this.updateVisit();
  }

  private updateVisit(): void {
    const service = TeacherService.instance;
    const left = service.getVisitTimes();
    this.redVistit.visible = left > 0;
    this.btnVisit.title = `${left}/${service.getMaxVisitTimes()}`;
  }

  private updateTeachers(): void {
    const service = TeacherService.instance;
    for (const [index, item] of this.visitItems.entries()) {
      const id = index + 1;
      const photo = JsonTableMgr.getByKey(ConfigType.teacherVisit, id)?.photo ?? id;
      const name = nameOf(id);
      const teacher = service.getTeacherData(id);
      item.data = { id, name, photo, teacher, selected: service.data.lastId === id, red: service.hasRed(id) };
    }
  }

  private updateTime(): void {
    const service = TeacherService.instance;
    const isWaiting = service.getVisitTimes() < service.getMaxVisitTimes();
    this.pages.cTime = isWaiting ? "waiting" : "full";
    // Ends the old countdown first, so that repeated updates never leave two running.
    this.stopCountdown();
    if (!isWaiting) return;
    // The setting counts hours. With a time of 10000 and 2 hours the end is 17200; at server time
    // 16000 that leaves 1200 seconds. An end in the past gives 0.
    const end = service.data.time + 3600 * CommonConfig.getData(Enumcommon.ID_21104);
    const left = Math.max(0, end - MyData.serverTime);
    this.countdown = TimerManager.ins().setCountdown(left, this.showTime, this);
  }

  private showTime(seconds: number): void {
    this.lblRefreshTime.setVar("value", DateUtils.getFormatBySecond(seconds, 1));
  }

  private stopCountdown(): void {
    if (this.countdown) TimerManager.ins().clearCountdown(this.countdown as never);
    this.countdown = undefined;
  }

  // Taps

  private onVisitItemTap(teacherID: number): void {
    if (TeacherService.instance.getTeacherData(teacherID))
      return openScreen(WindowType.TeacherMainView, { teacherID });
    // A locked instructor is explained by the one before: the notice names that instructor and the
    // level of graduation. Without such a row the tap does nothing.
    const before = JsonTableMgr.getByKey(ConfigType.teacherTal, teacherID - 1);
    if (before) NoticeService.instance.notice(lang(20_431, before.teacherName, before.complete));
  }

  private on_btnVisit(): void {
    const ticket = MoneyType.TEACHER_VISIT_TICKET;
    const service = TeacherService.instance;
    // Free visits go first. Without one, a ticket is spent after the player confirms, and without
    // a ticket the shortage is handled instead.
    if (service.getVisitTimes() > 0) {
      this.setEnabled(false);
      service.visit();
    } else if (MoneyService.instance.isEnough(ticket, 1)) {
      const pay = () => {
        this.setEnabled(true);
        service.richvisit();
      };
      openScreen(WindowType.ConfirmView, { content: lang(20_430), onConfirm: pay });
    } else {
      UIUtils.checkItemOrMoneyCount(ticket, Shortage.offerQuietly);
    }
  }

  // The light

  private onTeacherVisited({ params: visit }: Event<Visit | undefined>): void {
    if (!visit) return this.setEnabled(true);
    // Turns the id into a portrait index, so instructor 3 gives 2. A missing lastId gives −1, and
    // the page just unlocks.
    const position = (TeacherService.instance.data.lastId ?? 0) - 1;
    if (position < 0) return this.setEnabled(true);
    this.rollingQueue.push({ position, visit });
    if (!this.rolling) this.nextRoll();
  }

  /**
   * An arrow function, because it is registered with the doorkeeper as its context and still needs
   * the page as this.
   */
  private readonly onLateVisit = ({ params: visit }: Event<Visit | undefined>): void => {
    // The page still got the event while the window moved out, and started the light.
    this.stopRoll();
    if (visit) this.showReward(visit);
  };

  private nextRoll(): void {
    // Takes the visit added last. When none is left, rolling becomes false, and the next answer
    // starts the light by itself.
    const next = this.rollingQueue.pop();
    this.rolling = !!next;
    if (next) this.doRoll(next.position, next.visit);
  }

  private doRoll(position: number, visit: Visit): void {
    for (const item of this.visitItems) {
      item.stopSlide();
      item.setSelect(false);
    }
    // Kept from here until the reward opens, so that onHide knows there is one to show.
    this.rollData = visit;
    stopTweens(this);
    // The tween reads the wrapped position as its start but aims past the end. From 5 to portrait
    // 2 of 8 it runs from 5 to 18, and 18 wraps to 2.
    tween<TeacherVisitPage>(this)
      .to({ rollIndex: position + rounds * this.visitItems.length }, rollTime, ease.sineOut)
      .call(() => this.onRolllinged(visit));
  }

  get rollIndex(): number {
    return this.position;
  }
  set rollIndex(index: number) {
    const before = Math.floor(this.position);
    this.position = index % this.visitItems.length;
    // The tween sets many fractions in between, so a portrait slides only when the whole number
    // changes: 1.2 to 1.6 does nothing, 1.6 to 2.1 lights portrait 2.
    if (Math.floor(this.position) !== before) this.visitItems[Math.floor(this.position)]!.slide();
  }

  private stopRoll(): void {
    this.rolling = false;
    // Besides stopping the tween, this makes a celebration that is still playing end without a
    // second reward.
    this.rollData = null;
    this.rollingQueue = [];
    stopTweens(this);
  }

  private onRolllinged(visit: Visit, atOnce = false): void {
    if (atOnce) return this.showReward(visit);
    const item = this.visitItems[Math.floor(this.rollIndex)]!;
    item.stopSlide();
    item.setSelect(true);
    item.celebrate(() => {
      // If the player has left in the meantime, the reward was already shown.
      if (this.rollData === visit) this.showReward(visit);
    });
  }

  private showReward(visit: Visit): void {
    // Cleared before the window opens, so that leaving the page from now on does not show the same
    // reward again.
    this.rollData = null;
    const { m_ninstructorId: id, m_nMultiple } = visit;
    // The page stays locked until the player has chosen a card, or is unlocked at once if there
    // are no cards.
    const unlock = () => this.setEnabled(true);
    const items = cardsOfVisit(visit);
    if (items.length) {
      openScreen(WindowType.TeacherVisitRewardView, {
        title: lang(oneOf(titles), nameOf(id)),
        talk: lang(oneOf(talks), nameOf(id)),
        actor: JsonTableMgr.getByKey(ConfigType.teacherTal, id)?.dragonBones ?? "",
        items,
        color: colorOf(id),
        choose: { index: 0, params: m_nMultiple },
        onChoose: unlock,
      });
    } else unlock();
    // After the player has left, the reward still opens, but there is nothing to redraw and no
    // further light to start.
    if (!this.stage) return;
    this.updateTime();
    // Called directly, because update skips the portraits while the page is locked. Now the new
    // lastId may be seen.
    this.updateTeachers();
    this.nextRoll();
  }
}

const nameOf = (id: number) => JsonTableMgr.getByKey(ConfigType.teacherTal, id)?.teacherName ?? "";
/**
 * Without data for the instructor the satisfaction is undefined, which gives the lowest quality,
 * 0.
 */
const colorOf = (id: number) =>
  TeacherUtils.getVisitColor(id, TeacherService.instance.getTeacherData(id)?.satisfaction);

register("TeacherVisitPage", TeacherVisitPage as never);
