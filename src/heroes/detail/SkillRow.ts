import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { Button } from "#kit/Button.ts";
import type { ShownHero } from "./detailRecords.ts";
import { type ShownSkill, shownSkills } from "./heroSkills.ts";

/** The skills of a hero. A tap on one opens its description. */
export class SkillRow {
  private hero?: ShownHero;
  private skills: ShownSkill[] = [];

  constructor(private readonly buttons: readonly Button[]) {
    for (const [index, button] of buttons.entries())
      button.on("touchTap", () => this.tell(this.skills[index]), this);
  }

  /** Shows a hero at a star and a step, given as the ids of their table rows. */
  show(hero: ShownHero, starId: number, stepId: number): void {
    this.hero = hero;
    this.skills = shownSkills(starId, stepId);
    for (const [index, button] of this.buttons.entries()) {
      const skill = this.skills[index];
      button.visible = !!skill;
      if (skill) Object.assign(button, { icon: skill.icon, title: skill.desc, grayed: !skill.isOpen });
    }
  }

  private tell(skill?: ShownSkill): void {
    if (!skill) return;
    const { id, defId, targetHeroID, star } = this.hero!;
    const { id: skillID, type, skillLv } = skill;
    openScreen(WindowType.SkillTipsView, {
      id: id || null,
      defId,
      targetHeroID,
      star,
      skillID,
      type,
      skillLv,
      isAddSkill: false,
    });
  }
}
