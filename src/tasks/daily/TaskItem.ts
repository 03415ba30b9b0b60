import type { TaskItem as layout } from "#assets/ui/DailytaskView/NewDailyTaskView.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { TaskConditionType, TaskType } from "#schema/Const_proto.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { DailyTaskService } from "./DailyTaskService.ts";
import { TaskState } from "../states.ts";

type TaskRow = TableRow<typeof ConfigType.task>;

/** The reward of a task was taken. */
export const taskClaimed = GameEvent.TASK_RECIVE;

/** The points of a day and of a week, as items. */
const points: Partial<Record<number, number>> = {
  [TaskType.PLAYER_DAILY]: 1016,
  [TaskType.PLAYER_WEEK]: 1017,
};

function rewardsOf({ reward, type, activeValue }: TaskRow): ShowItem[] {
  const itemID = activeValue ? points[type] : undefined;
  const given = reward === "0" ? [] : readDropText(reward);
  return itemID ? [...given, { type: ShowItemType.ItemType_1, itemID, count: activeValue }] : given;
}

/** How far a task is. A rank in the arena is reached or not, a finished task is always full. */
export function progressOf({ condition, param }: TaskRow, { state, schedule }: TaskData) {
  if (condition === TaskConditionType.ARENA_RANK)
    return { max: 1, value: state === TaskState.running ? 0 : 1 };
  const max = Number.parseInt(param);
  return { max, value: state === TaskState.finished ? max : Math.min(schedule, max) };
}

/** A task of the day, the week or an achievement. */
export class TaskItem extends cellOf<typeof layout, TaskData | null>() {
  protected override createChildren(): void {
    this.itemList.itemRenderer = ShowItemRender;
    this.reciveBtn.title = lang(286);
    this.reciveBtn.on("touchTap", this.onClaim, this);
    this.guideBtn.on("touchTap", this.onGo, this);
  }

  private get row(): TaskRow | undefined {
    return JsonTableMgr.getByKey(ConfigType.task, this.data?.taskId);
  }

  protected override dataChanged(): void {
    const { data, row } = this;
    if (!data || !row) return;
    this.titleText.text = row.desc;
    const rewards = rewardsOf(row);
    this.itemList.data = rewards;
    this.pages.gifts = rewards.length > 1 ? "two" : "one";
    Object.assign(this.progressBar, progressOf(row, data));
    this.ui.getController("type").selectedIndex = data.state;
    this.guideBtn.visible = row.oldTaskType !== 0;
  }

  private onClaim(): void {
    const { taskType, taskId } = this.data!;
    net.GetTaskReward(taskType, taskId, () => {
      EventMgr.dispatch(GameEvent.GUIDE_REGISTER);
      EventMgr.dispatch(taskClaimed);
    });
  }

  private onGo(): void {
    const kind = this.row!.oldTaskType;
    if (DailyTaskService.instance.guideAchievementById(kind)) FairyGUI.close("NewDailyTaskView");
    else if (!JsonTableMgr.getByKey(ConfigType.taskType, kind)?.jump) TipsViewSystem.show(lang(765));
  }
}
