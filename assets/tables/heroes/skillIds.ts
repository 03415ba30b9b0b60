import type { Weapon } from "#assets/art/heroLook.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { common } from "../common.ts";
import { actives, type ActiveSkill, attacks } from "./actives.ts";
import { type PassiveSkill, passives, passivesOf } from "./passives.ts";
import type { HeroPlan } from "./roster.ts";

/*
 * The ids depend on the order of the skills. So add new skills at the end of their list. The last digit is the level.
 * It begins with 1, because the descriptions of skills leave out the level 0.
 */
const place = (skills: object, key: string) => Object.keys(skills).indexOf(key) * 10;
export const attackId = (weapon: Weapon) => 1001 + place(attacks, weapon);
export const activeId = (skill: ActiveSkill, level: number) => 2000 + place(actives, skill) + level;
export const passiveId = (skill: PassiveSkill, level: number) => 3000 + place(passives, skill) + level;

type Slot = "activeSkill" | "passiveSkill1" | "passiveSkill2" | "passiveSkill3";
/** The stars at which each skill reaches its levels. */
const levelStars: Record<Slot, number[]> = common.rows.find(({ id }) => id === Enumcommon.ID_2102)!.common;
const levelOf = (slot: Slot, star: number) => levelStars[slot].filter((from) => star >= from).length || 1;

/** The five skills of a hero with a certain star. 0 stands for a skill that is still locked. */
export function skillsOf(hero: HeroPlan, star: number): number[] {
  const [first, second, third] = passivesOf(hero);
  return [
    attackId(hero.weapon),
    activeId(hero.active, levelOf("activeSkill", star)),
    passiveId(first, levelOf("passiveSkill1", star)),
    hero.star >= 3 ? passiveId(second, levelOf("passiveSkill2", star)) : 0,
    star >= 6 ? passiveId(third, levelOf("passiveSkill3", star)) : 0,
  ];
}
