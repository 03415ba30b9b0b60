import type { ModuleOpenEffect as layout } from "#assets/ui/Guide/ModuleOpenEffect.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ease, tween } from "#engine/Tween.ts";
import { onChild } from "#kit/renders/binding.ts";
import { RedData } from "#services/redDots/RedData.ts";
import type { Img } from "#shell/resources/Img.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { signal } from "#shell/sound/signal.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ModuleSign, signOf } from "./ModuleSign.ts";
import { Trailer } from "./Trailer.ts";

/** What the window is opened with. */
enum Mode {
  notice = 1,
  trailer,
}

const dark = 0.7;
/** Milliseconds until a sign flies by itself, for the flight, and after it. */
const [patience, flight, rest] = [5000, 800, 100];

/** Tells of modules that have just opened, one after the other, and otherwise of the next one to come. */
export class ModuleOpenEffect extends windowOf<typeof layout, "db" | "trailer">(
  "Guide/ModuleOpenEffect",
  "FULL_TIPS",
  { fadein: undefined },
) {
  override destoryType = 1;
  db = onChild(ModuleSign);
  trailer = onChild(Trailer);
  private flying: Img | null = null;
  /** The module that is told now. */
  private module?: TableRow<"open">;
  /** Where the sign of the last module flew to, in the window. */
  private goal = { x: 0, y: 0 };

  private get isNotice(): boolean {
    return this.data === Mode.notice;
  }

  /** A notice has a ground of its own, which is gone when its sign flies. */
  override setWinData(mode: Mode): void {
    this.option.modal = this.option.modalClose = mode === Mode.trailer;
  }

  override onLoad(): void {
    this.pages.c1 = this.isNotice ? "notice" : "trailer";
    if (this.isNotice) {
      this.addClickListener(this.bgClose, this.fly);
      this.announce();
      return;
    }
    this.addClickListener(this.trailer.frame.btnClose, () => this.close());
    for (const event of [GameEvent.MODULE_OPEN_ID_UP, GameEvent.MODULE_OPEN_REWARD_UP])
      this.on(event, this.showTrailer);
    this.showTrailer();
  }

  override onResize(): void {
    super.onResize();
    const { ui } = this.trailer;
    if (this.ui) ui.y = (this.ui.height - ui.height) / 2;
  }

  private showTrailer(): void {
    if (this.trailer.present(RedData.preOpenId)) this.onResize();
    else this.close();
  }

  // Modules that have opened

  private announce(): void {
    // What is not told now waits for the next occasion.
    if (FairyGUI.isUiShow(WindowType.FightView)) return this.close();
    const row = (this.module = JsonTableMgr.getByKey(ConfigType.open, RedData.openMids.shift()));
    if (!row?.flyIcon) return this.close();
    const waiting = RedData.openMids.length;
    this.hintTxt.text = waiting ? `点击屏幕继续（还有${waiting}个）` : "点击屏幕继续";
    this.bgClose.alpha = dark;
    this.db.ui.visible = this.hintTxt.visible = true;
    this.db.present(row.flyIcon, row.text, true);
    signal("star_up");
    TimerManager.ins().doTimer(patience, 1, this.fly, this);
  }

  private fly(): void {
    if (this.flying || !this.module) return;
    TimerManager.ins().remove(this.fly, this);
    this.bgClose.alpha = 0;
    this.db.ui.visible = this.hintTxt.visible = false;
    const { flyIcon, flyLocation } = this.module;
    const target = centreOf(flyLocation);
    if (target) this.goal = this.ui.fromStage(target.x, target.y);
    const sign = (this.flying = this.ui.addChild(signOf(flyIcon!)));
    sign.setPosition(this.db.ui.x, this.db.ui.y);
    tween(sign)
      .to({ ...this.goal, scaleX: 0.7, scaleY: 0.7 }, flight, ease.sineInOut)
      .wait(rest)
      .call(() => {
        this.land();
        this.announce();
      });
  }

  private land(): void {
    this.flying?.dispose();
    this.flying = null;
  }

  override onHide(): void {
    TimerManager.ins().removeAll(this);
    this.land();
    if (this.isNotice) return;
    // The time of tasks that were on show may have run out, and modules may have opened meanwhile.
    RedData.checkPreModuleOpen();
    RedData.showOpenSoon();
  }
}
register(WindowType.ModuleOpenEffect, ModuleOpenEffect);

/** The middle of a control of an open window, on the stage. */
function centreOf([window, control]: readonly [string, string] | readonly [] = []) {
  const target = window && FairyGUI.getOpenUI(window)[0]?.ui?.child(control!);
  if (!target) return undefined;
  const { x, y, width, height } = target.rectToStage();
  return { x: x + width / 2, y: y + height / 2 };
}
