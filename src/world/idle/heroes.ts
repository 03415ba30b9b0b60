import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import type { Entity } from "../engine/Entity.ts";
import { Actor } from "../engine/units/Actor.ts";
import { SizeBox } from "../engine/units/boxes.ts";
import { Buffer } from "../engine/units/Buffer.ts";
import { Mover } from "../engine/units/Mover.ts";
import { Warer } from "../engine/units/Warer.ts";
import { Camp, type HookWorld } from "../skills/HookWorld.ts";
import { HookSkillControl } from "../skills/HookSkillControl.ts";
import { HeroData } from "./HeroData.ts";

export const lineups = {
  /** The heroes in the lineup for the main stages, in the order of their places. */
  heroes(): number[] {
    const slots = serviceIfLoaded("FightService")?.loadFightPos(FightTypeEnum.HOOK_BATTLE) ?? {};
    return Object.values(slots).flatMap((slot) => (slot?.card.defId ? [Number(slot.card.defId)] : []));
  },
};

/** Chooses three of the heroes at random. If there are fewer, others are added. */
export function threeOf(heroes: readonly number[]): number[] {
  const helpers: number[] = JsonTableMgr.getByKey(ConfigType.common, Enumcommon.ID_3002)?.common ?? [];
  const all = [...heroes];
  while (all.length < 3) all.push(helpers[Mathf.random(0, helpers.length - 1)]!);
  return Mathf.randomArray(all).slice(0, 3);
}

/** The skeleton of a hero at its first star. */
export function skeletonOf(hero: number): string {
  const card = JsonTableMgr.getByKey(ConfigType.card, hero);
  return JsonTableMgr.getByKey(ConfigType.cardStar, card?.starBaseDefId)?.dragonBones ?? "";
}

const sideView = 180;

export function createHero(world: HookWorld, hero: number, x: number, y: number): Entity {
  const unit = world.createUnit({ resource: skeletonOf(hero) }, { x, y });
  unit.setPosition(x, y);
  unit.addComponent(HookSkillControl);
  unit.addComponent(Buffer);
  Object.assign(unit.addComponent(SizeBox), { width: 20, height: 20, offsetY: -20 });
  Object.assign(unit.getComponent(Warer)!, { camp: Camp.HERO, alerDistance: 700 });
  Object.assign(unit.getComponent(Actor)!, { status: "wait", face: sideView, scale: 0.5 });
  unit.getComponent(Mover)!.speed = 2;
  const skills = JsonTableMgr.getByKey(ConfigType.card, hero)?.skills.split(",").map(Number) ?? [];
  Object.assign(unit.addComponent(HeroData), {
    speed1: 2,
    speed2: 8,
    speed3: -2,
    skills: skills.slice(0, 2),
  });
  chooseSkill(unit);
  return unit;
}

/** Chooses the usual skill four times out of five. The second one is left out if it only heals. */
export function chooseSkill(unit: Entity): void {
  const [usual, other] = unit.getComponent(HeroData)!.skills;
  const isOther = Math.random() > 0.8 && JsonTableMgr.getByKey(ConfigType.skillActive, other)?.hurt;
  unit.getComponent(HookSkillControl)!.createSkill((isOther ? other : usual)!);
}
