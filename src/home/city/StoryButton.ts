/*
 * Shows the story task with its title and progress, and opens the story window when tapped. The
 * update method reads the task from StoryMissionService anew each time, when the button appears
 * and on four game events, so the button keeps no state of its own.
 */
import type { StoryButton as layout } from "#assets/ui/Home/HomeView.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { openScreen } from "../navigation/ways.ts";

/** Shows the player's progress in the present task of the story. */
export class StoryButton extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", () => openScreen(WindowType.StoryMissionMainView), this);
  }

  override onShow(): void {
    RedMgr.register("M_LEFT_STORY", this.ui, this);
    const { STORYMISSION_RECEIVE, STORYMISSION_UPDATE, playerLevelDataResult, LOGINED } = GameEvent;
    for (const event of [STORYMISSION_RECEIVE, STORYMISSION_UPDATE, playerLevelDataResult, LOGINED])
      EventMgr.addEventListener(event, this.update, this);
    this.update();
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    EventMgr.removeEvents(this);
  }

  private update(): void {
    const view = this.ui;
    const stories = serviceNamed("StoryMissionService");
    // Only an explicit false in isHide shows the button. If there is no information yet, the
    // comparison fails and the button stays hidden.
    const task = stories.getStoryHomeInfo()?.isHide === false ? stories.getMaxProTask() : undefined;
    view.visible = task !== undefined;
    if (!task) return;
    const { text, isMax, cur = 0, max = 0 } = task;
    view.getController("isMax").page = isMax ? "all" : "task";
    if (isMax) view.chapterTxt.text = text;
    // With cur 3 and max 5, this gives a red 3 followed by "/5". If both numbers are missing, 0 >=
    // 0 counts as completed.
    const progress = cur >= max ? "[color=#00dc46]已完成[/color]" : `[color=#ff3737]${cur}[/color]/${max}`;
    // The title is escaped because the field reads markup. The progress must not be, since it
    // brings its own color tags.
    view.context.setVar("title", escapeMarkup(text)).setVar("numStr", progress);
  }
}
