/*
 * Describes a skill in a tips window, either alone or with a row for each level. The content is
 * emptied first; then a subject without defId gets the plain description, and one with defId gets
 * its levels from SkillConfig as list data. HeroSkillTipsItemRender draws these rows and colours
 * the level the hero has differently. Both ways end in fit, which sizes the window to its content.
 */
import type { SkillLevelRow, SkillTipsView as layout } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

interface Subject {
  skillID: number;
  /** If this is missing, only the skill itself is described. */
  defId?: number;
  /** 1 for the active skill, 2 to 4 for the passive ones. */
  type?: number;
  star?: number;
  /** The level of the skill, or 0 if it is locked. It is missing if the level is not known. */
  skillLv?: number;
  /** Shows all levels as not reached. */
  isAddSkill?: boolean;
}

/**
 * Heights for the layout: the part above the list, one row among several, and the whole list if it
 * has at most one level.
 */
const top = 122;
const rowHeight = 125;
const singleHeight = 175;

/** Describes a skill and each of its levels. */
export class SkillTipsView extends windowOf<typeof layout>("HeroCultivate/SkillTipsView", "TIPS") {
  override destoryType = 1;

  override onLoad(): void {
    const { skillID, defId, type = 1, star, skillLv, isAddSkill } = this.data as Subject;
    const skill = SkillConfig.getSkill(skillID);
    this.list.itemRenderer = HeroSkillTipsItemRender;
    this.list.data = [];
    // Emptied before the lookup, so an unknown skill leaves blank texts and no icon.
    this.nameTxt.text = this.descTxt.text = this.icon.url = "";
    if (!skill) return;
    this.icon.url = R.getSkillIconURL(skill.icon);
    // Both 0 and a missing level give no level text. The mark for an inactive skill needs exactly
    // 0 and a defId, so an unknown level isn't shown as locked.
    const level = skillLv ? lang(2016, skillLv) : "";
    this.nameTxt.text = skill.name + (defId && skillLv === 0 ? "（未激活）" : level);
    if (!defId) {
      this.descTxt.text = skill.desc;
      // The text has to be set first, because its height determines the size of the window.
      this.fit(this.descTxt.textHeight + 20);
      return;
    }
    const levels = SkillConfig.getSkillList(defId, type, star);
    // With a known level the id is searched by that level, so skillID may be the id of another
    // level of the same skill. Without one, skillID itself is taken as present.
    const present = skillLv
      ? levels.find((id) => Number(SkillConfig.getSkill(id)?.skillLv) === skillLv)
      : skillID;
    const isGray = !!isAddSkill || skillLv === 0;
    this.list.data = levels.map((id) => ({ id, defId, type, isPresent: !isGray && id === present }));
    // Three levels give a list of 375 and a window of 122 + 375 + 18 = 515. A single level gives
    // 175 and 315.
    this.fit(levels.length > 1 ? rowHeight * levels.length : singleHeight);
  }

  private fit(height: number): void {
    this.list.height = height;
    this.ui.height = top + height + 18;
  }
}
register("SkillTipsView", SkillTipsView);

interface SkillLevel {
  id: number;
  defId: number;
  type: number;
  /** Whether the hero has this level. */
  isPresent: boolean;
}

const colors = {
  present: { text: 0xb7d2f3, level: 0x00dc46 },
  other: { text: 0x8b94ab, level: 0x8b94ab },
};

class HeroSkillTipsItemRender extends cellOf<typeof SkillLevelRow, SkillLevel | null | undefined>() {
  protected override dataChanged(): void {
    const { data } = this;
    const skill = data && SkillConfig.getSkill(data.id);
    // Empty data or an unknown skill leaves the row as it was.
    if (!skill) return;
    const { initStar = 0 } = getConfigByDefId(data.defId) ?? {};
    const level = Number(skill.skillLv);
    this.levelTxt.text = `${level}级`;
    this.descTxt.text = skill.desc;
    // Heroes that start below 5 stars show their initial star in every row. For the others the
    // star depends on the skill type and the level, which is passed counting from 0. A hero
    // without a config counts as starting at 0.
    this.imgStar.url = R.getStarIconURL(
      initStar < 5 ? initStar : SkillConfig.getSkillStar(data.type, level - 1),
    );
    const { text, level: levelColor } = colors[data.isPresent ? "present" : "other"];
    this.descTxt.color = text;
    this.levelTxt.color = levelColor;
  }
}
register("HeroSkillTipsItemRender", HeroSkillTipsItemRender);
