import type { taskRow } from "#assets/ui/common/taskRow.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { leadsSomewhere } from "#shell/windows/stillToCome.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { lockUntilOpen } from "../widgets/lockUntilOpen.ts";
import { ShowItemRender } from "./ShowItemRender.ts";
import type { TaskState } from "#declarations/tasks.ts";

export interface ShownTask {
  title: string;
  rewards: readonly ShowItem[];
  state: TaskState;
  /** The player's progress. */
  value: number;
  max: number;
  /**
   * The row of `taskType` for the place where the task is done; 0 for none. A list can define other places with
   * `placeOf`.
   */
  way: number;
}

interface Place {
  open_id: number;
  jump: string;
}

/** A task of any kind, in a list or elsewhere in a window. */
export abstract class TaskRow<Item> extends cellOf<ReturnType<typeof taskRow>, any>() {
  /** The window to close when the player goes to the task. */
  protected readonly window: string = "";
  protected abstract read(item: Item): ShownTask | undefined;
  protected abstract claim(item: Item): void;
  private way = 0;

  protected override createChildren(): void {
    // A row outside of lists is visible before the server has sent its task.
    this.ui.touchable = false;
    this.itemList.itemRenderer = ShowItemRender;
    this.reciveBtn.title = lang(286);
    this.reciveBtn.on("touchTap", () => this.claim(this.data), this);
    this.guideBtn.on("touchTap", this.onGo, this);
  }

  protected override dataChanged(): void {
    const task = this.data && this.read(this.data);
    this.ui.touchable = Boolean(task);
    if (!task) return;
    const { title, rewards, state, value, max, way } = task;
    this.titleText.text = title;
    this.itemList.data = rewards;
    this.pages.gifts = rewards.length > 1 ? "two" : "one";
    this.ui.getController("type").selectedIndex = state;
    Object.assign(this.progressBar, { max, value });
    this.way = way;
    this.guideBtn.visible = way > 0;
    const place = this.placeOf(way);
    if (place) lockUntilOpen(this.guideBtn, place.open_id, leadsSomewhere(place.jump));
  }

  /** The place to which a row of `taskType` leads, and the module that must be open. */
  protected placeOf(way: number): Place | undefined {
    return JsonTableMgr.getByKey(ConfigType.taskType, way);
  }

  /** Opens that place, or tells why that is not possible. */
  protected go(way: number): boolean {
    return serviceNamed("DailyTaskService").guideAchievementById(way);
  }

  protected onGo(): void {
    if (this.go(this.way)) this.leave();
    else if (!this.placeOf(this.way)?.jump) TipsViewSystem.show(lang(765));
  }

  protected leave(): void {
    FairyGUI.close(this.window);
  }
}
