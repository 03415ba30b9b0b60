import type { HeroSkill } from "#services/heroes/heroTables.ts";
import { getCardSkillsByStarAndStep } from "#services/heroes/heroTables.ts";
import { R } from "#shell/ui/R.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";

/** One of the hero's skills except the plain attack, as the windows of heroes show it. */
export interface ShownSkill {
  id: number;
  /** 1 for the active one, 2 to 4 for the passive ones. */
  type: number;
  icon: string;
  /** The level of the skill, or 0 if it is locked. */
  skillLv: number;
  isOpen: boolean;
  desc: string;
}

/** The steps that unlock the passive skills, in the order of the skills. */
const openingSteps: Record<number, string> = { 2: "1", 3: "3", 4: "5" };

function conditionOf({ isSpecial, index }: HeroSkill): string {
  if (isSpecial) return "6星解锁";
  return openingSteps[index] ? `${openingSteps[index]}阶解锁` : "";
}

export function shownSkills(starId: number, stepId: number): ShownSkill[] {
  return getCardSkillsByStarAndStep(starId, stepId)
    .slice(1)
    .flatMap((skill, place) => {
      const row = SkillConfig.getSkill(skill.skillId);
      if (!row) return [];
      const level = Number(row.skillLv);
      return {
        id: skill.skillId,
        type: place + 1,
        isOpen: skill.isOpen,
        skillLv: skill.isOpen ? level : 0,
        icon: row.icon ? R.getSkillIconURL(row.icon) : "",
        desc: skill.isOpen ? `${level}级` : conditionOf(skill),
      };
    });
}
