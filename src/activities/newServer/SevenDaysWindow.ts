/*
 * Runs the window shared by the seven-day programmes: day list, tabs, boxes, countdown and hero.
 * Events and taps change `day` or the page and then invalidate, and `commitProperties` redraws
 * everything from what the subclass returns for that day. Nothing is drawn and the clock shows
 * nothing until `today` is known. Separately, a one-second clock runs while the window is shown
 * and calls `onOver` at the end time.
 */
import type {
  OpenServerActivityView as layout,
  OpenServerDayItem as dayLayout,
} from "#assets/ui/ActivityOpenserverView/OpenServerActivityView.ts";
import type { DailyTaskRewardItem as boxLayout } from "#assets/ui/DailytaskView/NewDailyTaskView.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type DayGift, OpenServerGiftItem } from "./OpenServerGiftItem.ts";
import { type DayTask, OpenServerListItem } from "./OpenServerListItem.ts";

/** A box of a programme. It opens at a number of points. */
export interface DayBox {
  points: number;
  award: string;
  isTaken: boolean;
  /**
   * `onBox` takes this out of the box before calling it, so it must work without `this`.
   */
  claim(): void;
}

const days = [1, 2, 3, 4, 5, 6, 7];
const lastDay = 7;
const giftPage = 4;

/** The title and look of the window, and the names of its red dots without the number at the end. */
interface Look {
  name: string;
  ground: string;
  dots: { day: string; page: string };
  timeFormat: number;
}

/**
 * A programme of seven days: tasks on three pages for each day, gifts on a fourth page, and boxes for everything
 * together. The subclass provides the tasks.
 */
export abstract class SevenDaysWindow extends windowOf<typeof layout, "heroGraph" | "loginCard">(
  "ActivityOpenserverView/OpenServerActivityView",
  "FULL",
  { packages: ["DailytaskView"] },
) {
  heroGraph = onChild(HeroGraphRender);
  loginCard = onChild(OpenServerListItem);
  /** The day that is shown. At first it is the player's present day, as soon as that is known. */
  protected day = 0;

  protected abstract readonly look: Look;
  protected abstract readonly hero: number;
  /**
   * A subclass can put in another kind of row; `onInit` reads it when it sets up the list.
   */
  protected readonly row: typeof OpenServerListItem = OpenServerListItem;

  /** The player's present day; above 7 when the programme is over. Undefined until the server has sent it. */
  protected abstract get today(): number | undefined;
  protected abstract get endTime(): number;
  /** The subject of the day that is shown. */
  protected get dayName(): string {
    return "";
  }
  protected abstract tasksOf(page: number): DayTask[];
  protected abstract gifts(): DayGift[];
  protected abstract get points(): number;
  protected abstract boxes(): DayBox[];
  /** Updates the red dots of the day that is shown. */
  protected abstract lightDots(): void;
  /** Called when the programme is over. */
  protected abstract onOver(): void;

  override onInit(): void {
    super.onInit();
    this.dayList.itemRenderer = OpenServerDayItem;
    this.taskList.itemRenderer = this.row;
    this.giftList.itemRenderer = OpenServerGiftItem;
    this.boxList.itemRenderer = OpenServerBoxItem;
    this.nextList.itemRenderer = ShowItemRender;
    this.ui.getController("page").on("changed", this.onPage, this);
  }

  override onLoad(): void {
    const { bg, closeBtn, dayList, boxList, nameTxt, heroGraph, look } = this;
    bg.url = look.ground;
    nameTxt.text = look.name;
    // Zero means that no day is chosen yet, so each load starts again from the player's present
    // day.
    this.day = 0;
    this.pages.page = "login";
    this.addClickListener(closeBtn, () => this.close());
    // List indexes count from 0 and days from 1.
    this.onDisplayEvent(dayList, "itemTap", ({ data }: EngineEvent<ItemTap>) => this.onDay(data.index + 1));
    this.onDisplayEvent(boxList, "itemTap", ({ data }: EngineEvent<ItemTap>) => this.onBox(data.index));
    this.on(GameEvent.NON_RECHARGE_CLOSE, () => this.close());
    this.on(GameEvent.OPENSERVER_RECIVE, this.invalidateProperties);
    heroGraph.loadByData2({ defId: this.hero });
    heroGraph.setScale(0.7);
    heroGraph.setDirection(1);
    this.whenOver(() => heroGraph.unload());
  }

  override onShow(): void {
    // The timer starts before the first direct call. If the programme is already over, that call
    // reaches `onOver`, which can then stop the timer; in the other order the timer would start
    // after the stop.
    TimerManager.ins().doTimer(1000, 0, this.showTime, this);
    this.showTime();
  }

  override onHide(): void {
    this.stopClock();
  }

  protected stopClock(): void {
    TimerManager.ins().remove(this.showTime, this);
  }

  override addRed(): void {
    const { welfareBtn, targetBtn, taskBtn, shopBtn, look } = this;
    // The order of the buttons must match the pages, since the position gives the dot's number:
    // `taskBtn` is third and gets the name ending in 3.
    [welfareBtn, targetBtn, taskBtn, shopBtn].forEach((button, index) =>
      RedMgr.register(look.dots.page + (index + 1), button, this),
    );
  }

  private showTime(): void {
    if (!this.today) return;
    const left = this.endTime - MyData.serverTime;
    if (left <= 0) return this.onOver();
    this.timeTxt.setVar("time", DateUtils.getFormatBySecond(left, this.look.timeFormat));
  }

  /**
   * Subclasses can override this to refuse a day; the chosen day stays as it was unless this
   * version runs.
   */
  protected onDay(day: number): void {
    this.day = day;
    this.onPage();
  }

  private onPage(): void {
    // The list is reused for each day and page, so without this a new one would open at the old
    // scroll position.
    this.taskList.scrollPane!.posY = 0;
    this.invalidateProperties();
  }

  private onBox(index: number): void {
    // The boxes are built anew at the tap, so the decision rests on the present points and claims.
    const { points, award, isTaken, claim } = this.boxes()[index]!;
    // A box that is already taken also goes to the second branch and shows its contents.
    if (points <= this.points && !isTaken) claim();
    else this.showAward(readDropText(award), index);
  }

  /** Shows the contents of a box that cannot be opened yet. */
  protected abstract showAward(award: ShowItem[], box: number): void;

  protected override commitProperties(): void {
    const { today } = this;
    if (!today) return;
    // Picks a day only while none is chosen, so later refreshes keep the day the player tapped.
    // After the end the last day is used: for day 9, the smaller of 9 and 7 is 7.
    this.day ||= Math.min(today, lastDay);
    this.dayList.data = days.map((day) => ({
      day,
      dot: this.look.dots.day + day,
      isAhead: day > today,
    }));
    this.dayList.selectedIndex = this.day - 1;
    this.dayTxt.text = `${lang(20159, this.day, lang(3))} ${this.dayName}`;
    this.showPage();
    this.showBoxes();
    this.lightDots();
  }

  /**
   * The first page has room for one task, so only the first of its list goes to the login card.
   * Pages 2 and 3 share the task list, and page 4 shows gifts.
   */
  private showPage(): void {
    const page = this.ui.getController("page").selectedIndex + 1;
    if (page === giftPage) this.giftList.data = this.gifts();
    else if (page > 1) this.taskList.data = this.tasksOf(page);
    else [this.loginCard.data] = this.tasksOf(page);
  }

  private showBoxes(): void {
    const { points, boxList, progressBar } = this;
    const boxes = this.boxes();
    const steps = boxes.map((box) => box.points);
    // This finds the nearest goal only if the boxes come in rising order of points.
    const next = boxes.find((box) => box.points > points);
    // Spaces the boxes evenly along the bar: with five boxes and a bar of 1200, each step is 1200
    // / 6 = 200, which leaves a gap of 114 beside a box of 86.
    boxList.gap = [progressBar.width / (boxes.length + 1) - boxWidth, 0];
    boxList.data = boxes.map((box) => ({ ...box, reached: points }));
    // Once no box is left to reach, the bar is simply full.
    progressBar.value = next ? 100 * GameUtils.getBoxProgressPercent(steps, points) : 100;
    this.nextList.data = next ? readDropText(next.award) : [];
    this.nextTxt.text = next ? "下个宝箱" : "宝箱已全部达成";
  }
}

interface ShownDay {
  day: number;
  dot: string;
  isAhead: boolean;
}

class OpenServerDayItem extends cellOf<typeof dayLayout, ShownDay | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { day, dot, isAhead } = this.data;
    this.ui.title = lang(20159, day, lang(3));
    this.pages.day = isAhead ? "ahead" : "open";
    // The dot's name depends on the day, so it is registered with the data and not when the cell
    // is created.
    RedMgr.register(dot, this.ui, this);
  }
}

/**
 * This constant and the cells near it stand below the class that uses them. That works because
 * they are read only inside methods, which run after the module has loaded.
 */
const boxWidth = 86;
/**
 * With 55 points, a box at 60 reads "55/60" and gets type 2. A taken box gets 0 whatever the
 * points, and one that is ready gets 1.
 */
const OpenServerBoxItem = plainCell<typeof boxLayout>()(
  ({ points, isTaken, reached }: DayBox & { reached: number }) => ({
    title: `${reached}/${points}`,
    "@type": isTaken ? 0 : reached >= points ? 1 : 2,
  }),
);
