import { table } from "#declarations/tables.ts";
import { medalSkills } from "./medals/skills.ts";
import { skillPassive } from "./skillPassive.ts";

/** What a skill of medals is called and does. */
export interface MedalSkillRow {
  id: number;
  /** The passive skill that does it. */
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
