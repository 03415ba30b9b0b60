import { register } from "#declarations/classes.ts";
import { airKey, lands } from "#declarations/lands.ts";
import { Container } from "#engine/Container.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import { tween } from "#engine/Tween.ts";
import { Loader } from "#kit/Loader.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import type { Entity } from "../engine/Entity.ts";
import { Node } from "../engine/nodes/Node.ts";
import { Warer } from "../engine/units/Warer.ts";
import { addLayers, showGrounds } from "../landscape/layers.ts";
import { Camp, HookWorld } from "../skills/HookWorld.ts";
import { dropMoney } from "./drops.ts";
import { heroPlace, leave, roam } from "./heroBehavior.ts";
import { chooseSkill, createHero, lineups, threeOf } from "./heroes.ts";
import { HookWorldPopupTextManager } from "./HookWorldPopupTextManager.ts";
import { landOf, levelOf } from "./levels.ts";
import { makeWave, monsterKinds } from "./waves.ts";

/** The height of the upper one of the three rows of heroes and monsters. */
const STARTY = 650;
const rows = [STARTY, STARTY + 130, STARTY + 260];
/**
 * Where new heroes start after a change of the lineup. They are so far outside that the old ones are gone before they
 * become visible.
 */
const startOutside = -320;
const collectedAt = 950;
/** In milliseconds: how long a killed unit needs to fall down. */
const fallTime = 1050;

interface Blow {
  killer: number;
  dead: number;
}

/**
 * The idle world: three heroes from the player's lineup walk through the present land and fight the monsters they
 * meet.
 *
 * How a window uses it: it loads the package "BattleUI", creates the scene with its own size, adds it to its layer,
 * calls `onLoad` once, and moves the scene to y −200. When the window loses the focus, it calls `freeze`. When it gets
 * the focus again, it calls `unfreeze`, and half a second later `checkHeroLinesup`. At the end it calls `dispose`.
 * While the scene is on the stage and not frozen, it runs one step per frame. Its speeds are made for 60 frames a
 * second.
 */
export class HookWorldScene extends Container {
  readonly world = this.addChild(new HookWorld());
  /** Moves with the view. */
  private readonly air = this.addChild(new Loader());
  private readonly popupManager = new HookWorldPopupTextManager(this.addChild(new Container()));
  private heros: Entity[] = [];
  private lastLineupHeroIds: number[] = [];
  private countWave = 0;
  private lastArea = 0;
  private layers: Entity[] = [];
  private frozen = false;

  constructor(
    private readonly sceneWidth: number,
    _sceneHeight: number,
  ) {
    super();
    this.touchable = false;
    this.on("addedToStage", () => frames.tick(this.step, this));
    this.on("removedFromStage", this.rest, this);
  }

  onLoad(): void {
    const { world } = this;
    this.layGround();
    this.makeHeroes(heroPlace);
    this.nextWave();
    world.on("warer.dead", this.onDead, this);
    world.on("warer.hurt", this.onHurt, this);
  }

  private step(): void {
    if (this.frozen) return;
    this.world.step();
    // Monsters that the view has left behind are removed without an event. So this checks whether the next wave is
    // due.
    if (this.world.ticks % 60 === 0) this.replaceWave();
  }

  private rest(): void {
    frames.untick(this.step, this);
    this.popupManager.clear();
  }

  freeze(): void {
    this.frozen = true;
    this.world.hold(true);
  }

  unfreeze(): void {
    this.frozen = false;
    this.world.hold(false);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.rest();
    this.world.dispose();
    super.dispose();
    DragonBonesLoader.clearDisplayPool();
    Node.clearPool();
  }

  // The ground

  private layGround(): void {
    const { camera } = this.world;
    this.lastArea = landOf(MyData.user.barrierID);
    const { bgs, move } = levelOf(this.lastArea);
    this.layers = addLayers(this.world, bgs);
    this.showLand();
    camera.translationToMotion(Number.MAX_VALUE, 0, 0, move || 2);
  }

  /** Shows the pictures of the present land. */
  private showLand(): void {
    const land = lands[this.lastArea - 1] ?? lands[0];
    this.air.url = airKey(land.air);
    showGrounds(this.layers, levelOf(this.lastArea).bgs, this.stage?.width ?? this.sceneWidth);
  }

  // Heroes and monsters

  private makeHeroes(from: number): void {
    const { world } = this;
    this.lastLineupHeroIds = lineups.heroes();
    this.heros = threeOf(this.lastLineupHeroIds).map((hero, row) =>
      createHero(world, hero, world.camera.state.x + from, rows[row]!),
    );
    for (const hero of this.heros) roam(hero);
  }

  private nextWave(): void {
    const { barrierID, getResBarrierID } = MyData.user;
    const level = levelOf(landOf(Math.max(1, barrierID - 1)));
    makeWave(this.world, level, monsterKinds(getResBarrierID), rows, this.countWave === 0);
    this.countWave++;
  }

  /** Starts the next wave when no monster of the last one is alive. */
  private replaceWave(): void {
    const isEnemy = (unit: Entity) => {
      const { camp, hp } = unit.getComponent(Warer)!;
      return camp === Camp.ENEMY && hp > 0;
    };
    if (!this.world.getUnits().some(isEnemy)) this.nextWave();
  }

  /** Adapts the scene to a new land or a changed lineup. */
  checkHeroLinesup(): void {
    const land = landOf(MyData.user.barrierID);
    if (this.stage && land !== this.lastArea) {
      this.lastArea = land;
      this.showLand();
    }
    if (lineups.heroes().join() === this.lastLineupHeroIds.join()) return;
    for (const hero of this.heros) leave(hero);
    this.makeHeroes(startOutside);
  }

  private onDead({ data }: EngineEvent<Blow>): void {
    const { world } = this;
    const killer = world.getUnit(data.killer);
    if (killer) chooseSkill(killer);
    this.replaceWave();
    const fallen = world.getEntity(data.dead)!;
    tween(fallen).wait(fallTime).to({ alpha: 0 }, 400);
    const { sceneWidth } = this;
    dropMoney(world, this, fallen, {
      most: 2,
      scale: 1.25,
      goal: { x: sceneWidth / 2, y: collectedAt },
      flight: 500,
    });
  }

  /** Shows a number that depends on the player's power. The damage itself is a fraction of 1 here. */
  private onHurt({ data }: EngineEvent<{ value: number; x: number; y: number }>): void {
    const { state } = this.world.camera;
    const power = 0.6 * MyData.user.battlePower || 1000;
    const number = Math.floor(data.value * power * Mathf.randomRange(0.5, 1.5));
    this.popupManager.popupText(String(number), data.x - state.x, data.y - state.y - 50);
  }
}
register("HookWorldScene", HookWorldScene);
declare module "#declarations/classes.ts" {
  interface Classes {
    HookWorldScene: typeof HookWorldScene;
  }
}
