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

/** The reasons for an unusual speed. */
enum Pace {
  /** The hero returns to its place in the view. */
  RETURN = 1,
  /** The hero runs towards a monster. */
  RUSH,
}

/** The usual place of heroes, measured from the left edge of the view. */
export const heroPlace = 220;
/** Further left, heroes are half outside or below icons. They catch up before they fight. */
const leftmost = 110;
/** Heroes that are further right attack every enemy they see. */
const farAhead = 450;
const [fightFrom, seen, edge] = [500, 640, 580];

const anchorOf = (unit: Entity) => unit.world.camera.state.x + heroPlace;

/** The hero walks at another speed until `isOver` returns true. */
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

/** The hero catches up with the view, or waits for it. */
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

/**
 * Whether the hero can attack the nearest enemy from its position. If not, and if the enemy is near, the hero runs
 * towards it.
 */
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
  // Enemies at the edge of the view come nearer by themselves.
  if (placeOf(enemy).x - state.x > edge) return false;
  const { speed2 } = unit.getComponent(HeroData)!;
  changePace(unit, Pace.RUSH, speed2, () => {
    const isThere = enemy.disposed || placeOf(enemy).x - placeOf(unit).x < reach;
    // Decides at once, so that the hero does not run into the enemy.
    if (isThere) frames.beforeDraw(() => unit.getComponent(Behavior)?.runNow());
    return isThere;
  });
  return false;
}

/** The hero fights enemies that come near. Otherwise it walks on in its place. */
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

/** The hero runs out of the view and is then removed. */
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
