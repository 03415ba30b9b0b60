/*
 * Pairs ten attribute ids with the numbers in the dialog's data when the dialog loads, and hands
 * the resulting attributes to a list that draws them.
 */
import type { HeroManagementHighAttr as layout } from "#assets/ui/HeroManagement/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HeroManagementHighAttrItemRender } from "../attributeCells.ts";

const { SKILL_ADD_R, AC_R, BLOCK_R, CRIT_R, CRIT_ADD_R, AB_R, BKB, DEF_SUB_R, PURE_R, CRIT_SUB_R } =
  AttributeIdType;
/** In the order of the fields `c1` to `c10`. */
const rates = [SKILL_ADD_R, AC_R, BLOCK_R, CRIT_R, CRIT_ADD_R, AB_R, BKB, DEF_SUB_R, PURE_R, CRIT_SUB_R];

/** Shows ten special attributes of a hero, such as rates. */
export class HeroManagementHighAttr extends windowOf<typeof layout>(
  "HeroManagement/HeroManagementHighAttr",
  "DIALOG",
) {
  override onLoad(): void {
    this.attrList.itemRenderer = HeroManagementHighAttrItemRender;
    // The fields count from 1 and the array from 0, so `BLOCK_R` at index 2 reads `c3`. A missing
    // field, or no data at all, gives 0.
    this.attrList.data = rates.map((id, index) => Attribute.create(id, this.data?.[`c${index + 1}`] ?? 0));
  }
}
register("HeroManagementHighAttr", HeroManagementHighAttr);
