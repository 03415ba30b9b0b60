import type { StarRow } from "#services/heroes/heroTables.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";

/** An attribute before and after the new star. */
export type Gain = readonly [before: string, after: string];

/** The first and last star that improve a passive skill, and the one that improves the active skill. */
const [firstPassiveStar, lastPassiveStar, activeStar] = [6, 8, 9];

function improvedSkill({ star, skill }: StarRow): string | undefined {
  const skills = skill.split(",");
  if (star >= firstPassiveStar && star <= lastPassiveStar)
    return SkillConfig.getSkill(skills[star - 4]!)?.name;
  return star === activeStar ? SkillConfig.getSkill(skills[1]!)?.name : undefined;
}

/** Returns the comparisons, and the one line that has nothing to compare. */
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
