/*
 * Offers a choice of talents that can still grow and sends the tapped one to TeacherService. The
 * offers are worked out once, when the dialog loads, from the instructor's talent levels and the
 * cap of the current stage. Each row then looks up its own texts and shows the gain at the level
 * after the choice.
 */
import type {
  TeacherLearnListItem as rowLayout,
  TeacherLearnView as layout,
} from "#assets/ui/Teacher/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TeacherService } from "./TeacherService.ts";
import { TeacherUtils } from "./TeacherUtils.ts";

/** How many rows the dialog has room for. With fewer rows, the dialog gets lower. */
const mostOffers = 4;
/**
 * The full height belongs to a dialog with four rows; each missing row takes one rowHeight off.
 */
const [fullHeight, rowHeight] = [690, 132];

interface Offer {
  id: number;
  /** The level of the talent after the choice. */
  level: number;
}

/** Opens when an instructor gains a level. The player chooses the talent that grows. */
export class TeacherLearnView extends windowOf<typeof layout>("Teacher/TeacherLearnView", "DIALOG", {
  modalClose: false,
}) {
  override onLoad(): void {
    this.list.itemRenderer = TeacherLearnListItem;
    this.onDisplayEvent(this.list, "itemTap", this.onListTap);
    this.update();
  }

  private update(): void {
    const { teacherID } = this.data;
    const instructor = TeacherService.instance.getTeacherData(teacherID);
    const talents = JsonTableMgr.getByKey(ConfigType.teacherTal, teacherID)?.talentID ?? [];
    if (!instructor) return;
    // An offer is one level above the present one, and a talent not learned yet counts as 0. With
    // a cap of 5, a talent at 4 is offered as 5 and a talent at 5 drops out.
    const cap = TeacherUtils.getTeacherSumLevel(teacherID, instructor.talentLevel);
    const offers = talents
      .map((id): Offer => ({ id, level: (instructor.talentMap[id] ?? 0) + 1 }))
      .filter(({ level }) => level <= cap);
    // Two offers give 690 - 2 * 132 = 426. Math.max keeps the height at 690 when there are more
    // than four.
    this.ui.height = fullHeight - Math.max(0, mostOffers - offers.length) * rowHeight;
    // The array is put through randomArray before the cut, so the four rows needn't be the first
    // four talents of the table.
    this.list.data = Mathf.randomArray(offers).slice(0, mostOffers);
  }

  private onListTap({ data }: EngineEvent<ItemTap>): void {
    TeacherService.instance.learnTalent(this.data.teacherID, (data.data as Offer).id);
    this.close();
  }
}
register("TeacherLearnView", TeacherLearnView);

export class TeacherLearnListItem extends cellOf<typeof rowLayout, Offer | null>() {
  protected override dataChanged(): void {
    const row = this.data && JsonTableMgr.getByKey(ConfigType.teacherAttribute, this.data.id);
    if (!row) return;
    // getGain returns a list, but the row has room for its first entry only.
    const [gain] = TeacherUtils.getGain(row.id, this.data!.level);
    const camp = TeacherUtils.getCamp(row.id);
    this.lblDesc.setVar("name", gain?.toNameString(false) ?? "");
    this.lblDesc.setVar("value", gain?.toValueString() ?? "");
    this.iconCamp.url = R.getCardRaceIconURL(camp);
    this.lblCamp.text = R.getCardRaceName(camp);
    this.skill.url = row.ico;
    this.lblName.text = row.name;
  }
}
register("TeacherLearnListItem", TeacherLearnListItem);
