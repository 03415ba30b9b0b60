/*
 * Fills the seven-day window from two sources: the server's record, kept in MyData, and the tasks
 * held by the tasks' service. Loading the window asks for the record; the answer is stored and
 * announced with REFRESH_TASKLIST, which makes the inherited window draw itself again through the
 * getters and methods here. Until a record is there, `today` is undefined and nothing is drawn, so
 * the code that builds rows can rely on it. A subclass supplies one `programme` object, which says
 * where to read and what to send.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { day as dayLength, midnight } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TaskState } from "#declarations/tasks.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import type { HPSevenDayInfo } from "#schema/Activity_proto.ts";
import type { TaskType } from "#schema/Const_proto.ts";
import type { TaskBaseInfo, TaskData } from "#schema/Task_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import type { DayGift } from "./OpenServerGiftItem.ts";
import type { DayTask } from "./OpenServerListItem.ts";
import { type DayBox, SevenDaysWindow } from "./SevenDaysWindow.ts";

/** The part of the tasks' service that knows the programmes. */
interface Tasks {
  pointsOf(type: TaskType): Pick<TaskBaseInfo, "activeValue" | "awardIds">;
  getActivity102list(day: number): TaskData[][];
  getActivity210list(day: number): TaskData[][];
  getSevenDayPresiouslist(): readonly TableRow<"awardBase">[];
  getActivity210Presiouslist(): readonly TableRow<"awardBase">[];
  CheckOpenSeverRed(day: number): void;
  CheckActivity210Red(day: number): void;
}

type Answer = (info: HPSevenDayInfo) => void;

/** The data of a programme whose tasks the server counts. */
export interface Programme {
  list: TaskType;
  table: typeof ConfigType.activity102 | typeof ConfigType.activity210;
  record: "Activity102info" | "Activity210info";
  pagesOf(tasks: Tasks, day: number): TaskData[][];
  boxes(tasks: Tasks): readonly TableRow<"awardBase">[];
  checkRed(tasks: Tasks, day: number): void;
  /**
   * This function and `boxes` are taken out of the object before they are called, so neither may
   * depend on `this`.
   */
  ask(answer: Answer): void;
  buy(gift: number, answer: Answer): void;
  claim(list: TaskType, task: number): void;
}

const lastDay = 7;
/**
 * The day is the part of the id above the last four digits: 20401 / 10000 rounds down to 2.
 */
const dayOf = (id: number) => Math.floor(id / 10_000);
const tasks = () => serviceNamed("DailyTaskService");

/** A programme whose tasks the server counts. Its days are counted for each player. */
export abstract class CountedProgramme extends SevenDaysWindow {
  protected override readonly hero = 30_504;
  protected abstract readonly programme: Programme;

  override onInit(): void {
    super.onInit();
    this.bubble.itemList.itemRenderer = ShowItemBaseRender;
  }

  override onLoad(): void {
    super.onLoad();
    this.bubble.visible = false;
    // A tap on a box starts with this touch, so an open bubble is hidden first and the tap event
    // that follows can show it again.
    this.onDisplayEvent(this.stage!, "touchBegin", () => (this.bubble.visible = false));
    this.on("REFRESH_TASKLIST", this.invalidateProperties);
    // The day number comes from the server, so a new day needs a new record and not just a redraw.
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.ask);
    this.ask();
  }

  private ask(): void {
    const { ask, record } = this.programme;
    ask((info) => {
      // The record is stored before the event goes out, because the redraw reads it from MyData.
      MyData[record] = info;
      EventMgr.dispatch("REFRESH_TASKLIST");
    });
  }

  private get info(): HPSevenDayInfo | null {
    return MyData[this.programme.record];
  }

  protected override get today(): number | undefined {
    return this.info?.days;
  }

  protected override get endTime(): number {
    // On day 2 this adds 8 - 2 = 6 day lengths to midnight, and on day 8 it adds none. `today`
    // must be known here, which `showTime` checks first.
    return midnight(MyData.serverTime) + (lastDay + 1 - this.today!) * dayLength;
  }

  protected override get dayName(): string {
    // The name is read from one fixed row of the day, for example 20101 for day 2.
    return this.rowOf(this.day * 10_000 + 101).dayName;
  }

  private rowOf(id: number): TableRow<"activity102"> {
    return JsonTableMgr.getByKey(this.programme.table, id)!;
  }

  private page(page: number): TaskData[] {
    // Pages count from 1 and the array from 0.
    return this.programme.pagesOf(tasks(), this.day)[page - 1]!;
  }

  protected override tasksOf(page: number): DayTask[] {
    return this.page(page).map(({ taskId, taskType, schedule, state }) => {
      const { desc, reward: award, param: max, oldtask: way } = this.rowOf(taskId);
      // Progress can run past the goal: 25 of 20 is shown as 20/20.
      const reached = Math.min(schedule, max);
      // For task 40201 on day 2, `daysAhead` is 4 - 2 = 2. It is zero or negative for today and
      // past days, which both count as reached.
      return {
        title: `${desc}(${reached}/${max})`,
        award,
        reached,
        max,
        way,
        isTaken: state === TaskState.claimed,
        daysAhead: dayOf(taskId) - this.today!,
        claim: () => this.programme.claim(taskType, taskId),
      };
    });
  }

  protected override gifts(): DayGift[] {
    // Whether a gift is taken comes from the record's `gotAwards`, not from the task's state. A
    // cost without items leaves `price` undefined, which makes the gift a free one.
    return this.page(4).map(({ taskId: id }) => {
      const { desc: name, reward: award, cost, showCost } = this.rowOf(id);
      return {
        name,
        award,
        fullPrice: readDropText(showCost)[0]?.count ?? 0,
        buy: () => this.buy(id),
        price: readDropText(cost)[0],
        isTaken: this.info!.gotAwards.includes(id),
        daysAhead: dayOf(id) - this.today!,
      };
    });
  }

  /**
   * Both conditions are checked before anything is sent, the VIP level first, so a player who
   * fails both sees only that notice. The answer to the purchase is not stored; it triggers a new
   * `ask`, whose record then lists the gift as taken.
   */
  private buy(id: number): void {
    const { limitVip, cost } = this.rowOf(id);
    const [price] = readDropText(cost);
    if (MyData.user.vip < limitVip) TipsViewSystem.show("荣耀等级不足");
    else if (price && !MoneyService.instance.isEnough(price.itemID, price.count))
      TipsViewSystem.show("物资不足");
    else this.programme.buy(id, () => this.ask());
  }

  protected override get points(): number {
    return tasks().pointsOf(this.programme.list).activeValue;
  }

  protected override boxes(): DayBox[] {
    const { list, boxes } = this.programme;
    const { awardIds } = tasks().pointsOf(list);
    return boxes(tasks()).map(({ id, params, awards: award }) => ({
      points: Number(params),
      award,
      isTaken: awardIds.includes(id),
      // The window calls this detached from its box, so it uses the captured `list` and `id` and
      // no `this`.
      claim: () => net.GetTaskActiveReward(list, id),
    }));
  }

  /** A bubble above the box. It disappears at the next touch. */
  protected override showAward(award: ShowItem[], box: number): void {
    const { bubble, boxList } = this;
    const { x, width } = boxList.cellAt(box)!;
    const { itemList } = bubble;
    itemList.data = award;
    // The list must be fitted to its new items before its width is read for the bubble.
    itemList.resizeToFit();
    bubble.width = itemList.width + 2 * itemList.x;
    // Centres the bubble on the box: with the list at 20, the box at 100 and 86 wide, and a bubble
    // of 200, x is 20 + 100 - 57 = 63.
    bubble.x = boxList.x + x + (width - bubble.width) / 2;
    bubble.visible = true;
  }

  protected override lightDots(): void {
    this.programme.checkRed(tasks(), this.day);
  }
}
