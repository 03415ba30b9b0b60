/*
 * Lists the medals of one instructor, lets the player pick one, and asks TeacherService to
 * activate or upgrade it. Loading builds the list once and then selects the first medal. A tap on
 * a button only sends a request; the window changes when TEACHER_UPDATE arrives and update reads
 * the player's data again. The index of the selected medal outlives each rebuild, so the other
 * parts look the medal up by index instead of keeping a reference to it.
 */
import type { MedalRow, TeacherMedalView as layout } from "#assets/ui/Teacher/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import type { ItemTap } from "#kit/List.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Utils } from "#shell/util/Utils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { AttributeCell } from "./TeacherMainView.ts";
import { TeacherService } from "./TeacherService.ts";
import { type Instructor, summed, TeacherUtils } from "./TeacherUtils.ts";

interface Medal {
  id: number;
  level: number;
  name: string;
  gains: string;
  icon: string;
}

const MedalItem = plainCell<typeof MedalRow>()(({ name, gains, icon, level }: Medal) => ({
  lblName: name,
  lblDesc: gains,
  "icon.url": icon,
  "rank@level": level,
  "@disabled": level > 0 ? 0 : 1,
}));

/** The medals of an instructor. No medal can be more than one level ahead of the others. */
export class TeacherMedalView extends windowOf<typeof layout>("Teacher/TeacherMedalView", "DIALOG") {
  private medals: Medal[] = [];
  private selected = 0;

  private get teacherID(): number {
    return this.data.teacherID;
  }

  private get medal(): Medal | undefined {
    return this.medals[this.selected];
  }

  override onLoad(): void {
    // Emptying the list first means that the first update has nothing to compare with, so opening
    // the window shows no gain popups.
    this.medals = [];
    this.listMadel.itemRenderer = MedalItem;
    this.listAttr.itemRenderer = AttributeCell;
    this.onDisplayEvent(this.listMadel, "itemTap", this.onMedalSelected);
    this.addClickListener(this.btnActivite, this.on_btnActivite);
    this.addClickListener(this.btnUpgrade, this.on_btnUpgrade);
    this.on(GameEvent.TEACHER_UPDATE, this.update);
    // The list must be filled before selectMedal, which reads the chosen medal to set the page.
    this.update();
    this.selectMedal(0);
  }

  private on_btnActivite(): void {
    Utils.disbaleButton(this.btnActivite);
    if (this.medal) TeacherService.instance.activiteMedal(this.teacherID, this.medal.id);
  }

  private on_btnUpgrade(): void {
    const { medal } = this;
    Utils.disbaleButton(this.btnUpgrade);
    if (!medal) return;
    // Only a medal at the lowest level may go up. With levels 2, 2 and 1, upgrading a medal of
    // level 2 gives the notice, while the one of level 1 is sent and makes all three equal.
    if (this.medals.some(({ level }) => level < medal.level)) NoticeService.instance.notice("先升级其他徽章");
    else TeacherService.instance.upgradeMedal(this.teacherID, medal.id);
  }

  private update(): void {
    const instructor = TeacherService.instance.getTeacherData(this.teacherID);
    // Without data for this instructor the window keeps what it shows, which after loading is an
    // empty list.
    if (!instructor) return;
    this.updateMedalList(instructor);
    this.updateSelectMedal();
    this.lblSkillPoint.setVar("value", instructor.skillPoint);
    this.updateAttrs();
  }

  private updateMedalList({ skillMap }: Instructor): void {
    const medals = JsonTableMgr.getByKey(ConfigType.teacherTal, this.teacherID)?.bonusID ?? [];
    const before = this.medals;
    this.medals = medals.map((id): Medal => {
      const row = JsonTableMgr.getByKey(ConfigType.teacherAttribute, id);
      const level = skillMap[id] ?? 0;
      // A medal that is not active yet shows the attributes of its first level.
      const gains = TeacherUtils.getTotal(id, level || 1, true).map((gain) => gain.toString(":", false));
      return {
        id,
        level,
        name: row?.name ?? "",
        gains: gains.join(),
        icon: row?.ico ?? "",
      };
    });
    // A medal whose level rose since the last build announces its gain, for example from 1 to 2.
    // The comparison goes by index, which works because both lists follow bonusID.
    for (const [index, { id, level }] of this.medals.entries())
      if (before[index] && before[index].level < level) this.showAttrPop(id, level);
    this.listMadel.data = this.medals;
    // Selects the same index again after the list got new data.
    this.listMadel.selectedIndex = this.selected;
  }

  private showAttrPop(id: number, level: number): void {
    const gains = TeacherUtils.getGain(id, level).map((gain) => ({ type: gain.id, value: gain.value }));
    PopupLabelService.instance.showAttrChange(gains);
  }

  private updateSelectMedal(): void {
    this.pages.cActivited = this.medal?.level ? "yes" : "no";
  }

  private updateAttrs(): void {
    // Uses the real levels, unlike the list, which shows level 1 for an inactive medal. Medals
    // that add the same attribute share one row: 50 and 30 become 80.
    this.listAttr.data = summed(this.medals.flatMap(({ id, level }) => TeacherUtils.getTotal(id, level)));
  }

  private selectMedal(index: number): void {
    this.selected = index;
    this.listMadel.selectedIndex = index;
    this.updateSelectMedal();
  }

  private onMedalSelected({ data: { index } }: EngineEvent<ItemTap>): void {
    this.selectMedal(index);
  }
}
register("TeacherMedalView", TeacherMedalView);
