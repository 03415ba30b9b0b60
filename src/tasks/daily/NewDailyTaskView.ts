/*
 * Draws three pages of tasks in one window and lets the player claim rewards. The controller
 * "type" holds the open page, and its index picks the task type that the list, the claim button
 * and the points below all depend on. Whatever changes, be it the page, the tasks or a claim, ends
 * in commitProperties, which reads the tasks anew from DailyTaskService, so the window keeps no
 * copy of its own. Achievements show a sum worked out from the table instead of chests.
 */
import type { NewDailyTaskView as layout } from "#assets/ui/DailytaskView/NewDailyTaskView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { net } from "#net/net.ts";
import { TaskType } from "#schema/Const_proto.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { DailyTaskRewardItem } from "./DailyTaskRewardItem.ts";
import { DailyTaskService } from "./DailyTaskService.ts";
import { TaskState } from "#declarations/tasks.ts";
import { TaskItem } from "./TaskItem.ts";

/** The types of tasks on the pages "daily", "weekly" and "achievement". */
const pages = [TaskType.PLAYER_DAILY, TaskType.PLAYER_WEEK, TaskType.ACHIEVEMENT] as const;

/** The window with the tasks of the day and the week, the chests for their points, and the achievements. */
export class NewDailyTaskView extends windowOf<typeof layout>("DailytaskView/NewDailyTaskView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.totalList.itemRenderer = TaskItem;
    this.dailyTaskList.itemRenderer = DailyTaskRewardItem;
    this.ui.getController("type").on("changed", this.onPage, this);
  }

  override onLoad(): void {
    // The data of the window is the index of the page to open, also as a string such as "0".
    // Without data the first page opens.
    this.ui.getController("type").selectedIndex = Number(this.data ?? 0);
    // The type is read at the tap, not here, so the button claims for the page that is open by
    // then.
    this.addClickListener(this.reciveAllBtn, () => net.GetTaskRewardAllInType(this.type));
    this.on("REFRESH_TASKLIST", this.invalidateProperties);
    this.on(GameEvent.TASK_RECIVE, this.invalidateProperties);
  }

  override addRed(): void {
    RedMgr.register("V_TASK", this.dailytaskBtn, this);
    RedMgr.register("V_WEEKTASK", this.weeklytaskBtn, this);
    RedMgr.register("V_ACHIEVE", this.achievementBtn, this);
  }

  /** The icons on the exploration screen show open tasks, so they must be updated. */
  override onHide(): void {
    EventMgr.dispatch("listIcon5Update");
  }

  private get type(): (typeof pages)[number] {
    // The pages of the controller must stand in the order of `pages`. An index outside 0 to 2
    // would give undefined, which the assertion hides.
    return pages[this.ui.getController("type").selectedIndex]!;
  }

  private onPage(): void {
    // The three pages share this list, so without the reset a new page would open at the scroll
    // position of the former one.
    this.totalList.scrollPane!.posY = 0;
    this.commitProperties();
  }

  protected override commitProperties(): void {
    const tasks = DailyTaskService.instance.listOf(this.type);
    this.totalList.data = tasks;
    // Only finished tasks can be claimed; running and claimed ones leave the button off.
    this.reciveAllBtn.enabled = tasks.some(({ state }) => state === TaskState.finished);
    if (this.type === TaskType.ACHIEVEMENT)
      this.achevementCountText.text = `累计的成就点数：${achievementPoints(tasks)}`;
    else this.showPoints(this.type);
  }

  private showPoints(type: TaskType.PLAYER_DAILY | TaskType.PLAYER_WEEK): void {
    const service = DailyTaskService.instance;
    const { activeValue, awardIds } = service.pointsOf(type);
    const chests =
      type === TaskType.PLAYER_DAILY ? service.getDailyPresiouslist() : service.getWeeklyPresiouslist();
    this.todayTaskNumText.text = String(activeValue);
    // The bar ends at 100 while the text above is not capped: 130 points read "130" beside a full
    // bar.
    Object.assign(this.totalProgressBar, { max: 100, value: Math.min(activeValue, 100) });
    // A chest is reached once the points equal its params, so 60 points reach a chest at 60 but
    // not one at 80. A taken chest keeps activebool, and hasgetBool tells it apart.
    this.dailyTaskList.data = chests.map((data) => ({
      data,
      activebool: activeValue >= Number(data.params),
      hasgetBool: awardIds.includes(data.id),
    }));
  }
}

/**
 * Counts the claimed steps of all achievements. The server only sends the present step of each, or the last one if all
 * are done.
 */
export function achievementPoints(tasks: readonly TaskData[]): number {
  const rows = JsonTableMgr.getList(ConfigType.task) ?? [];
  // The ids that some other row leads to. They are strings in nextId, hence the String() in the
  // lookup below.
  const following = new Set(rows.map(({ nextId }) => nextId));
  return tasks.reduce((sum, { taskId, state }) => {
    const row = JsonTableMgr.getByKey(ConfigType.task, taskId);
    if (!row) return sum;
    // An achievement without a chain has no next row and is not the next of another. It counts as
    // one step, whatever the last digits of its id are.
    const isAlone = row.nextId === "-1" && !following.has(String(taskId));
    // In a chain the last two digits number the step, so 30103 is step 3.
    const step = isAlone ? 1 : taskId % 100;
    // Reaching a step implies that those before it were claimed. Step 14 therefore gives 13 while
    // it is running or finished, and 14 once claimed.
    return sum + (state === TaskState.claimed ? step : step - 1);
  }, 0);
}

register("NewDailyTaskView", NewDailyTaskView);
