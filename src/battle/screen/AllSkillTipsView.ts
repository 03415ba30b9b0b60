/*
 * Shows a boss's skills in a dialog. The window's data is a key of the `monster` table; the row
 * found there gives the hero whose skills fill the list and the passive skill whose text goes
 * below. Each cell then looks up its own skill by id.
 */
import type { AllSkillTipsView as layout, SkillRow } from "#assets/ui/BossStatus/BossStatus.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Lists the skills of a boss. The first one is the active skill. */
export class AllSkillTipsView extends windowOf<typeof layout>("BossStatus/AllSkillTipsView", "DIALOG") {
  override onLoad(): void {
    const monster = JsonTableMgr.getByKey(ConfigType.monster, this.data);
    this.skillList.itemRenderer = AllSkillTipsItem;
    // An unknown monster gives an empty list and an empty description.
    this.skillList.data = monster ? SkillConfig.getHeroSkillList(monster.heroID) : [];
    const feature = monster && JsonTableMgr.getByKey(ConfigType.skillPassive, monster.features);
    this.desc.text = feature ? String(feature.desc) : "";
  }
}

class AllSkillTipsItem extends cellOf<typeof SkillRow, number | null>() {
  protected override dataChanged(): void {
    const isActive = this.index === 0;
    // The place in the list chooses the table, so the order of the ids matters.
    const table = isActive ? ConfigType.skillActive : ConfigType.skillPassive;
    const skill = this.data && JsonTableMgr.getByKey(table, this.data);
    if (!skill) return;
    const { ui } = this;
    ui.skillName.text = skill.name;
    ui.skillDesc.text = skill.desc;
    ui.kind.text = isActive ? "主动" : "被动";
    ui.skillItem.icon = R.getSkillIconURL(skill.icon);
    // Read after the text is set, because the description's height depends on it. With y 50 and
    // height 80 the row becomes 144 high; short texts get 116.
    ui.height = Math.max(ui.skillDesc.y + ui.skillDesc.height + 14, 116);
  }
}

register("AllSkillTipsView", AllSkillTipsView);
