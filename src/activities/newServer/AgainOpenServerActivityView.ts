/*
 * Shows the seven-day programme of the second week on top of the shared SevenDaysWindow. Task rows
 * come from ActivityService by day and page and are turned into tasks, gifts and boxes; what was
 * claimed is read from the player's saved data. Claims for tasks and gifts go through take, and
 * the news of new data redraw the window.
 */
import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { ActivityService } from "../ActivityService.ts";
import type { DayGift } from "./OpenServerGiftItem.ts";
import { type DayTask, OpenServerListItem2 } from "./OpenServerListItem.ts";
import { secondWeekDay } from "./sevenDays.ts";
import { type DayBox, SevenDaysWindow } from "./SevenDaysWindow.ts";

/**
 * Rows of this page are offered as gifts with a price.
 */
const giftPage = 4;

/** The programme for a server's second week. The client calculates the progress itself. */
export class AgainOpenServerActivityView extends SevenDaysWindow {
  protected override readonly look = {
    name: "狂欢二期",
    ground: "ui_di_jchd_002_jpg",
    timeFormat: DateUtils.TIME_FORMAT_18,
    dots: { day: "V_OPENSERVER2_", page: "V_OPENSERVER_TASK2_" },
  };
  protected override readonly row = OpenServerListItem2;

  override onLoad(): void {
    // Outside the second week the window reports the end and closes before the inherited set-up or
    // any listener is started.
    if (!ActivityService.instance.isSecondWeek) return this.onOver();
    super.onLoad();
    this.on(GameEvent.createUser7DayDataResult, this.invalidateProperties);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.invalidateProperties);
    this.whenOver(() => ActivityService.instance.showSecondWeekRed());
  }

  protected override get hero(): number {
    return CommonConfig.getData(Enumcommon.ID_70002);
  }

  protected override get today(): number {
    return secondWeekDay();
  }

  protected override get endTime(): number {
    // The service gives the time left, so the server's present time is added to get a moment.
    return MyData.serverTime + ActivityService.instance.getActivityLeftTime(ActivityType.OPENSERVER2);
  }

  protected override onOver(): void {
    TipsViewSystem.show(lang(416));
    this.close();
  }

  /**
   * A day still to come is not passed on to the inherited method. The player gets a notice, and
   * the window is drawn again with the day it had.
   */
  protected override onDay(day: number): void {
    if (day <= this.today) return super.onDay(day);
    TipsViewSystem.show(lang(20158));
    this.invalidateProperties();
  }

  /**
   * Keyed by the row's id. Before the first claim the record may be missing, so an empty one
   * stands in.
   */
  private get claimed(): Record<number, unknown> {
    return MyData.user.json.createUser7Day?.recvMap2 ?? {};
  }

  private rows(page: number): TableRow[] {
    return ActivityService.instance.getDayTaskListByType2(this.day, page);
  }

  protected override tasksOf(page: number): DayTask[] {
    return this.rows(page).map(
      ({ id, name, drop: award, jump: way, vip, info: { nowValue, maxValue: max } }) => {
        // Progress beyond the goal is cut off: 7 of 5 is shown as 5/5.
        const reached = Math.min(nowValue, max);
        return {
          title: `${name}(${reached}/${max})`,
          award,
          reached,
          max,
          way,
          daysAhead: 0,
          isTaken: id in this.claimed,
          claim: () => take(id, vip, lang(299)),
        };
      },
    );
  }

  /**
   * sales is a price in tenths: a full price of 500 with sales 8 costs 400. With 0 or no value
   * there, the gift has no price entry.
   */
  protected override gifts(): DayGift[] {
    return this.rows(giftPage).map(({ id, name, drop: award, zs: fullPrice, sales, vip }) => ({
      name,
      award,
      fullPrice,
      daysAhead: 0,
      price: sales ? { type: 10_000, itemID: MoneyType.DIADOM, count: (fullPrice * sales) / 10 } : undefined,
      isTaken: id in this.claimed,
      // The refusal text contains the VIP level needed, unlike that of a task.
      buy: () => take(id, vip, lang(5001, vip)),
    }));
  }

  /**
   * Each claimed id counts as one point towards the boxes. Tasks and gifts share the record, so
   * both add to it.
   */
  protected override get points(): number {
    return Object.keys(this.claimed).length;
  }

  protected override boxes(): DayBox[] {
    return ActivityService.instance
      .getBoxList(true)
      .map(({ data: { id, num: points, drop: award }, status }) => ({
        points,
        award,
        isTaken: status,
        claim: () => ActivityService.instance.sendReciveOpenServerBox(id),
      }));
  }

  protected override showAward(award: ShowItem[]): void {
    openScreen(WindowType.BoxTipView, award);
  }

  /**
   * The chosen day is passed along here, whereas the call at the end of the programme gives none.
   */
  protected override lightDots(): void {
    ActivityService.instance.showSecondWeekRed(this.day);
  }
}
register("AgainOpenServerActivityView", AgainOpenServerActivityView);

/**
 * Shared by tasks and gifts. A player below the VIP level gets the caller's text and no request is
 * sent; an equal level is enough.
 */
function take(id: number, vip: number, refusal: string): void {
  if (MyData.user.vip < vip) TipsViewSystem.show(refusal);
  else ActivityService.instance.sendReciveOpenServerReward(id);
}
