/*
 * Shows the name, attributes, skill and refinement of a super weapon in tips that grow row by row.
 * `onLoad` empties the list, adds the head, and settles on three ids: those of the player's
 * weapon, or computed ones for a weapon the player does not have. Each id leads to a table row
 * that fills one section.
 */
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Bonus } from "#services/attributes/bonuses.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import { CommonListTipsView } from "./CommonListTipsView.ts";

/**
 * The attribute type that is named with text 755. Other types get text 756.
 */
const attack = 201;

/** Shows what a super weapon does: the player's own one, or a new one. */
export class SuperWeaponTipsView extends CommonListTipsView {
  override onLoad(): void {
    const { weaponID } = this.data as { weaponID: number };
    const row = JsonTableMgr.getByKey(ConfigType.artifactUnLock, weaponID);
    const weapons = serviceNamed("NewGodWeaponService");
    for (const old of Array.from(this.listContent.children)) old.dispose();
    // New rows start at the list's height, so without this reset they would begin below the space
    // of the old ones.
    this.listContent.height = 0;
    if (!row) return;

    const head = this.addIconTitle();
    head.labelName.text = row.name;
    head.labelType.text = row.skillName;
    head.icon.url = R.getSkillIconURL(row.skillIcon);
    const number = weapons.convertsId(weaponID);
    // A weapon without a number has no sections, only its description.
    if (!number) return void this.addText(row.desc);
    // For number 3, the computed ids are 30001 for the level, 3001 for the skill and 3000 for the
    // refinement.
    const { levelId, skillId, refineId } = weapons.getGodWeaponsById(weaponID) ?? {
      levelId: 10_000 * number + 1,
      skillId: 1000 * number + 1,
      refineId: 1000 * number,
    };
    this.addAttributes(
      weapons.getGodWeaponAttrsByLevel(number, Number(weapons.getLevelConfigById(levelId)?.lv ?? 1)),
    );
    this.addSkill(Number(weapons.getSkillConfigById(skillId)?.relevanceSkillIds));
    this.addRefinement(weapons.getRefineConfigById(refineId));
  }

  private addHeading(title: string): void {
    this.addSplitLine();
    this.addIconText().title.text = title;
  }

  private addAttributes(attributes: readonly Bonus[]): void {
    this.addHeading(lang(2014));
    for (const { attrType, attrValue } of attributes) {
      const name = lang(attrType === attack ? 755 : 756);
      this.addText(lang(20_091, name, attrValue)).title.color = Color.dark.text_pass_s;
    }
  }

  private addSkill(skill: number): void {
    this.addHeading(lang(20_092));
    this.addText(SkillConfig.getSkillInfoConfigById(skill)?.desc ?? "");
  }

  private addRefinement(row: { id: number; addValue: number } | undefined): void {
    this.addHeading("精炼");
    // The heading stays even if there is no row to describe.
    if (!row) return;
    // The third and fourth digits are the level: 3005 gives "05", which becomes 5.
    const level = Number(String(row.id).slice(2, 4));
    this.addText(`精炼等级：${level}级，技能伤害增加：${row.addValue}`);
  }
}

register(WindowType.SuperWeaponTipsView, SuperWeaponTipsView);
