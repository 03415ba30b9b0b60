/*
 * Shows one instructor and keeps the window in step with TeacherService. Server updates and the
 * return to the window lead to updateTeacher, which redraws everything, or first plays the effect
 * of a new stage and redraws when that has ended. To find out what has grown, the window compares
 * new data with what it showed last: the stage, the level in each talent item and the medals.
 * These memories are cleared on load, so opening the window plays no effects. Button taps just
 * send requests, and the display changes with the update that follows.
 */
import type {
  AttributeLine,
  MedalItem,
  TeacherMainView as layout,
} from "#assets/ui/Teacher/TeacherMainView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { Attribute } from "#services/attributes/Attribute.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { callInvalidate } from "#shell/util/deferredCalls.ts";
import { Utils } from "#shell/util/Utils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { Flags } from "#shell/windows/Window.ts";
import { TeacherService } from "./TeacherService.ts";
import { TeacherTalentItem } from "./TeacherTalentItem.ts";
import { type Instructor, TeacherStatus, TeacherUtils } from "./TeacherUtils.ts";

interface Medal {
  level: number;
  icon: string;
}

/**
 * A medal at level 0 is drawn as disabled, by page 1 of that controller.
 */
const MedalCell = plainCell<typeof MedalItem>()(({ level, icon }: Medal) => ({
  level,
  "icon.url": icon,
  "@disabled": level > 0 ? 0 : 1,
}));

/** An attribute with its value, also in other windows of the instructors. */
export const AttributeCell = plainCell<typeof AttributeLine>()((attribute: Attribute) => ({
  name: attribute.toNameString(false),
  value: attribute.toValueString(),
}));

/**
 * The index in the window's flags that marks a postponed redraw. onUpdateTeacher sets it and
 * commitProperties reads it.
 */
const stateKey = 3;
/** "已满级" */
const atTheEnd = 212;
/** The effect of a new stage plays on the talents of a row one after the other. */
const [inRow, step] = [4, 250];
/** If there are more attributes, a second list is used. */
const listLength = 4;

type SkillName = `skill${0 | 1 | 2 | 3 | 4 | 5 | 6 | 7}`;
type OwnParts = SkillName | "lblCost1" | "lblCost2" | "model";

/** The window of one instructor: the lessons, talents and medals, and the attributes they add. */
export class TeacherMainView extends windowOf<typeof layout, OwnParts>("Teacher/TeacherMainView", "FULL") {
  model = onChild(DBGraphRender);
  lblCost1 = onChild(MoneyCostLabel);
  lblCost2 = onChild(MoneyCostLabel);

  private teacherData: Instructor | undefined;
  private talents: TeacherTalentItem[] = [];
  /** The stage that is shown. */
  private lastTeacherTalentLevel: number | undefined;
  private medals: Medal[] = [];
  /** The medals that have grown while another window was above this one. */
  private flagMedals: number[] = [];

  private get teacherID(): number {
    return this.data?.teacherID ?? 0;
  }

  private get teacherCfg() {
    return JsonTableMgr.getByKey(ConfigType.teacherTal, this.teacherID);
  }

  override onInit(): void {
    super.onInit();
    // The eight items and their tap listeners are made once for the life of the window and reused
    // for each instructor.
    this.talents = Array.from({ length: 8 }, (_, index) => {
      const item = new TeacherTalentItem();
      item.skinName = this.ui.child(`skill${index}`) as never;
      item.ui.on("touchTap", () => this.onTapTalent(item), this);
      return item;
    });
    this.listMedal.itemRenderer = MedalCell;
    this.listAttr1.itemRenderer = this.listAttr2.itemRenderer = AttributeCell;
  }

  override onLoad(): void {
    // The window may have shown another instructor before. Leftover values would make the
    // comparisons below see growth that didn't happen and play effects for it.
    this.lastTeacherTalentLevel = undefined;
    this.medals = [];
    for (const item of this.talents) item.data = undefined;
    this.onDisplayEvent(this.listMedal, "itemTap", this.onListMedalTap);
    this.addClickListener(this.btnLearn, this.on_btnLearn);
    this.addClickListener(this.btnLearnout, this.on_btnLearnout);
    this.addClickListener(this.btnLearned, this.on_btnLearned);
    this.on(GameEvent.TEACHER_UPDATE, this.onUpdateTeacher);
    this.on(GameEvent.updateItem, () => callInvalidate(this.updateButton, this));
    this.updateModel();
  }

  override onShow(): void {
    this.updateTeacher();
  }

  private onUpdateTeacher(): void {
    // While the window isn't active, the redraw is left to commitProperties, so effects don't play
    // unseen behind another window.
    if (this.activated) this.updateTeacher();
    else this.invalidateProperties(stateKey);
  }

  protected override commitProperties(flags: Flags): void {
    super.commitProperties(flags);
    if (flags[stateKey]) this.updateTeacher();
  }

  // Taps

  private onTapTalent({ data }: TeacherTalentItem): void {
    if (!data) return;
    const level = this.teacherData?.talentMap[data.id] ?? 0;
    openScreen(WindowType.TeacherTalentTipsView, { id: data.id, level });
  }

  private onListMedalTap(): void {
    openScreen(WindowType.TeacherMedalView, { teacherID: this.teacherID });
  }

  private on_btnLearn(): void {
    Utils.disbaleButton(this.btnLearn);
    const price = TeacherUtils.getTeacherLearnCost(this.teacherID, this.teacherData?.talentLevel);
    // every stops at the first item that is short, so the player gets at most one offer to obtain
    // more. Without a price, canPay is undefined and no request is sent.
    const canPay = price?.every(([, item, count]) =>
      UIUtils.checkItemOrMoneyCount(item, Shortage.offer, count),
    );
    if (canPay) TeacherService.instance.study(this.teacherID);
  }

  private on_btnLearned(): void {
    Utils.disbaleButton(this.btnLearned);
    TeacherService.instance.learned(this.teacherID);
  }

  private on_btnLearnout(): void {
    Utils.disbaleButton(this.btnLearnout);
    TeacherService.instance.learnout(this.teacherID);
  }

  // What is shown

  private updateModel(): void {
    const { teacherCfg } = this;
    if (!teacherCfg) return;
    this.lblName.text = teacherCfg.teacherName;
    this.lblDesc2.setVar("name", teacherCfg.from);
    this.ui.getController("cSpe").selectedIndex = teacherCfg.show;
    // A show value of 0 means that there is no camp to name, so the text stays empty.
    this.campTxt.text = teacherCfg.show ? lang(21_201, R.getCardRaceName(teacherCfg.show)) : "";
    this.model.load(teacherCfg.dragonBones);
    this.model.setAction("wait");
  }

  private updateTeacher(): void {
    const instructor = TeacherService.instance.getTeacherData(this.teacherID);
    this.teacherData = instructor;
    if (!instructor) return;
    // The first call after loading takes over the current stage, so the comparison below can't see
    // a change yet.
    this.lastTeacherTalentLevel ??= instructor.talentLevel;
    callInvalidate(this.updateButton, this);
    // The rest of the redraw waits for the effect, whose end calls this method again with equal
    // stages. The dialog for choosing a talent therefore opens after the effect and not over it.
    if (this.lastTeacherTalentLevel !== instructor.talentLevel) return this.effectTeacherUpgrade();
    this.updateMedal(instructor);
    this.updateAttr();
    this.updateLevel(instructor);
    this.updateTalents();
    if (instructor.talentNeedUp) openScreen(WindowType.TeacherLearnView, { teacherID: this.teacherID });
  }

  /** Plays the effect of a new stage: the higher limits of the talents appear one after the other. */
  private effectTeacherUpgrade(): void {
    for (const [index, item] of this.talents.entries()) {
      const isLast = index === this.talents.length - 1;
      // The delay depends on the column: items 1 and 5 both wait 250, items 3 and 7 wait 750. Both
      // rows therefore run at the same time.
      item.ui.getTransition("t1")!.play({
        delay: (index % inRow) * step,
        done: () => {
          this.updateTalent(index);
          if (!isLast) return;
          // Has to come before updateTeacher, which would otherwise still see two different stages
          // and start the effect again.
          this.lastTeacherTalentLevel = this.teacherData?.talentLevel;
          this.updateTeacher();
        },
      });
    }
  }

  private updateButton(): void {
    const { teacherID, teacherData } = this;
    // This call is often deferred, so the layout may be gone by the time it runs.
    if (!this.ui || !teacherData) return;
    const service = TeacherService.instance;
    const status = service.getTeacherStatus(teacherID);
    this.redLearn.visible = service.hasLearnRed(teacherID);
    this.redMedal.visible = service.hasMedalRed(teacherID);
    this.ui.getController("cStatus").selectedIndex = status;
    if (status === TeacherStatus.canGraduate) this.ui.getController("cDetail").selectedIndex = 0;
    // Without a hindrance, the empty array leaves both names undefined and the text is left as it
    // was.
    const [other, level] = TeacherUtils.getHindrance(teacherID, service.data.instructors) ?? [];
    if (other) {
      const name = JsonTableMgr.getByKey(ConfigType.teacherTal, other)?.teacherName;
      this.lblDisLearn.text = lang(20_319, name, level);
    }
    const price = service.getTeacherCost(teacherID);
    if (!price) return;
    const [first, second] = price;
    for (const [label, entry] of [
      [this.lblCost1, first],
      [this.lblCost2, second],
    ] as const) {
      // A price with a single entry sets the second label to type 0 and value 0, which removes
      // what an earlier price left there.
      label.type = entry?.[1] ?? 0;
      label.value = entry?.[2] ?? 0;
    }
  }

  private updateTalents(): void {
    for (const index of this.talents.keys()) this.updateTalent(index);
  }

  private updateTalent(index: number): void {
    const { teacherID, teacherData, teacherCfg } = this;
    const id = teacherCfg?.talentID[index];
    if (!id || !teacherData) return;
    // A cap of 0 stands for no further limit. A talent at level 7 then gets 7 as its maximum,
    // while a cap of 10 gives 7 of 10.
    const cap = TeacherUtils.getTeacherSingleTalentNextLevel(teacherID, teacherData.talentLevel);
    // After the last stage there is no limit, so the level itself is shown as the limit.
    const level = teacherData.talentMap[id] ?? 0;
    this.setTalent(this.talents[index]!, id, level, cap || level);
  }

  private setTalent(item: TeacherTalentItem, id: number, cur: number, max: number): void {
    const row = JsonTableMgr.getByKey(ConfigType.teacherAttribute, id);
    // The item still holds what it showed before. The effect needs the same talent at a lower
    // level, so 3 to 4 plays it, and the first fill or a change of talent doesn't.
    if (item.data && item.data.id === id && item.data.cur < cur) {
      item.ui.getTransition("t0")!.play();
      this.showTalentAttrPop(item, id, cur);
    }
    item.data = { id, name: row?.name ?? "", icon: row?.ico ?? "", cur, max };
  }

  private showTalentAttrPop({ ui }: TeacherTalentItem, id: number, level: number): void {
    // The popup starts at the top centre of the item in stage coordinates: x 100 and width 80 give
    // 140.
    const { x, y, width } = ui.rectToStage();
    const gains = TeacherUtils.getGain(id, level).map((gain) => ({ type: gain.id, value: gain.value }));
    PopupLabelService.instance.showAttrChange(
      gains.map((gain) => ({ ...gain, uitype: 1, x: x + width / 2, y })),
    );
  }

  override onActivate(): void {
    for (const index of this.flagMedals) this.listMedal?.cellAt(index)?.getTransition("t0")?.play();
    // Emptied after playing, so the next activation doesn't repeat the effect.
    this.flagMedals = [];
  }

  private updateMedal({ skillMap }: Instructor): void {
    const medals = (this.teacherCfg?.bonusID ?? []).map((id): Medal => ({
      level: skillMap[id] ?? 0,
      icon: JsonTableMgr.getByKey(ConfigType.teacherAttribute, id)?.ico ?? "",
    }));
    // The comparison goes by position and must run before this.medals is replaced. On the first
    // fill there is no earlier medal, so none is flagged.
    for (const [index, { level }] of medals.entries()) {
      const before = this.medals[index];
      if (before && before.level !== level) this.flagMedals.push(index);
    }
    this.medals = medals;
    this.listMedal.data = medals;
  }

  private updateLevel({ level, exp, talentLevel, graduateCount }: Instructor): void {
    const goal = TeacherUtils.getTeacherLeanedLevel(this.teacherID, graduateCount);
    const need = TeacherUtils.getTeacherNextExp(this.teacherID, talentLevel);
    // A need of 0 means that no further stage exists. The bar then shows 1 of 1, which is full,
    // and this also keeps its maximum above zero.
    this.pgbLevel.max = need || 1;
    this.pgbLevel.value = need ? exp : 1;
    if (!need) this.pgbLevel.title = lang(atTheEnd);
    this.lblLevel.setVar("value", level);
    this.lblGoal.setVar("max", goal);
    this.lblGoal.visible = goal > 0;
  }

  private updateAttr(): void {
    const service = TeacherService.instance;
    // The spread makes a new array, so the splice below can't shorten a list that the service may
    // still hold.
    const attributes = (forAll: boolean) => [...(service.getTeacherRaceAttrs(this.teacherID, forAll) ?? [])];
    const [all, camp] = [attributes(true), attributes(false)];
    // The second list belongs to the attributes of the camp. If there are none, it takes the
    // overflow: six general attributes are split into four and two. With camp attributes present,
    // the first list keeps all six.
    if (all.length > listLength && !camp.length) camp.push(...all.splice(listLength));
    this.listAttr1.data = all;
    this.listAttr2.data = camp;
  }
}
register("TeacherMainView", TeacherMainView);
