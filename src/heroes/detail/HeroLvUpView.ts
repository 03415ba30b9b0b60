/*
 * Puts two hero cells, levels and powers side by side and names the new skill, if there is one.
 * Everything is filled once on loading from the two records in the window's data, and hiding the
 * window clears the shared HeroCultivateData.upHero.
 */
import type { HeroLvUpView as layout } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import type { OldHero } from "#services/heroes/older/OlderHeroes.ts";
import { R } from "#shell/ui/R.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HeroConfigs } from "../rules/HeroConfigs.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";

/** Compares a hero before and after its promotion. */
export class HeroLvUpView extends windowOf<typeof layout, "heroBefore" | "heroAfter">(
  "HeroCultivate/HeroLvUpView",
  "DIALOG",
) {
  heroBefore = onChild(CardItemRender2);
  heroAfter = onChild(CardItemRender2);

  override onLoad(): void {
    this.addClickListener(this.btnSure, () => this.close());
    // upHero is the state before and card the one after. The two records name their fields
    // differently: defId and power on one side, heroID and battlePower on the other.
    const { upHero, card }: { upHero: NewCardData; card: OldHero } = this.data;
    const { defId, star, level, power } = upHero;
    this.heroBefore.data = { id: "", defId, star, level };
    this.heroAfter.data = { id: "", defId: card.heroID, star: card.starMax, level: card.level };
    this.oldLevelTxt.text = String(level);
    this.newLevelTxt.text = String(card.level);
    this.oldPowerTxt.text = overLength(power);
    this.newPowerTxt.text = overLength(card.battlePower);
    // Compares the two hero forms; of the result, just skillId2 is shown.
    this.showSkill(HeroConfigs.getHeroSkillDiff(defId, card.heroID).skillId2);
  }

  private showSkill(id: number): void {
    const skill = id ? SkillConfig.getSkill(id) : undefined;
    // An ID of 0 and an ID without a skill row both count as no change.
    this.pages.skill = skill ? "changed" : "same";
    if (!skill) return;
    this.skillIcon.url = R.getSkillIconURL(skill.icon);
    this.skillTxt.text = `新技能：${skill.name}`;
  }

  override onHide(): void {
    HeroCultivateData.upHero = null;
  }
}
register("HeroLvUpView", HeroLvUpView);
