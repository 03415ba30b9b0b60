import { RedMgr } from "#services/redDots/RedMgr.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TaskState } from "#declarations/tasks.ts";

const days = [1, 2, 3, 4, 5, 6, 7];
const pages = [1, 2, 3, 4];
const giftPage = 4;

/** For example, 20305 is the fifth task on the third page of the second day. */
const dayOf = (id: number) => Math.floor(id / 10_000);
const pageOf = (id: number) => Math.floor((id % 10_000) / 100);

/** The fixed values that mark gifts in the lists of tasks. Gifts only exist in the table. */
const gift = { taskType: 5, state: -1, schedule: -1, oprState: -1 };

interface Programme {
  table: { name: string };
  /** The field of `MyData` with the present day and the taken gifts. */
  record: "Activity102info" | "Activity210info";
  /** The start of the keys of its red dots. */
  dots: string;
  isGift(row: any): boolean;
}

/** An activity of the player's first seven days. Each day has three pages of tasks and one with gifts. */
export class SevenDays {
  tasks: readonly TaskData[] = [];
  private gifts: readonly number[] = [];
  /** The day that is shown. The red dots of the pages are about this day. */
  private shown = 1;

  constructor(private readonly programme: Programme) {}

  /** Called when the tables are loaded. */
  start(): void {
    const { table, isGift } = this.programme;
    this.gifts = (JsonTableMgr.getList(table) ?? []).filter(isGift).map(({ id }) => Number(id));
  }

  private on(day: number, page: number): TaskData[] {
    return this.tasks.filter(({ taskId }) => dayOf(taskId) === day && pageOf(taskId) === page);
  }

  /** The tasks on the four pages of a day. */
  pagesOf(day: number): TaskData[][] {
    const gifts = this.gifts.filter((id) => dayOf(id) === day).map((taskId) => ({ ...gift, taskId }));
    return pages.map((page) => [...this.on(day, page), ...(page === giftPage ? gifts : [])]);
  }

  private waits(day: number, page: number): boolean {
    if (page !== giftPage) return this.on(day, page).some(({ state }) => state === TaskState.finished);
    const first = this.gifts.find((id) => dayOf(id) === day);
    return first !== undefined && !MyData[this.programme.record]!.gotAwards.includes(first);
  }

  /**
   * Sets the red dots of the days so far, and those of the pages of the shown day. After the last day they are all
   * off.
   */
  checkRed(shown = this.shown): void {
    this.shown = shown;
    const info = MyData[this.programme.record];
    if (!info) return;
    const { dots } = this.programme;
    const isOn = info.days <= days.length;
    for (const day of days.filter((day) => day <= info.days))
      RedMgr.updateValue(`${dots}_DAY${day}`, isOn && pages.some((page) => this.waits(day, page)));
    for (const page of pages)
      RedMgr.updateValue(`${dots}_TASK${page}`, isOn && shown <= info.days && this.waits(shown, page));
  }
}
