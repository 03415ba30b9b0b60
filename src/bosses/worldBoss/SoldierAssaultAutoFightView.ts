/*
 * Draws an automatic run that SoldierAssaultService carries out, and lets the player pause it,
 * resume it or end it by closing the window. The rounds and counters stay in the service; on each
 * SOLDIER_ASSAULT_FIGHT_INFO event they are read anew and drawn. A planned round also restarts the
 * progress bar, while a paused or finished run leads to a summary of the rewards. The duel in the
 * scene runs beside all this and is only kept going while the run is active.
 */
import type {
  AutoFightItem as cellLayout,
  SoldierAssaultAutoFightView as layout,
} from "#assets/ui/ActivityWonderfulView/worldBossDialogs.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { frames } from "#engine/frames.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellsOf } from "#home/rewards/rewardCells.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { dropMoney } from "#world/idle/drops.ts";
import { levelOf } from "#world/idle/levels.ts";
import { FastFightScene } from "#world/quickFight/FastFightScene.ts";
import { Change, pause, type Round } from "./AutomaticFights.ts";
import { looksOf, rules } from "./bosses.ts";
import { SoldierAssaultService } from "./SoldierAssaultService.ts";

const service = () => SoldierAssaultService.instance;
const land = 8;
/** The corner into which the coins fly. */
const purse = { x: 105, y: 85 };
/**
 * In milliseconds, between the change that pauses or ends a run and its summary.
 */
const summaryDelay = 200;

class SoldierAssaultAutoFightListRender extends cellOf<typeof cellLayout, Round>() {
  protected override createChildren(): void {
    this.listItem.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { status, isKill, count, lv, info, harm, jsonDrop } = this.data;
    // A round without a status is still to be fought, so isKill is not looked at until a status is
    // set.
    this.pages.cType = !status ? "waiting" : isKill ? "killed" : "done";
    this.listItem.data = cellsOf(jsonDrop);
    // Rounds are counted from 0 but shown from 1: count 4 is shown as 5.
    if (status) this.lblDesc.text = lang(788, count + 1, `Lv.${lv}${info?.bossName ?? ""}`, overLength(harm));
  }
}

/** Shows an automatic run. If the window is opened with a number alone, it starts a run with this many rounds. */
export class SoldierAssaultAutoFightView extends windowOf<typeof layout, "lblCost">(
  "ActivityWonderfulView/SoldierAssaultAutoFightView",
  "DIALOG",
  { packages: ["BattleUI"] },
) {
  lblCost = onChild(MoneyCostLabel);
  private duel: FastFightScene | undefined;
  /** How many kinds of items the last summary had. */
  private summed = 0;

  override onInit(): void {
    super.onInit();
    this.listItem.itemRenderer = SoldierAssaultAutoFightListRender;
    this.lblCost.disabledBar = this.lblCost.isShowMax = true;
    this.btnStop.on("touchTap", this.stopOrGoOn, this);
  }

  /**
   * A plain number as window data has no bossID, and neither has missing data. In both cases
   * today's boss from the service is taken.
   */
  private get boss(): number {
    return this.data?.bossID ?? service().curBoss;
  }

  override onLoad(): void {
    // An object or undefined turns into NaN here, and NaN > 0 is false. Such a window just shows
    // the run that the service already has.
    const count = Number(this.data);
    // The run has to start before draw() and wait(), which read its rounds from the service. The
    // listener is added after this line, so a change sent during the start would not reach
    // onChange(); the two calls below show that state instead.
    if (count > 0 && service().curBoss >= 0) service().startAutoFight(service().curBoss, count);
    this.on("SOLDIER_ASSAULT_FIGHT_INFO", ({ params }: { params: Change }) => this.onChange(params));
    this.summed = 0;
    this.lblCost.type = rules().useItem;
    this.enterScene();
    this.draw();
    this.wait();
  }

  // The rounds

  private draw(): void {
    const { autoFighting, autoFightCount, autoFightMaxCount, fightMap } = service();
    // Rounds left while nothing is fighting mean a pause: a count of 3 gives "paused", a count of
    // 0 gives "over".
    this.pages.cType = autoFighting ? "running" : autoFightCount ? "paused" : "over";
    this.listItem.data = [...(fightMap[this.boss] ?? [])];
    this.listItem.scrollToItem(this.listItem.numItems - 1);
    this.lblCost.max = autoFightMaxCount;
    this.lblCost.value = autoFightCount;
  }

  /** Fills the bar until the next round is requested. */
  private wait(): void {
    // Without this, the tween of the previous round could go on setting the value against the new
    // one.
    stopTweens(this.pgbBattle);
    const next = service().fightMap[this.boss]?.at(-1);
    // The last round in the list holds the time at which it is due. If pause were 5000 and 2000 ms
    // were left, the bar would start at 60 and fill up in these 2000 ms. A missing or past time
    // gives 0 ms left and thus a full bar.
    const left = Math.max(0, (next?.time ?? 0) - Date.now());
    this.pgbBattle.titleOf = () => "";
    Object.assign(this.pgbBattle, { max: 100, value: 100 * (1 - left / pause) });
    tween<ProgressBar>(this.pgbBattle).to({ value: 100 }, left);
  }

  private onChange(change: Change): void {
    this.draw();
    if (change === Change.planned) this.wait();
    const { autoFightCount, autoFighting } = service();
    // From here on, the run is either paused or over. Changes in a run that goes on need no more
    // than the drawing above.
    if (change === Change.planned || (autoFightCount && autoFighting)) return;
    const drops = service().getDropList(service().getFightInfo(this.boss));
    // A pause brings a summary only if there are more entries than in the last one: after a
    // summary of 4, a second pause with 4 shows nothing. At the end, a single entry is enough. A
    // finished run without rewards closes the window at once.
    if (drops.length > (autoFightCount ? this.summed : 0))
      TimerManager.ins().doTimer(summaryDelay, 1, this.sumUp, this);
    else if (!autoFightCount) this.close();
  }

  /** Shows all rewards of the run so far. */
  private sumUp(): void {
    // The rewards and the counter are read again, as the run may have moved on during the delay.
    const drops = service().getDropList(service().getFightInfo(this.boss));
    const isOver = !service().autoFightCount;
    this.summed = drops.length;
    FairyGUI.open([WindowType.GainitemView, drops]);
    if (isOver) this.close();
  }

  /**
   * Toggles between pause and run. After a pause, fightOn() does nothing because it checks
   * autoFighting; after a resume, it sets the duel going again.
   */
  private stopOrGoOn(): void {
    if (service().autoFighting) service().pauseAutoFight();
    else service().continueAutoFight();
    this.draw();
    this.fightOn();
  }

  // The duel in the background. It does not decide anything

  private enterScene(): void {
    const duel = new FastFightScene();
    duel.layGround(levelOf(land));
    const { WORLD_BOSS } = FightTypeEnum;
    const slots = serviceNamed("FightService").loadFightPos(WORLD_BOSS);
    // The first slot of the world boss line-up provides the hero. With an empty line-up, the scene
    // stays without one.
    const hero = Object.values(slots)[0]?.card.defId;
    if (hero) duel.addHero(hero);
    // Each fall starts the next duel, which keeps the scene busy until the run is paused or over.
    // Coins fly only when an enemy has fallen.
    duel.onFallen = (isEnemy, fallen) => {
      if (isEnemy) dropMoney(duel.world, this.ui!, fallen, { most: 5, scale: 1.5, goal: purse, flight: 800 });
      this.fightOn();
    };
    this.scene.addChild(duel);
    frames.tick(duel.step, duel);
    // fightOn() reaches the scene through this field, so it has to be set before the call below.
    this.duel = duel;
    this.fightOn();
  }

  private fightOn(): void {
    if (service().autoFighting) this.duel?.duel(true, looksOf(this.boss).star?.dragonBones);
  }

  override onHide(): void {
    const { duel } = this;
    // Once the field is empty, a late fightOn() has no scene to act on. The step is taken off the
    // frames before the scene is disposed of, so that it does not run on a disposed scene.
    this.duel = undefined;
    if (duel) frames.untick(duel.step, duel);
    duel?.dispose();
    stopTweens(this.pgbBattle);
    // A summary that is still waiting for its delay would otherwise open after the window is gone.
    TimerManager.ins().remove(this.sumUp, this);
    service().stopAutoFight();
    // The run has cost the boss health, so the page behind needs fresh numbers.
    service().requestBossInfo();
  }
}
register("SoldierAssaultAutoFightView", SoldierAssaultAutoFightView);
