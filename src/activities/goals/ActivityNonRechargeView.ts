/*
 * Draws the page of a task activity, chosen by its id: the id picks the table, the picture and the
 * slogan. The server's answer gives the state of each task and is joined with the table rows into
 * a list of goals. The two ranking buttons ignore the page's id and lead to the contest of the
 * week, whose ranking is requested before a dialog opens.
 */
import type { ActivityTaskRow } from "#assets/tables/activityTasks.ts";
import type { ActivityNonRechargeView as layout } from "#assets/ui/ActivityNonRechargeView/ActivityNonRechargeView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { TaskState } from "#declarations/tasks.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { net } from "#net/net.ts";
import type { HPGetTaskActivityInfoRet } from "#schema/Activity_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { ActivityService } from "../ActivityService.ts";
import { GoalRow } from "../pages/GoalRow.ts";
import { ActivityNonRechargeService } from "../weekly/ActivityNonRechargeService.ts";
import { taskPageOf } from "./TaskPage.ts";

/** The slogan above the tasks of each activity. */
const calls: Readonly<Record<number, string>> = {
  105: "广招英雄\n重礼相迎",
  204: "踏上古道\n凯旋有赏",
  205: "钻石进城\n好礼进门",
  206: "征战群星\n战果有赏",
  207: "每日副本\n天天加餐",
  208: "分秒必争\n快打快赏",
  209: "英雄升星\n全城庆贺",
};

/** An activity that rewards what players do. One class serves all of them. */
export class ActivityNonRechargeView extends taskPageOf<typeof layout>(
  "ActivityNonRechargeView/ActivityNonRechargeView",
) {
  protected override createChildren(): void {
    this.taskItem.itemRenderer = GoalRow;
    this.btngetAll.on("touchTap", () => this.claim(net.GetOneActivityAwardByOneKey, this.activityId), this);
    this.btnRank.on("touchTap", () => this.openContest(WindowType.ActivityNonRechargeRankView), this);
    this.btnPre.on("touchTap", () => this.openContest(WindowType.ActivityNonRechargeRewardView), this);
  }

  /** The contest of this week has its own ranking, whatever the page is about. */
  private openContest(dialog: string): void {
    // Not `this.activityId`: several pages can be open to the player, but the ranking belongs to
    // this one id.
    const contest = ActivityService.instance.getNonRechargeId();
    ActivityNonRechargeService.instance.getRankOf(
      contest,
      ifStillHere(() => openScreen(dialog)),
    );
  }

  protected override draw({ taskData: tasks }: HPGetTaskActivityInfoRet): void {
    const { activityId: activity } = this;
    const contest = JsonTableMgr.getByKey(ConfigType.iconInfo, ActivityService.instance.getNonRechargeId());
    // The name of the table is built at run time, so the cast lends all of them the row type of
    // `activity105`. A missing table gives an empty list.
    const rows: readonly ActivityTaskRow[] =
      JsonTableMgr.getList(ConfigType[`activity${activity}` as "activity105"]) ?? [];
    this.featrueBg.url = `ActivityNonRechargeView/stage${activity}`;
    // Each activity shown by this class needs an entry in `calls`, because the `!` only silences
    // the type checker.
    this.titleTxt.text = calls[activity]!;
    // Counts whatever is no longer running, so a task still counts after its reward was taken.
    // With 5 tasks, 2 of them running, this is 3.
    this.tipsTxt.setVar("done", String(tasks.filter(({ state }) => state !== TaskState.running).length));
    this.tipsTxt.setVar("all", String(rows.length));
    this.contestTxt.text = `本周冲榜：${contest?.name}`;
    this.taskItem.data = this.goalsOf(rows, tasks);
    this.btngetAll.enabled = tasks.some(({ state }) => state === TaskState.finished);
  }
}
register("ActivityNonRechargeView", ActivityNonRechargeView);
