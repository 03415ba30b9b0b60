/*
 * Shows a tip with the name, level, icon and camp of one talent, and below them a row for each
 * attribute it adds. The caller passes the id and level; everything else is looked up in the
 * tables once, on loading.
 */
import type { TalentTotal, TeacherTalentTipsView as layout } from "#assets/ui/Teacher/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import type { Attribute } from "#services/attributes/Attribute.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TeacherUtils } from "./TeacherUtils.ts";

const TotalItem = plainCell<typeof TalentTotal>()((total: Attribute) => ({
  name: `${total.toNameString(false)}:`,
  value: `+${total.toValueString()}`,
}));

/** Shows the attributes that a talent adds at its level. */
export class TeacherTalentTipsView extends windowOf<typeof layout>("Teacher/TeacherTalentTipsView", "TIPS") {
  override onLoad(): void {
    const { id, level } = this.data as { id: number; level: number };
    const row = JsonTableMgr.getByKey(ConfigType.teacherAttribute, id);
    // Closes before anything is filled in, since the name and icon come from this row.
    if (!row) return this.close();
    const camp = TeacherUtils.getCamp(id);
    this.labelName.setVar("name", row.name);
    this.labelName.setVar("level", level);
    this.comSkillIcon.url = row.ico;
    this.iconCamp.url = R.getCardRaceIconURL(camp);
    this.labelCamp.text = R.getCardRaceName(camp);
    this.listAttr.itemRenderer = TotalItem;
    // These are the sums over all levels up to this one, not the gain of the last level alone.
    this.listAttr.data = TeacherUtils.getTotal(id, level);
  }
}
register("TeacherTalentTipsView", TeacherTalentTipsView);
