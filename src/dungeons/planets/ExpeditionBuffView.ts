/*
 * Shows the skills chosen so far in a dialog, with a separate page for an empty list. The ids come
 * from the expedition data at loading, and each cell looks up its own name, description and
 * picture.
 */
import type {
  BuffListItem as rowLayout,
  ExpeditionBuffView as layout,
} from "#assets/ui/ExpeditionViewnew/skills.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { skillPicture } from "./BuffSelected.ts";
import { expedition } from "./course.ts";

/** Higher numbers are items. */
const lastSkill = 99;

const BuffListItem = plainCell<typeof rowLayout>()((skill: number) => {
  // An id without a row leaves name and description undefined; the picture needs just the id.
  const row = JsonTableMgr.getByKey(ConfigType.planesSkill, skill);
  return { buffname: row?.name, desc: row?.desc, "icon.url": skillPicture(skill) };
});

/** Lists the skills that the heroes have found on their expedition. */
export class ExpeditionBuffView extends windowOf<typeof layout>(
  "ExpeditionViewnew/ExpeditionBuffView",
  "DIALOG",
) {
  override onLoad(): void {
    // The chosen ids can include items too, so 99 stays in the list and 100 is dropped.
    const skills = expedition().chooseSkillIds.filter((skill) => skill <= lastSkill);
    this.list.itemRenderer = BuffListItem;
    this.list.data = skills;
    this.pages.state = skills.length ? "skills" : "none";
  }
}
register("ExpeditionBuffView", ExpeditionBuffView);
