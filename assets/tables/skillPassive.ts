import { table } from "#declarations/tables.ts";
import { attrType } from "./attrType.ts";
import { type PassiveSkill, passives } from "./heroes/passives.ts";
import { passiveId } from "./heroes/skillIds.ts";

/** One level of a skill that raises attributes. */
export interface SkillPassiveRow {
  id: number;
  name: string;
  skillLv: number;
  icon: string;
  desc: string;
  /** Attribute, kind (1 flat, 2 thousandths) and value. */
  attr: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    skillPassive: SkillPassiveRow;
  }
}

const names = new Map(attrType.rows.map(({ id, name }) => [id, name]));

const heroRows = Object.entries(passives).flatMap(([skill, { name, attributes }]) =>
  [1, 2, 3].map((skillLv) => {
    const values = Object.entries(attributes).map(
      ([id, levels]) => [Number(id), levels[skillLv - 1]!] as const,
    );
    return {
      id: passiveId(skill as PassiveSkill, skillLv),
      name,
      skillLv,
      icon: `skill_${skill}`,
      desc: values.map(([id, value]) => `${names.get(id)}提升${value / 10}%`).join("，"),
      attr: values.map(([id, value]) => `${id}_2_${value}`).join(),
    };
  }),
);

export const skillPassive = table("skillPassive", ["id"], heroRows);
