/*
 * Shows the player's fog tower tasks in a dialog and lets finished ones be claimed. The window
 * gives its list only the keys of the tasks, and each cell uses its key to look up the live
 * progress in the player's maze and the fixed goal and reward in the task table. A claim goes to
 * the server, and the whole list is drawn again when a task update or a new day is announced.
 */
import type {
  FogTaskItem as rowLayout,
  FogTowerTaskView as layout,
} from "#assets/ui/TavernNewView/FogTowerTaskView.ts";
import { FogTowerType } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import { ownMaze } from "../records.ts";

/** Lists the tasks that the player has found in the fog tower. */
export class FogTowerTaskView extends windowOf<typeof layout>("TavernNewView/FogTowerTaskView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.taskList.itemRenderer = FogTaskItem;
  }

  override onLoad(): void {
    this.on(GameEvent.MAZE_TASK_UPDATE, this.showTasks);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.showTasks);
    this.showTasks();
  }

  override onHide(): void {
    this.taskList.data = [];
  }

  private showTasks(): void {
    const tasks = FogTowerData.getTaskList();
    this.taskList.data = tasks;
    this.emptyImg.visible = !tasks.length;
  }
}
register("FogTowerTaskView", FogTowerTaskView);

/** A task, given by its key: what to do, the time left, and the reward. */
class FogTaskItem extends cellOf<typeof rowLayout, string | null, "item">() {
  item = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.receiveBtn.on("touchTap", this.claim, this);
    this.goBtn.on("touchTap", this.go, this);
  }

  private get row() {
    // The key leads to the player's task, and the `id` of that task leads to its row in the table.
    return JsonTableMgr.getByKey(ConfigType.shadiaotask, ownMaze()?.posTask[this.data!]?.id);
  }

  protected override dataChanged(): void {
    // The old countdown must stop before the early return below. Otherwise a cell that gets no
    // task would go on counting for the previous one.
    TimerUtils.removeTime(this.timeTxt);
    const task = this.data ? ownMaze()?.posTask[this.data] : undefined;
    const { row } = this;
    if (!task || !row) return;
    // `time` is the moment at which the task ends, on the clock of `serverTime`. With 1000 and
    // 940, 60 seconds are left.
    countDown(this.timeTxt, {
      seconds: task.time - MyData.serverTime,
      text: "剩余：${0}",
      format: "shortClock",
      onEnd: () => (this.timeTxt.text = ""),
    });
    this.nameTxt.text = row.des;
    this.ui.getController("c1").selectedIndex = row.level;
    this.countTxt.text = `${task.process}/${row.progress}`;
    // Only the first item of the reward is shown.
    this.item.data = ItemMgr.getItemDataListByDrop(row.reward)[0];
    // One button replaces the other: at 2/3 the player can go to the task, at 3/3 the reward can
    // be claimed.
    const isDone = task.process >= row.progress;
    this.receiveBtn.visible = isDone;
    this.goBtn.visible = !isDone;
  }

  private claim(): void {
    // The cell doesn't change its own state here. It is redrawn when the window handles
    // MAZE_TASK_UPDATE.
    FogTowerServices.ins().mazeOpt(FogTowerType.TASK, this.data!, 0);
  }

  /** Opens the screen where the task can be done, if it is unlocked. */
  private go(): void {
    const guide = serviceNamed("DailyTaskService");
    // The dialog stays open if the guide reports that it couldn't lead the player on. A missing
    // row counts as task 0.
    if (guide.guideAchievementById(this.row?.taskId ?? 0)) FairyGUI.close(WindowType.FogTowerTaskView);
  }
}
