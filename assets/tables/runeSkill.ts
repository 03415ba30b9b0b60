import { table } from "#declarations/tables.ts";
import { medalSkills } from "./medals/skills.ts";
import { skillPassive } from "./skillPassive.ts";

/** A possible skill of medals. */
export interface RuneSkillRow {
  id: number;
  name: string;
  lv: number;
  desc: string;
  /** The picture without "_png". */
  icon: string;
  /** The passive skill with the attributes for the wearer. */
  skillId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    runeSkill: RuneSkillRow;
  }
}

/** Medals without a skill refer to this row. Lists of skills leave it out. */
const none: RuneSkillRow = { id: 0, name: "无", lv: 0, desc: "", icon: "", skillId: 0 };

const passives = new Map(skillPassive.rows.map((row) => [row.id, row]));

export const runeSkill = table(
  "runeSkill",
  ["id"],
  [
    none,
    ...medalSkills.map(({ id, name, level, passive }): RuneSkillRow => {
      const { desc, icon } = passives.get(passive)!;
      return { id, name, lv: level, desc, icon, skillId: passive };
    }),
  ],
);
