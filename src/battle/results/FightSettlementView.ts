/*
 * Runs the part that fight results have in common, and leaves the rest to subclasses through
 * `onData`. Loading reads the parameters and sets up the animation, title, best hero, buttons and
 * automatic closing; showing then calls `onData`, so a subclass can overwrite what loading has
 * written. Buttons receive the window as their `context` and close it through that. Closing stops
 * the countdown and ends the fight by its type. `settlementOf` joins this base with a layout for
 * subclasses.
 */
import { isPastLessons } from "#home/navigation/tutorial.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { ChildOf, ClassOf, Layout } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { signal } from "#shell/sound/signal.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { Common } from "#shell/util/Common.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { closeFightOf } from "./closing.ts";
import { FightSettlementButton } from "./FightSettlementButton.ts";
import { FightSettlementFrame } from "./FightSettlementFrame.ts";
import type { FightSettlementParams } from "./records.ts";
import { bestOf } from "./teams.ts";

/** The time copy has its own name. */
const spaceBattle = 205;
const moduleCheckDelay = 500;
/** Leaves room for long weapons. */
const heroSize = 0.9;

const checkModules = () => EventMgr.dispatch(GameEvent.MODULE_OPEN_CHECK);

/**
 * The base class for results: victory or defeat, the hero who has done the most, and the buttons. Each type of fight
 * adds its own part in `onData`.
 */
export abstract class FightSettlementView extends GameWindow {
  frame = onChild(FightSettlementFrame);
  private countdown = 0;

  constructor(viewName: string) {
    super(viewName, "FightSettlement", WindowOptionType.DIALOG);
  }

  protected get params(): FightSettlementParams {
    return this.data;
  }

  override onLoad(): void {
    const { isWin, autoCloseTime = 0, title } = this.params;
    const { frame } = this;
    this.staysUntilSeen = true;
    this.addClickListener(frame.btnDetail, this.on_btnDetail);
    frame.ui.getController("cType")!.selectedIndex = isWin ? 0 : 1;
    frame.movie.load(isWin ? "ui_victory" : "ui_fail");
    frame.movie.setAction("start", 1);
    frame.ui.getTransition(isWin ? "win" : "loss")!.play();
    // Each outcome has its own falling pieces: `scraps` for a victory, `ash` for a defeat.
    (isWin ? frame.scraps : frame.ash).getTransition("sink")!.play();
    signal(isWin ? "fight_win" : "fight_lose");
    this.showTitle();
    this.showBest();
    this.setButtons();
    frame.labelCountdown.visible = autoCloseTime > 0;
    if (autoCloseTime > 0)
      this.countdown = TimerManager.ins().setCountdown(autoCloseTime, this.onCountDown, this);
    // A title in the parameters wins over the one from `showTitle`, so this has to come after that
    // call.
    if (title) frame.labelTitle.text = title;
  }

  private showTitle(): void {
    const { type } = this.params;
    const { labelTitle } = this.frame;
    // Without a row in `fightInfo` there is no name, and the label keeps the text of its layout.
    const name = type === spaceBattle ? lang(2300) : JsonTableMgr.getByKey(ConfigType.fightInfo, type)?.name;
    if (name) labelTitle.text = name;
  }

  private showBest(): void {
    const { report } = this.params;
    const { grapMode, labelPlayerName, labelMvpHurt } = this.frame;
    const { unit, hurt, share } = bestOf(report);
    // If the report yields no best unit, the model and the name stay untouched, but the damage
    // line below is still written.
    if (unit) {
      grapMode.loadByData3(unit);
      grapMode.setScale(heroSize);
      grapMode.setAction("wait");
      labelPlayerName.text = getConfigByDefId(unit.heroID)?.name ?? "";
    }
    labelMvpHurt.text = `${Common.parseBattle(hurt)}(${share}%)`;
  }

  protected setButtons(): void {
    const { listButton } = this.frame;
    const buttons = this.params.buttons ?? [];
    // The context must be set before the list gets its data, because a button reads it on a tap
    // and in `press`. This writes into the button objects of the parameters themselves.
    for (const button of buttons) button.context = this;
    listButton.itemRenderer = FightSettlementButton;
    listButton.data = buttons;
  }

  private on_btnDetail(): void {
    FairyGUI.open(["FightSettlementDetailView", this.params.report]);
  }

  private onCountDown(seconds: number): void {
    this.frame.labelCountdown.setVar("count", seconds);
    if (seconds <= 0) this.close();
  }

  override onShow(): void {
    // When this check holds, the window closes at once and `onData` never fills it.
    if (isPastLessons()) return this.close();
    FairyGUI.close(WindowType.ChatView);
    this.onData();
  }

  /** Shows the part that only this type of fight has. */
  protected onData(): void {}

  /** Sets the height of the panel. The buttons keep their distance to it. */
  protected setPanelHeight(height: number): void {
    // The window changes by the difference between the wanted and the current panel height. With a
    // window of 600 and a panel of 300, a wanted height of 350 gives a window of 650. The result
    // is only right if `bgImg` follows the height of the window in the layout.
    this.ui!.height += height - this.frame.bgImg.height;
    this.onResize();
  }

  override onHide(): void {
    SoundMgr.inst.stopAllSound();
    // The check is a function of the module and not a method, so the delayed call does not depend
    // on this window.
    TimerManager.ins().doTimer(moduleCheckDelay, 1, checkModules);
    FairyGUI.close(WindowType.RaceHelpView);
  }

  override onClose(): void {
    // The player can close the window before the time is up, and a running countdown would go on
    // writing to its label and call `close` again.
    TimerManager.ins().clearCountdown(this.countdown);
    closeFightOf(this.params.type);
  }
}

/** The base class of such a result, with the children and pages of its layout. */
export function settlementOf<L extends Layout, Own extends ChildOf<L> = never>(
  address: string,
): ClassOf<L, FightSettlementView, Own> {
  // The constructor names the package itself, so only the part after the slash is passed on:
  // "FightSettlement/FightSettlementPatrolView" gives "FightSettlementPatrolView".
  return fromLayout<L, FightSettlementView, Own>(FightSettlementView, () => [address.split("/")[1]]);
}
