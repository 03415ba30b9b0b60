import type { Weapon } from "#assets/art/heroLook.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { common } from "../common.ts";
import { actives, type ActiveSkill, attacks } from "./actives.ts";
import { type PassiveSkill, passives, passivesOf } from "./passives.ts";
import type { HeroPlan } from "./roster.ts";

/*
 * Ids follow from the order of the skills, so new ones go to the end of their list. The last digit is the level; one of 0
 * would be left out of the levels that the skill tips list.
 */
const place = (skills: object, key: string) => Object.keys(skills).indexOf(key) * 10;
export const attackId = (weapon: Weapon) => 1001 + place(attacks, weapon);
export const activeId = (skill: ActiveSkill, level: number) => 2000 + place(actives, skill) + level;
export const passiveId = (skill: PassiveSkill, level: number) => 3000 + place(passives, skill) + level;

type Slot = "activeSkill" | "passiveSkill1" | "passiveSkill2" | "passiveSkill3";
/** The stars from which each skill has its levels. */
const levelStars: Record<Slot, number[]> = common.rows.find(({ id }) => id === Enumcommon.ID_2102)!.common;
const levelOf = (slot: Slot, star: number) => levelStars[slot].filter((from) => star >= from).length || 1;

/** The five skills of a hero at a star; 0 where it has none yet. */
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
