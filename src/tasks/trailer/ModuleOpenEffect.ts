import type { ModuleOpenEffect as layout } from "#assets/ui/Guide/ModuleOpenEffect.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ease, tween } from "#engine/Tween.ts";
import { onChild } from "#kit/renders/binding.ts";
import { fightWindows, RedData } from "#services/redDots/RedData.ts";
import type { Img } from "#shell/resources/Img.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { signal } from "#shell/sound/signal.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ModuleSign, signOf } from "./ModuleSign.ts";
import { Trailer } from "./Trailer.ts";

/** The modes in which the window can be opened. */
enum Mode {
  notice = 1,
  trailer,
}

const dark = 0.7;
/**
 * In milliseconds: how long an icon waits before it flies by itself, the time of the flight, and the pause after it.
 */
const [patience, flight, rest] = [5000, 800, 100];

/**
 * Announces newly unlocked modules one after the other. In its other mode, it shows the next module that the player
 * will unlock.
 */
export class ModuleOpenEffect extends windowOf<typeof layout, "db" | "trailer">(
  "Guide/ModuleOpenEffect",
  "FULL_TIPS",
  { fadein: undefined },
) {
  override destoryType = 1;
  db = onChild(ModuleSign);
  trailer = onChild(Trailer);
  private flying: Img | null = null;
  /** The module that is being announced. */
  private module?: TableRow<"open">;
  /** The position in the window to which the last icon has flown. */
  private goal = { x: 0, y: 0 };

  private get isNotice(): boolean {
    return this.data === Mode.notice;
  }

  /**
   * Only the preview uses the window's dark background, which closes it when tapped. The announcement has its own
   * background, which disappears when the icon flies.
   */
  override setWinData(mode: Mode): void {
    const isTrailer = mode === Mode.trailer;
    Object.assign(this.option, { modal: isTrailer, modalClose: isTrailer, overHit: isTrailer });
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

  // Newly unlocked modules

  private announce(): void {
    // During a fight nothing is announced. The modules stay in the list for later.
    if (fightWindows.some((name) => FairyGUI.isUiShow(name))) return this.close();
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
    // The preview may have become outdated, and new modules may have been unlocked in the meantime.
    RedData.checkPreModuleOpen();
    RedData.showOpenSoon();
  }
}
register(WindowType.ModuleOpenEffect, ModuleOpenEffect);

/** The middle of a control in an open window, in coordinates of the stage. */
function centreOf([window, control]: readonly [string, string] | readonly [] = []) {
  const target = window && FairyGUI.getOpenUI(window)[0]?.ui?.child(control!);
  if (!target) return undefined;
  const { x, y, width, height } = target.rectToStage();
  return { x: x + width / 2, y: y + height / 2 };
}
