/*
 * Connects a boss in the running fight with its status view. `begin` builds the view, fills it
 * once and starts a timer; from then on `update` reads the hero from the scene at each tick until
 * the boss is dead or gone. `end` stops the timer and disposes of the view.
 */
import type { Container } from "#engine/Container.ts";
import { R } from "#shell/ui/R.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import type { BossInfo } from "../fights/records.ts";
import type { BattleScene } from "../replay/BattleScene.ts";
import { BossStatusView } from "./BossStatusView.ts";

const interval = 400;
const fullPower = 100;
const enemies = 2;

/** Keeps the bar of a boss up to date. */
export class BossPanel {
  private status: BossStatusView | null = null;

  constructor(
    private readonly place: Container,
    private readonly scene: BattleScene,
    private readonly boss: BossInfo,
  ) {}

  /**
   * Looked up anew at each use, so it is undefined whenever the scene has no hero in that slot.
   */
  private get hero() {
    return this.scene.getHero(enemies, this.boss.pos);
  }

  /** Starts as soon as the boss is in its place. */
  begin(): void {
    const { hero } = this;
    if (!hero) return;
    const status = (this.status = new BossStatusView());
    status.skinName = "BossStatus/BossStatusView";
    this.place.removeChildren();
    this.place.addChild(status.ui);
    status.onload();
    // Must follow `onload`, which clears the id.
    status.monsterID = this.boss.monsterID;
    status.updateProgressBloods(hero.hp, 0, hero.hpMax);
    // Must follow the health, because the shield is placed by the health bar's value and maximum.
    status.updateProgressShield(hero.shield, hero.hpMax);
    status.updateProgressAngry(hero.power, fullPower);
    status.updateListBuffer(hero.buffArr);
    status.updateHeadIcon(R.getHeroHeadUrl(hero.heroID));
    TimerManager.ins().doTimer(interval, 0, this.update, this);
  }

  private update(): void {
    const { hero, status } = this;
    if (!status) return;
    status.ui.visible = hero !== undefined;
    const isAlive = hero !== undefined && hero.hp > 0;
    if (isAlive) return status.updateAllDynamic(hero.hp, hero.power, Math.max(hero.shield, 0), hero.buffArr);
    // Empties the bars one last time before the timer stops.
    status.updateAllDynamic(0, 0, 0, []);
    TimerManager.ins().remove(this.update, this);
  }

  end(): void {
    TimerManager.ins().remove(this.update, this);
    this.status?.dispose();
  }
}
