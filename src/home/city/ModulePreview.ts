/*
 * Shows one module at a time, taken from RedData.preOpenId: before it opens, the condition for
 * opening it, and afterwards its name with the time left for its tasks. The update method does
 * this whenever MODULE_OPEN_ID_UP arrives, and it also sets the red dot. When the countdown ends,
 * RedData checks again which module is to be announced.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { TaskState } from "#declarations/tasks.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Button } from "#kit/Button.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { isRewardTaken, tasksOf } from "#services/opening/trailers.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { openScreen } from "../navigation/ways.ts";

const dot = "M_ACTIVE_1001";

/** Announces the module that opens next. When it has opened, offers its reward. */
export class ModulePreview extends FairyRender {
  private get button(): Button {
    return this.ui as Button;
  }

  protected override createChildren(): void {
    this.ui.on("touchTap", () => openScreen(WindowType.ModuleOpenEffect, 2), this);
  }

  override onShow(): void {
    RedMgr.register(dot, this.ui, this);
    // The listener has to be there before the check below, so that an event sent during the check
    // reaches update. Nothing else here calls update.
    EventMgr.addEventListener(GameEvent.MODULE_OPEN_ID_UP, this.update, this);
    // The time for the tasks may have ended meanwhile.
    RedData.checkPreModuleOpen();
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    EventMgr.removeEvents(this);
  }

  private update(): void {
    const { button } = this;
    const id = RedData.preOpenId;
    const trailer = JsonTableMgr.getByKey(ConfigType.openTrailer, id);
    const name = JsonTableMgr.getByKey(ConfigType.open, id)?.text;
    const modules = OpenService.instance;
    const isOpen = modules.checkOpen(id);
    // A countdown from an earlier update would go on overwriting the title, so it is stopped
    // before the button is hidden or gets a new text.
    TimerUtils.removeTime(button);
    // Two modules matter here: MODULE_OPEN has to be open for the button to be visible at all,
    // while the announced one only decides which text is shown.
    button.visible = Boolean(trailer && name) && modules.checkOpen(ModuleId.MODULE_OPEN);
    // This comes before the early return, so that hiding the button also clears the dot. The
    // trailer exists whenever the button is visible.
    RedMgr.updateValue(dot, button.visible && isOpen && hasReward(trailer!));
    if (!button.visible) return;
    if (isOpen) this.showOpened(lang(21103, name), timeLeft(trailer!));
    else button.title = modules.getOpenTips(id) + name;
  }

  private showOpened(text: string, seconds: number): void {
    const { button } = this;
    button.title = text;
    // Without running tasks, the plain title stays and no countdown is started.
    if (!seconds) return;
    // The dollar sign in the text is escaped, so that the placeholder {0} is left for countDown to
    // fill in.
    countDown(button, {
      seconds,
      text: `${text} [color=#00DC46]\${0}[/color]`,
      format: "shortClock",
      onEnd: () => RedData.checkPreModuleOpen(),
    });
  }
}

type Trailer = TableRow<"openTrailer">;

/** Whether the player can take something now: the reward for the opening or for a task. */
const hasReward = (trailer: Trailer) =>
  !isRewardTaken(trailer) || tasksOf(trailer).some(({ status }) => status === TaskState.finished);

/** Seconds until the tasks of an opened module end; 0 if there are none. */
function timeLeft(trailer: Trailer): number {
  // Finished tasks don't count here, although they do turn on the dot through hasReward.
  const ends = tasksOf(trailer).filter(({ status }) => status === TaskState.running);
  // The last running task in the order of the list decides. If it ends at 200 and the server time
  // is 150, 50 seconds are left. Without a running task, 0 minus the server time is negative and
  // becomes 0.
  return Math.max(0, (ends.at(-1)?.endTime ?? 0) - MyData.serverTime);
}
