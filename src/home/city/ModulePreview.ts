import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Button } from "#kit/Button.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { openScreen } from "../navigation/ways.ts";

const dot = "M_ACTIVE_1001";
const running = 0;

/** Announces the module that opens next, and its reward once it is open. */
export class ModulePreview extends FairyRender {
  private get button(): Button {
    return this.ui as Button;
  }

  protected override createChildren(): void {
    this.ui.on("touchTap", () => openScreen(WindowType.ModuleOpenEffect, 2), this);
  }

  override onShow(): void {
    RedMgr.register(dot, this.ui, this);
    EventMgr.addEventListener(GameEvent.MODULE_OPEN_ID_UP, this.update, this);
    this.update();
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
    TimerUtils.removeTime(button);
    button.visible = Boolean(trailer && name) && modules.checkOpen(ModuleId.MODULE_OPEN);
    RedMgr.updateValue(dot, button.visible && isOpen);
    if (!button.visible) return;
    if (isOpen) this.showOpened(lang(21103, name), timeLeft(trailer!.taskID));
    else button.title = modules.getOpenTips(id) + name;
  }

  private showOpened(text: string, seconds: number): void {
    const { button } = this;
    button.title = text;
    if (!seconds) return;
    const template = `${text} [color=#00DC46]\${0}[/color]`;
    TimerUtils.updateTime(seconds, template, button, 2, true, () => (button.title = text));
  }
}

/** Seconds until the tasks of an opened module end, 0 without any. */
function timeLeft(tasks: readonly number[]): number {
  const known = MyData.user.json.functionNotice?.curTaskMap ?? {};
  const ends = tasks.map((task) => known[task]).filter((task) => task?.status === running);
  return Math.max(0, (ends.at(-1)?.endTime ?? 0) - MyData.serverTime);
}
