import { table } from "#declarations/tables.ts";
import { medalSkills } from "./medals/skills.ts";
import { skillPassive } from "./skillPassive.ts";

/** A skill that medals can have. */
export interface RuneSkillRow {
  id: number;
  name: string;
  lv: number;
  desc: string;
  /** The picture without "_png". */
  icon: string;
  /** The passive skill whose attributes the wearer gets. */
  skillId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    runeSkill: RuneSkillRow;
  }
}

/** A medal without a skill names this one. Lists of skills begin behind it. */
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
