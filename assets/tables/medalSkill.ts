import { table } from "#declarations/tables.ts";
import { medalSkills } from "./medals/skills.ts";
import { skillPassive } from "./skillPassive.ts";

/** The name and the effect of a medal skill. */
export interface MedalSkillRow {
  id: number;
  /** The passive skill with its effect. */
  skill_id: number;
  name: string;
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    medalSkill: MedalSkillRow;
  }
}

const passives = new Map(skillPassive.rows.map((row) => [row.id, row]));

export const medalSkill = table(
  "medalSkill",
  ["id"],
  medalSkills.map(({ id, passive }): MedalSkillRow => {
    const { name, desc } = passives.get(passive)!;
    return { id, skill_id: passive, name, desc };
  }),
);
