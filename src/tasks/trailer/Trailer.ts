/*
 * Shows the preview of one module: first the reward for unlocking it and, after that reward was
 * taken, the tasks that are still left. `present` fills everything from the table rows and the
 * player's progress, and its result tells the window whether there is anything to show. The cell
 * for a task chooses between claiming, going there and a countdown by the state of the task.
 * Claims are only sent from here; the display changes when `present` or new cell data comes.
 */
import type { OpenTaskItem as taskLayout, Trailer as layout } from "#assets/ui/Guide/ModuleOpenEffect.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { TaskState } from "#declarations/tasks.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { isOver, isRewardTaken, taskOf } from "#services/opening/trailers.ts";
import { Commander } from "#shell/start/Commander.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { ModuleSign } from "./ModuleSign.ts";

const taskHeight = 170;
/** The operation that claims the reward of a task. */
const claiming = 2;

/** Shows the next module that the player will unlock: its description, its reward, and tasks for it. */
export class Trailer extends renderOf<typeof layout, "db" | "item">() {
  db = onChild(ModuleSign);
  item = onChild(ShowItemRender);
  /**
   * Set by `present`. `claim` relies on it, so it may only run after a module was shown.
   */
  private row?: TableRow<"openTrailer">;

  protected override createChildren(): void {
    this.taskList.itemRenderer = OpenTaskItem;
    this.getBtn.on("touchTap", this.claim, this);
  }

  /** Shows a module. Returns false if there is nothing to show. */
  present(module: number): boolean {
    const row = (this.row = JsonTableMgr.getByKey(ConfigType.openTrailer, module));
    const name = JsonTableMgr.getByKey(ConfigType.open, module)?.text;
    // Both tables must know the module. Nothing has been drawn at this point, and the caller can
    // close the window.
    if (!row || !name) return false;
    const isTaken = isRewardTaken(row);
    // The reward can be taken once, and only when the module is open. The title below separates
    // the two reasons for a disabled button.
    const canTake = !isTaken && OpenService.instance.checkOpen(module);
    this.db.present(row.icon, name, false);
    this.descTxt.text = lang(row.languageConfigID);
    this.item.data = readDropText(row.drop)[0]!;
    this.getBtn.enabled = canTake;
    this.getBtn.title = isTaken ? "已领取" : canTake ? "领取" : "未开启";
    // Until the reward is taken, the list stays empty and its height shrinks to 0.
    this.showTasks(isTaken ? row.taskID.filter(isLeft) : []);
    return true;
  }

  private showTasks(ids: readonly number[]): void {
    const { ui, frame, taskList } = this;
    // The difference to the present height, so repeated calls do not add up. Two tasks in a list
    // of height 170 give 340 - 170 = 170, and the whole view, its frame and the list all grow by
    // that much.
    const grown = ids.length * taskHeight - taskList.height;
    for (const part of [ui, frame, taskList]) part.setSize(part.width, part.height + grown);
    taskList.data = ids;
  }

  private claim(): void {
    net.getOpenReward(this.row!.openid);
  }
}

/** Whether the task was not claimed yet. */
const isLeft = (id: number) => (taskOf(id)?.status ?? 0) <= TaskState.finished;

class OpenTaskItem extends cellOf<typeof taskLayout, number | null>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    // `data` is read at the tap and not here, because the cell is created before it gets a task.
    this.getBtn.on("touchTap", () => net.openTask(claiming, [this.data!]), this);
    this.goBtn.on("touchTap", this.go, this);
  }

  private get row(): TableRow<"openTrailerTask"> {
    return JsonTableMgr.getByKey(ConfigType.openTrailerTask, this.data!)!;
  }
  private get kind(): TableRow<"taskType"> {
    return JsonTableMgr.getByKey(ConfigType.taskType, this.row.taskType)!;
  }

  protected override dataChanged(): void {
    // The getters for the rows need an id, so a cell without data is left as it is.
    if (!this.data) return;
    const { drop, num } = this.row;
    const task = taskOf(this.data);
    const text = this.kind.text.replace("%0", String(num));
    this.rewardList.data = readDropText(drop);
    this.descTxt.text = task ? `${text}[color=#00DC46](${task.process}/${num})[/color]` : text;
    this.getBtn.visible = task?.status === TaskState.finished;
    this.goBtn.visible = task?.status === TaskState.running;
    // The cell may have shown a task whose time was over, so the button and the text are reset
    // first.
    this.goBtn.enabled = true;
    this.timeTxt.text = "";
    // A countdown of the former task would go on writing into this text, so it is removed when no
    // running task is shown.
    if (!this.goBtn.visible) return TimerUtils.removeTime(this.timeTxt);
    if (isOver(task!)) return this.onTimeOut();
    countDown(this.timeTxt, {
      seconds: task!.endTime - MyData.serverTime,
      onEnd: () => this.onTimeOut(),
    });
  }

  private go(): void {
    // Read before the window closes, since the window holds this cell and its data.
    const { jump } = this.kind;
    FairyGUI.close(WindowType.ModuleOpenEffect);
    Commander.execute(jump);
  }

  private onTimeOut(): void {
    // Reached both when the time was already over at drawing and when the countdown ends while the
    // cell is visible.
    this.timeTxt.text = "已超时";
    this.goBtn.enabled = false;
  }
}
