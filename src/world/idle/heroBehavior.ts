import { frames } from "#engine/frames.ts";
import { Behavior } from "../engine/behaviors/Behavior.ts";
import {
  CallbackBehavior,
  distanceOf,
  firstOf,
  GetEnemiesInRect,
  GetUnitsInAlert,
  NearPoint,
  placeOf,
  StopMove,
} from "../engine/behaviors/steps.ts";
import type { Entity } from "../engine/Entity.ts";
import { Buffer } from "../engine/units/Buffer.ts";
import { Mover } from "../engine/units/Mover.ts";
import { HookSkillControl } from "../skills/HookSkillControl.ts";
import { KillTarget } from "../skills/KillTarget.ts";
import { HeroData } from "./HeroData.ts";

/** What changes a hero's speed for a while. */
enum Pace {
  /** Back to its place in the view. */
  RETURN = 1,
  /** Towards a monster. */
  RUSH,
}

/** Where heroes walk, seen from the left edge of the view. */
export const heroPlace = 220;
/** Further left they are half outside or under the icons: there they catch up before they fight. */
const leftmost = 110;
/** From here on they shoot at whatever they see. */
const farAhead = 450;
const [fightFrom, seen, edge] = [500, 640, 580];

const anchorOf = (unit: Entity) => unit.world.camera.state.x + heroPlace;

/** Walks at another speed until `isOver`. */
function changePace(unit: Entity, id: Pace, speed: number, isOver: () => boolean): void {
  const mover = unit.getComponent(Mover)!;
  const buffer = unit.getComponent(Buffer)!;
  buffer.addBuff({
    id,
    onAdded: () => {
      mover.actions.push(speed > 0 ? "rush" : "slow");
      mover.speed = speed;
    },
    onUpdate: () => isOver() && buffer.delBuff(id),
    onRemoved: () => {
      mover.actions.pop();
      mover.speed = unit.getComponent(HeroData)!.speed1;
    },
  });
}

/** Catches up with the others or lets them come. */
function returnToPlace(unit: Entity): void {
  const buffer = unit.getComponent(Buffer)!;
  if (buffer.hasBuff(Pace.RUSH)) return;
  const ahead = placeOf(unit).x - anchorOf(unit);
  if (Math.abs(ahead) < 5) return;
  const { speed2, speed3 } = unit.getComponent(HeroData)!;
  const speed = ahead > 0 ? speed3 : speed2;
  buffer.delBuff(Pace.RETURN);
  changePace(unit, Pace.RETURN, speed, () => {
    const rest = placeOf(unit).x - anchorOf(unit);
    if ((ahead > 0 ? rest : -rest) > Math.abs(speed)) return false;
    placeOf(unit).x = anchorOf(unit);
    return true;
  });
}

/** Whether the nearest enemy can be attacked from here. If not, and it is near, the hero rushes at it. */
function isInReach(unit: Entity, enemy: Entity): boolean {
  const buffer = unit.getComponent(Buffer)!;
  const { state } = unit.world.camera;
  const isAhead = placeOf(unit).x - state.x > farAhead;
  const { skill } = unit.getComponent(HookSkillControl)!;
  const reach = isAhead && !skill?.isBlade ? seen : (skill?.range ?? 0);
  const distance = distanceOf(unit, enemy);
  if (distance > fightFrom) {
    buffer.delBuff(Pace.RETURN);
    return false;
  }
  if (distance <= reach) return true;
  // Whoever is still at the edge of the view comes nearer without that.
  if (placeOf(enemy).x - state.x > edge) return false;
  const { speed2 } = unit.getComponent(HeroData)!;
  changePace(unit, Pace.RUSH, speed2, () => {
    const isThere = enemy.disposed || placeOf(enemy).x - placeOf(unit).x < reach;
    // Before it runs into the enemy.
    if (isThere) frames.beforeDraw(() => unit.getComponent(Behavior)?.runNow());
    return isThere;
  });
  return false;
}

/** Fights whoever comes near, and otherwise walks on in its place. */
export function roam(unit: Entity): void {
  const behavior = unit.getComponent(Behavior)!;
  behavior.setBehavior([
    new CallbackBehavior((unit, _, done) => {
      returnToPlace(unit);
      done();
    }),
    [
      new GetEnemiesInRect({ x: 0, y: -50, width: 800, height: 100 }),
      new GetUnitsInAlert(),
      new CallbackBehavior((unit, enemies, done) => {
        if (placeOf(unit).x - unit.world.camera.state.x < leftmost) return done(null);
        unit.getComponent(Buffer)!.delBuff(Pace.RETURN);
        const enemy = firstOf(unit, enemies);
        done(enemy && isInReach(unit, enemy) ? enemies : null);
      }),
      new StopMove(),
      new KillTarget(),
    ],
    new NearPoint(() => ({ x: placeOf(unit).x + 2000, y: placeOf(unit).y })),
  ]);
  behavior.runNow();
}

/** Runs out of the view and is gone. */
export function leave(unit: Entity): void {
  unit.getComponent(Behavior)!.setBehavior([
    new CallbackBehavior((unit) => {
      const buffer = unit.getComponent(Buffer)!;
      buffer.delBuff(Pace.RUSH);
      buffer.delBuff(Pace.RETURN);
      const { x, y } = placeOf(unit);
      const mover = unit.getComponent(Mover)!;
      mover.speed = unit.getComponent(HeroData)!.speed2;
      const walk = mover.moveTo(x - 640, y);
      walk.then(() => unit.world.removeEntity(unit));
    }),
  ]);
}
