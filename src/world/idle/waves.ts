import { ConfigType } from "#declarations/ConfigType.ts";
import { MonsterMgr } from "#services/lookups/MonsterMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import { Behavior } from "../engine/behaviors/Behavior.ts";
import { CallbackBehavior, NearPoint, placeOf } from "../engine/behaviors/steps.ts";
import type { Entity } from "../engine/Entity.ts";
import { EffectComponent } from "../engine/looks/EffectComponent.ts";
import { Actor } from "../engine/units/Actor.ts";
import { CollisionBox2D, SizeBox } from "../engine/units/boxes.ts";
import { Warer } from "../engine/units/Warer.ts";
import { Camp, type HookWorld } from "../skills/HookWorld.ts";
import type { Level } from "./levels.ts";

export const viewWidth = 640;
const slotWidth = 60;
const monsterLayer = 4;

/** Chooses three kinds of monsters from the last stages. */
export function monsterKinds(stage: number): number[] {
  const kinds: number[] = [];
  for (let near = Math.max(1, stage - 3); near < Math.max(4, stage); near++) {
    const group = JsonTableMgr.getByKey(ConfigType.mainFb, near)?.unitId ?? 0;
    kinds.push(...(MonsterMgr.getMonsterRowArr(group) ?? []).filter((id) => id > 0));
  }
  Mathf.randomArray(kinds);
  while (kinds.length < 3) kinds.push(1);
  return kinds.slice(0, 3);
}

/** Puts a wave of monsters beyond the right edge of the view, with some in each row. */
export function makeWave(
  world: HookWorld,
  level: Level,
  kinds: readonly number[],
  rows: readonly number[],
  isFirst: boolean,
): void {
  const [first, spread] = level.ranges;
  const slots = Array.from({ length: Math.max(1, Math.ceil(spread / slotWidth)) }, (_, index) => {
    return first + slotWidth * index;
  });
  const begin = world.camera.state.x + first + viewWidth - (isFirst ? slots[0]! / 2 : 0);
  const counts = Object.keys(level.numsRates).map(Number);
  for (const row of rows) {
    const drawn = counts[Mathf.randomWeight(Object.values(level.numsRates))]!;
    const [least, greatest] = level.hpRates[drawn]!;
    for (const slot of Mathf.randomArray([...slots]).slice(0, drawn)) {
      const monster = createMonster(world, kinds[Mathf.random(0, kinds.length - 1)]!);
      placeOf(monster).copyPosition({ x: begin + slot, y: row + Mathf.randomRange(-50, 50) });
      monster.setPosition(placeOf(monster).x, placeOf(monster).y);
      const hp = Mathf.randomRange(least, greatest);
      Object.assign(monster.getComponent(Warer)!, { hp, maxhp: greatest });
      lurk(monster);
    }
  }
}

export const creatures = ["golem", "beast", "slime", "flyer"];

/**
 * The skeleton of a monster. In fights, monsters look like heroes with the same skills. Here they are small and walk
 * among the player's heroes, so they get the look of creatures in the colour of their camp.
 */
export function creatureOf(kind: number): string {
  const hero = JsonTableMgr.getByKey(ConfigType.monster, kind)?.heroID ?? 0;
  const camp = JsonTableMgr.getByKey(ConfigType.card, hero)?.camp ?? 1;
  // Both the hero's number and its star are used, because most of the numbers are small.
  const look = Math.floor(hero / 100) + hero;
  return `monster_${creatures[look % creatures.length]}_${camp}`;
}

function createMonster(world: HookWorld, kind: number): Entity {
  const unit = world.createUnit({ resource: creatureOf(kind) });
  Object.assign(unit.addComponent(SizeBox), { width: 20, height: 100, offsetY: -50 });
  unit.addComponent(EffectComponent);
  const box = unit.addComponent(CollisionBox2D);
  Object.assign(box.size, { width: 50, height: 100 });
  box.offset.y = -50;
  box.layer = monsterLayer;
  Object.assign(unit.getComponent(Warer)!, { camp: Camp.ENEMY, alerDistance: 10 });
  unit.getComponent(Actor)!.scale = 0.5;
  return unit;
}

/** The monster waits until the view is near, takes a step towards the heroes, and threatens them. */
function lurk(monster: Entity): void {
  const behavior = monster.getComponent(Behavior)!;
  const viewX = () => monster.world.camera.state.x;
  behavior.setBehavior([
    new CallbackBehavior((_, __, done) => {
      const isAtEdge = Math.abs(placeOf(monster).x - viewX() - viewWidth) < 100;
      done(isAtEdge ? null : true);
    }),
    new NearPoint(() => ({ x: placeOf(monster).x - 100, y: placeOf(monster).y }), true),
    new CallbackBehavior((_, __, done) => {
      if (!monster.getComponent(Warer)!.die) {
        monster.getComponent(Actor)!.action(`attack_${Mathf.random(1, 2)}`);
        behavior.setBehavior([new CallbackBehavior(leaveBehind)]);
      }
      done(true);
    }),
  ]);
  behavior.runNow();
}

/** Removes the monster if the view has left it behind. */
function leaveBehind(monster: Entity, _: unknown, done: (answer: true) => void): void {
  if (monster.world.camera.state.x - placeOf(monster).x > viewWidth) monster.world.removeEntity(monster);
  done(true);
}
