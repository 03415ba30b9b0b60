/*
 * Sets up the counted seven-day programme for activity 210. It holds no logic of its own for the
 * pages: look and programme name the texts, tables, requests and task lists, and the inherited
 * window works with them.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { net } from "#net/net.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { CountedProgramme, type Programme } from "./CountedProgramme.ts";

/** A second programme of seven days, which begins after the first one. */
export class Activity210View extends CountedProgramme {
  protected override readonly look = {
    name: "七日狂欢",
    ground: "ui_di_SevenDay_jpg",
    timeFormat: DateUtils.TIME_FORMAT_19,
    dots: { day: "V_Activity210_DAY", page: "V_Activity210_TASK" },
  };
  protected override readonly programme: Programme = {
    list: TaskType.ACTIVITY_TASK_SEVEN_DAYS,
    table: ConfigType.activity210,
    record: "Activity210info",
    // The task service is passed in as an argument, so these functions keep no reference to it.
    pagesOf: (tasks, day) => tasks.getActivity210list(day),
    boxes: (tasks) => tasks.getActivity210Presiouslist(),
    checkRed: (tasks, day) => tasks.CheckActivity210Red(day),
    ask: net.GetActivity210Info,
    buy: net.GetActivity210Reward,
    claim: net.GetTask210Reward,
  };

  /**
   * The end stops the clock but does not close the window here.
   */
  protected override onOver(): void {
    this.stopClock();
  }
}
register("Activity210View", Activity210View);
