/*
 * Ties the counted seven-day window to the tasks of type SEVEN_DAY: their table, their record in
 * MyData and their server calls. The base class does the drawing and calls back into `programme`
 * for data, and into `onOver` once the time has run out.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { net } from "#net/net.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { CountedProgramme, type Programme } from "./CountedProgramme.ts";

/** The programme of a player's first seven days. */
export class OpenServerActivityView extends CountedProgramme {
  protected override readonly look = {
    name: "开服狂欢",
    ground: "ui_di_jchd_002_jpg",
    timeFormat: DateUtils.TIME_FORMAT_18,
    dots: { day: "V_OPENSERVER_DAY", page: "V_OPENSERVER_TASK" },
  };
  protected override readonly programme: Programme = {
    list: TaskType.SEVEN_DAY,
    table: ConfigType.activity102,
    record: "Activity102info",
    // The arrow functions here call the service's methods on the service itself, so `this` stays
    // right inside them.
    pagesOf: (tasks, day) => tasks.getActivity102list(day),
    boxes: (tasks) => tasks.getSevenDayPresiouslist(),
    checkRed: (tasks, day) => tasks.CheckOpenSeverRed(day),
    ask: net.GetSevenDayInfo,
    buy: net.GetSevenDayReward,
    claim: net.GetTaskReward,
  };

  protected override onOver(): void {
    // The clock has to stop first, or its next tick would find the time still over and open
    // another dialog.
    this.stopClock();
    const close = () => this.close();
    openScreen(WindowType.ConfirmView, {
      title: "提示",
      content: "活动已关闭",
      onConfirm: close,
      onCancel: close,
      thisObj: this,
    });
  }
}
register("OpenServerActivityView", OpenServerActivityView);
