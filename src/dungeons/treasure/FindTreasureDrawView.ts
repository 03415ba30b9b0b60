/*
 * Animates a draw whose result comes from the server. Loading the window requests the prizes, and
 * their arrival fills the cells. The start button requests a draw, and the answer starts a timer
 * that moves the light until it stops on the drawn cell. The window then closes itself, and hiding
 * it is what shows the prize. The field `rewards` ties these steps together: it holds the drawn id
 * from the answer until the prize is shown or the run is given up.
 */
import type { DrawItem, FindTreasureDrawView as layout } from "#assets/ui/FindTreasure/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { code } from "#schema/HP_proto.ts";
import type { TurnTableRet } from "#schema/TreasureHunt_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import type { ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FindTreasureService, showPrize } from "./FindTreasureService.ts";

const MAX_ITEM_INDEX = 8;
const stepTime = 80;
const restTime = 1000;
/** If the light does not find the prize within this many laps, it stops. */
const longest = 99;

/** The steps in which the light of a cell fades. */
enum Effect {
  /**
   * The order matters: each value is used as a page index of the "effect" controller, and fade
   * moves to the next step by adding one.
   */
  dark,
  lit,
  bright,
  faint,
}

interface Prize {
  /** The id in the table `findTreasureItems`. */
  id: number;
  /**
   * The place on the board, counted from 1 so that it can be compared with lightPos.
   */
  index: number;
  state: number;
  effect: Effect;
}

class DrawItemRender extends cellOf<typeof DrawItem, Prize | null, "frame">() {
  frame = onChild(ShowItemRender);

  protected override dataChanged(): void {
    const { data, ui } = this;
    ui.visible = Boolean(data);
    if (!data) return;
    ui.getController("effect")!.selectedIndex = data.effect;
    ui.getController("state")!.selectedIndex = data.state;
    const row = FindTreasureService.instance.getItemCfgById(data.id);
    if (row) this.frame.data = readDropText(row.item)[0]!;
  }
}

type Cells = `turnItem${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8}`;

/** The lucky draw. A light runs around eight prizes and stops at the one that the server has drawn. */
export class FindTreasureDrawView extends windowOf<typeof layout, Cells>(
  "FindTreasure/FindTreasureDrawView",
  "DIALOG",
) {
  turnItem1 = onChild(DrawItemRender);
  turnItem2 = onChild(DrawItemRender);
  turnItem3 = onChild(DrawItemRender);
  turnItem4 = onChild(DrawItemRender);
  turnItem5 = onChild(DrawItemRender);
  turnItem6 = onChild(DrawItemRender);
  turnItem7 = onChild(DrawItemRender);
  turnItem8 = onChild(DrawItemRender);

  posData: Prize[] = [];
  lightPos = 0;
  /** The number of laps that the light has run. */
  isMove = 0;
  isRewardIndex = 0;
  /** The prize that was drawn but not shown yet. */
  rewards = 0;

  private get cells(): DrawItemRender[] {
    const { turnItem1, turnItem2, turnItem3, turnItem4, turnItem5, turnItem6, turnItem7, turnItem8 } = this;
    return [turnItem1, turnItem2, turnItem3, turnItem4, turnItem5, turnItem6, turnItem7, turnItem8];
  }
  private get timers(): TimerManager {
    return TimerManager.ins();
  }

  /** Whether a draw was requested or the light is running. */
  private get isLuck(): boolean {
    // The pending request covers the time before the answer, and `rewards` covers the run after
    // it. Together they block a second draw throughout.
    return this.rewards > 0 || MyClient.inst.underWay(code.TREASURE_HUNT_TURN_TABLE).length > 0;
  }

  override onLoad(): void {
    this.on(GameEvent.Update_FindTreasure_Draw_Info, this.onPrizes);
    this.on(code.TREASURE_HUNT_TURN_TABLE, this.onDrawn);
    this.addClickListener(this.btnStart, this.onStart);
    // Without prizes each cell gets null and hides itself, so the board stays empty until the list
    // arrives.
    this.posData = [];
    this.redraw();
    FindTreasureService.instance.net_drawInfo();
  }

  /** If the player closes the window early, the prize is shown at once. */
  override onHide(): void {
    // The timers stop first, so that no step runs on a hidden window.
    this.timers.removeAll(this);
    this.showReward();
  }

  private onPrizes(): void {
    const { itemId } = FindTreasureService.instance.drawInfo!;
    this.posData = itemId.map((id, place) => ({ id, index: place + 1, state: 0, effect: Effect.dark }));
    this.redraw();
  }

  private redraw(): void {
    for (const [place, cell] of this.cells.entries()) cell.data = this.posData[place] ?? null;
  }

  private onStart(): void {
    if (this.isLuck) TipsViewSystem.show("已经在抽奖中");
    else FindTreasureService.instance.net_draw();
  }

  private onDrawn({ params }: ServerMessageEvent<TurnTableRet>): void {
    this.rewards = params.itemId;
    if (!this.rewards) return;
    // An id that is not among the prizes gives 0. The light is never at 0 when it is compared, so
    // such a run goes on until giveUp ends it.
    this.isRewardIndex = this.posData.find(({ id }) => id === this.rewards)?.index ?? 0;
    this.lightPos = this.isMove = 0;
    this.timers.doTimer(stepTime, 0, this.onStep, this);
  }

  private onStep(): void {
    this.lightPos++;
    for (const prize of this.posData) {
      if (prize.index === this.lightPos) prize.effect = Effect.lit;
      else fade(prize);
    }
    this.redraw();
    // At least one full lap comes first. A lap takes nine steps, the ninth lighting no cell, so a
    // prize in cell 3 is reached after 9 + 3 = 12 steps, or 960 ms.
    if (this.isMove >= 1 && this.lightPos === this.isRewardIndex) return this.stopOnPrize();
    if (this.lightPos <= MAX_ITEM_INDEX) return;
    this.lightPos = 0;
    if (++this.isMove > longest) this.giveUp();
  }

  /**
   * Clearing `rewards` lets the player start another draw.
   */
  private giveUp(): void {
    this.timers.remove(this.onStep, this);
    this.rewards = this.lightPos = this.isMove = 0;
  }

  private stopOnPrize(): void {
    this.timers.remove(this.onStep, this);
    // Two more fades are enough: the cell just left is bright and turns faint, then dark. This
    // takes 160 ms and ends well before the window closes after 1000 ms.
    this.timers.doTimer(stepTime, 2, this.onTrail, this);
    this.timers.doTimer(restTime, 1, this.onEnd, this);
  }

  /** The cells behind the light go dark, and the prize stays lit. */
  private onTrail(): void {
    for (const prize of this.posData) if (prize.effect !== Effect.lit) fade(prize);
    this.redraw();
  }

  private onEnd(): void {
    this.close();
  }

  private showReward(): void {
    // The id is copied before the fields are reset, because the reset clears it.
    const prize = this.rewards;
    this.rewards = this.lightPos = this.isMove = this.isRewardIndex = 0;
    showPrize(prize);
  }
}
register("FindTreasureDrawView", FindTreasureDrawView);

/**
 * A cell goes from lit to bright, faint and dark, one step per call. Faint is handled apart
 * because adding one would leave the enum, and dark cells stay as they are.
 */
function fade(prize: Prize): void {
  if (prize.effect === Effect.faint) prize.effect = Effect.dark;
  else if (prize.effect !== Effect.dark) prize.effect++;
}
