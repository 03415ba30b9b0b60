/*
 * Derives the older hero rows from `card`, leaving out cards whose type is 0 and passing the type
 * of the others on as `job`.
 */
import { table } from "#declarations/tables.ts";
import { card } from "./card.ts";

/** The heroes in an older form, which some screens still use. The ids are the same as in `card`. */
export interface HeroRow {
  id: number;
  name: string;
  star: number;
  race: number;
  job: number;
  color: number;
  head: number;
  dragonBones: string;
  base_hero: number;
  shin_id: number;
  normalSkill: number;
  activeSkill: number;
  passiveSkill1: number;
  passiveSkill2: number;
  passiveSkill3: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    hero: HeroRow;
  }
}

export const hero = table(
  "hero",
  ["id"],
  card.rows
    .filter(({ type }) => type)
    .map(({ id, name, star, race, type, color, head, dragonBones, base_hero, shin_id, skills }) => {
      // The order of the numbers in `skills` gives each its role: normal, active, then three
      // passive ones. The text needs at least five of them, since the `!` below checks nothing at
      // run time.
      const [normalSkill, activeSkill, passiveSkill1, passiveSkill2, passiveSkill3] = skills
        .split(",")
        .map(Number);
      return {
        id,
        name,
        star,
        race,
        job: type,
        color,
        head,
        dragonBones,
        base_hero,
        shin_id,
        normalSkill: normalSkill!,
        activeSkill: activeSkill!,
        passiveSkill1: passiveSkill1!,
        passiveSkill2: passiveSkill2!,
        passiveSkill3: passiveSkill3!,
      };
    }),
);
