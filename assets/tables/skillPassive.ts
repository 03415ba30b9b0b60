/*
 * Turns several sources of skills into one table of attribute bonuses. The skills of heroes and
 * medals pass through `row`, which picks the values of one level and writes them both as text and
 * as `attr`. The other three lists are spread in unchanged, so they must already have the form of
 * finished rows.
 */
import { table } from "#declarations/tables.ts";
import { attrType } from "./attrType.ts";
import { suitSkills } from "./bloodWeapons/skills.ts";
import { type PassiveSkill, passives } from "./heroes/passives.ts";
import { passiveId } from "./heroes/skillIds.ts";
import { medalSkills } from "./medals/skills.ts";
import { planetPassives } from "./planesSkill.ts";
import { soulPowerSkills } from "./skyWarAdd.ts";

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

/**
 * The values of each attribute by level. Index 0 belongs to level 1, so a list needs at least as
 * many values as the skill has levels.
 */
type Values = Record<number, readonly number[]>;

/**
 * Writes each value as thousandths (kind 2): at level 2, `{ 217: [20, 40] }` gives "217_2_40" and
 * a text with 4%. Several attributes are joined by commas.
 */
function row(id: number, name: string, skillLv: number, icon: string, attributes: Values): SkillPassiveRow {
  const values = Object.entries(attributes).map(
    ([attribute, levels]) => [Number(attribute), levels[skillLv - 1]!] as const,
  );
  return {
    id,
    name,
    skillLv,
    icon: `skill_${icon}`,
    desc: values.map(([attribute, value]) => `${names.get(attribute)}提升${value / 10}%`).join("，"),
    attr: values.map(([attribute, value]) => `${attribute}_2_${value}`).join(),
  };
}

const heroRows = Object.entries(passives).flatMap(([skill, { name, attributes }]) =>
  [1, 2, 3].map((level) =>
    row(passiveId(skill as PassiveSkill, level), name, level, skill, attributes as Values),
  ),
);
const medalRows = medalSkills.map(({ passive, name, level, icon, attributes }) =>
  row(passive, name, level, icon, attributes),
);

export const skillPassive = table(
  "skillPassive",
  ["id"],
  [...heroRows, ...medalRows, ...suitSkills, ...soulPowerSkills, ...planetPassives],
);
