import { ConfigType } from "#declarations/ConfigType.ts";
import { Container } from "#engine/Container.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { Entity } from "../engine/Entity.ts";
import { EffectComponent } from "../engine/looks/EffectComponent.ts";
import { Actor } from "../engine/units/Actor.ts";
import { Mover } from "../engine/units/Mover.ts";
import { Transformer } from "../engine/units/Transformer.ts";
import { Warer } from "../engine/units/Warer.ts";
import type { Level } from "../idle/levels.ts";
import { Scrollable } from "../landscape/Scrollable.ts";
import { TiledMap } from "../landscape/TiledMap.ts";
import { HookSkillControl } from "../skills/HookSkillControl.ts";
import { HookWorld } from "../skills/HookWorld.ts";

const sceneSize = { width: 640, height: 372 };
/** The height of the ground on which the figures stand. */
const ground = 310;
/** The hero's place, measured from the left edge of the view. */
const heroPlace = 100;
const enemyStart = 750;
const enemyPlace = 620;
const [enemyModel, enemySkill] = ["hero_ldl", 5201];
/** Enough damage to kill any figure. */
const deadly = 10_000;
const [right, left] = [180, -180];
const [walking, rushing] = [2, 9];
/** The hero walks on during an attack. This distance keeps it from walking into the enemy. */
const room = 80;

const xOf = (unit: Entity) => unit.getComponent(Transformer)!.x;

/** Two figures fight in a land that moves past them. The server has already decided who wins. */
export class FastFightScene extends Container {
  readonly world = this.addChild(new HookWorld());
  /** Called when one of the two has fallen. `fallen` gives its position. */
  onFallen?: (isEnemy: boolean, fallen: Entity) => void;
  private hero?: Entity;
  private enemy?: Entity;
  /** The figure that attacks when the two have met. */
  private attacker?: Entity;

  constructor() {
    super();
    this.clipTo({ x: 0, y: 0, ...sceneSize });
    this.world.on("warer.deaded", this.onDeaded, this);
  }

  layGround({ bgs1, move }: Level): void {
    const { world } = this;
    const [resource, factor, y, tileWidth, tileHeight] = bgs1;
    const layer = world.createEntity();
    layer.y = y;
    layer.srcZindex = deadly;
    const map = layer.addComponent(TiledMap);
    map.setup(resource, sceneSize.width + tileWidth, tileHeight, tileWidth, tileHeight);
    const scrollable = layer.addComponent(Scrollable);
    scrollable.camareState = world.camera.state;
    scrollable.onScroll = (x) => {
      map.scroll(x * factor, 0);
      map.tilesContainer.x = -map.model.offsetX;
      layer.x = x;
    };
    world.camera.translationToMotion(Number.MAX_VALUE, 0, 0, move);
  }

  /** Adds the player's hero, who always walks to the right. */
  addHero(card: number): void {
    const row = JsonTableMgr.getByKey(ConfigType.card, card);
    const skills = JsonTableMgr.getByKey(ConfigType.cardStar, row?.starBaseDefId)?.skill ?? "";
    this.hero = this.addFighter(row?.dragonBones ?? "", heroPlace, Number.parseInt(skills), right);
    this.hero.getComponent(Mover)!.moveTo(Number.MAX_VALUE, ground);
  }

  private addFighter(resource: string, place: number, skill: number, face: number): Entity {
    const { world } = this;
    const unit = world.createUnit({ resource }, { x: world.camera.state.x + place, y: ground });
    const control = unit.addComponent(HookSkillControl);
    control.createSkill(skill);
    if (control.skill) control.skill.hurtPoint = deadly;
    unit.addComponent(EffectComponent);
    Object.assign(unit.getComponent(Actor)!, { status: "wait", face, scale: 0.8 });
    unit.getComponent(Mover)!.speed = walking;
    return unit;
  }

  /** Adds an enemy and lets the winner attack. Returns false if there are no figures for the fight. */
  duel(heroWins: boolean, model = enemyModel): boolean {
    const { hero, world } = this;
    if (!this.enemy) {
      this.enemy = this.addFighter(model, enemyStart, enemySkill, left);
      this.enemy.getComponent(Warer)!.hp = deadly;
      this.enemy.getComponent(Mover)!.moveTo(world.camera.state.x + enemyPlace, ground);
    }
    if (!hero) return false;
    this.attacker = heroWins ? hero : this.enemy;
    return true;
  }

  step(): void {
    this.meet();
    this.world.step();
  }

  /** The enemy runs towards the hero until the winner can reach the other. */
  private meet(): void {
    const { hero, enemy, attacker } = this;
    if (!hero || !enemy || !attacker) return;
    const distance = xOf(enemy) - xOf(hero);
    const mover = enemy.getComponent(Mover)!;
    const control = attacker.getComponent(HookSkillControl)!;
    if (distance > (control.skill?.range ?? 0) + room) {
      mover.speed = rushing;
      mover.moveTo(xOf(hero), ground);
      return;
    }
    this.attacker = undefined;
    mover.stopMove();
    control.kill([attacker === hero ? enemy : hero]);
  }

  private onDeaded({ data }: EngineEvent<{ node: Entity }>): void {
    const isEnemy = data.node === this.enemy;
    if (isEnemy) this.enemy = undefined;
    else this.hero = undefined;
    this.onFallen?.(isEnemy, data.node);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.world.dispose();
    super.dispose();
  }
}
