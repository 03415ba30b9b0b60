import type { StarRow } from "#services/heroes/heroTables.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";

/** What a star brings: a value before and after it. */
export type Gain = readonly [before: string, after: string];

/** The skill that gets better with each of these stars, by its place. */
const [firstPassiveStar, lastPassiveStar, activeStar] = [6, 8, 9];

function improvedSkill({ star, skill }: StarRow): string | undefined {
  const skills = skill.split(",");
  if (star >= firstPassiveStar && star <= lastPassiveStar)
    return SkillConfig.getSkill(skills[star - 4]!)?.name;
  return star === activeStar ? SkillConfig.getSkill(skills[1]!)?.name : undefined;
}

/** The comparisons, and the one line that stands by itself. */
export function gainsOfStar(present: StarRow, next: StarRow): { pairs: Gain[]; line: string } {
  const lines = next.desc.split("|");
  const skill = improvedSkill(present);
  if (skill) lines.push(`${skill}:,2级,3级`);
  const parts = lines.map((text) => text.split(","));
  return {
    pairs: parts
      .filter((line) => line.length > 1)
      .map(([name, before, after]): Gain => [`${name}${before}`, `${name}${after ?? before}`]),
    line: parts.findLast((line) => line.length === 1)?.[0] ?? "",
  };
}
