/*
 * Shows a weapon's saved attributes beside the outcome of the last refinement, and lets the player
 * lock attributes, refine again or save. The locks exist only as the state of the buttons in the
 * left list, so the window reads them from the cells whenever it needs them. A changed lock and a
 * changed weapon both lead to updateView, which redraws the lists and then the costs. Requests go
 * through the service, whose event brings the new values back here.
 */
import type { BloodWeaponRefineView as layout, RefineRow } from "#assets/ui/HeroCultivate/bloodRefine.ts";
import type { OwnedBloodEquip } from "#declarations/BloodEquipData.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { BloodWeaponItemRender } from "#home/cells/BloodWeaponItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BloodWeaponService, refineChanged } from "./BloodWeaponService.ts";
import { qualityOfStar } from "./framed.ts";
import { objectionTo, outcomeRows, type RefineRowData, savedRows } from "./refines.ts";

/**
 * Sent by a row to the window. It names no row, because the window reads all locks again anyway.
 */
const lockChanged = "RefineLockChanged";
const help = 15;

/** An attribute with its value and the highest possible value. */
class BloodWeaponRefineItemRender extends cellOf<typeof RefineRow, RefineRowData | null>() {
  protected override createChildren(): void {
    this.btnLock.on("changed", () => EventMgr.dispatch(lockChanged), this);
  }

  protected override dataChanged(): void {
    // A row without data drops its lock, so that an old choice can't pass to data it gets later.
    if (!this.data) return void (this.btnLock.selected = false);
    const { refineData, max, state, progressId, changeValue } = this.data;
    this.ui.getController("type").selectedIndex = state;
    this.ui.getController("color").selectedIndex = progressId;
    const { progress0, progress1, progress2, progress3 } = this;
    // progressId, from 0 to 3, selects both the page of colors and the bar belonging to it, so the
    // two must agree.
    const bar = [progress0, progress1, progress2, progress3][progressId]!;
    // Values of type 2 are in thousandths and shown as percentages: 125 of at most 200 becomes
    // 12.5/20.
    const scale = refineData?.valueType === 2 ? 10 : 1;
    bar.max = max / scale;
    bar.value = (refineData?.val ?? 0) / scale;
    // A place without an attribute still gets a row, with question marks instead of numbers.
    bar.title = refineData ? `${bar.value}/${bar.max}` : "?/?";
    this.labAttr.text = refineData
      ? `${AttributeIdType.getAttrNameById2(refineData.attrId)}${scale > 1 ? "%" : ""}`
      : "？？";
    if (!changeValue) return;
    // Rounding to one decimal removes the noise of fractions, such as 0.30000000000000004, and
    // Number drops a trailing ".0".
    const difference = Number(changeValue.toFixed(1));
    this.labAddValue.text = `+${difference}`;
    // A negative difference already has its minus sign, so only the other label adds a sign.
    this.labSubValue.text = String(difference);
  }
}

type Wrapped = "itemCom" | "labCost1" | "labCost2" | "labCost3";
/** Refines the attributes of a blood weapon. The new values only count after the player has saved them. */
export class BloodWeaponRefineView extends windowOf<typeof layout, Wrapped>(
  "HeroCultivate/BloodWeaponRefineView",
  "DIALOG",
) {
  itemCom = onChild(BloodWeaponItemRender);
  labCost1 = onChild(MoneyCostLabel);
  labCost2 = onChild(MoneyCostLabel);
  labCost3 = onChild(MoneyCostLabel);

  /** The service may have newer data than the window was opened with. */
  private get weapon(): OwnedBloodEquip {
    // Read anew at each use, since an answer may arrive while the window is open. The original
    // data serves if the service lacks the weapon.
    return BloodWeaponService.instance.getEquipById(this.data.id) ?? this.data;
  }

  override onLoad(): void {
    // The renderers must be set before the first data, as the rows are built with them.
    this.listPrev.itemRenderer = this.listNext.itemRenderer = BloodWeaponRefineItemRender;
    this.ui.getController("type").selectedIndex = 2;
    this.addClickListener(this.btnHelp, () => FairyGUI.open([WindowType.HelpTipsView, help]));
    this.addClickListener(this.btnRefine, this.onRefine);
    this.addClickListener(this.btnSave, () =>
      BloodWeaponService.instance.onBloodEquipRefineSave(this.weapon.id),
    );
    this.on(lockChanged, this.updateView);
    // Covers both a new outcome and a save, since the service stores the data before it sends this
    // event.
    this.on(refineChanged, this.updateView);
    this.listPrev.data = [];
    this.updateView();
  }

  private updateView(): void {
    this.updateAttr();
    this.updateCost();
  }

  private updateAttr(): void {
    const { weapon } = this;
    this.itemCom.data = weapon;
    this.labName.text = weapon.name;
    this.labName.color = Color.itemColor[qualityOfStar(weapon.star)]!;
    this.labScore.text = String(weapon.score);
    this.labAttr.text = `${AttributeIdType.getAttrNameById2(weapon.attrType)}+${weapon.attrValue}`;
    // The left list comes first because lockedPlaces, used in the next line, reads the locks from
    // its cells.
    this.listPrev.data = savedRows(weapon);
    this.listNext.data = outcomeRows(weapon, this.lockedPlaces());
    // Saving only makes sense while there are values that have not been saved.
    this.btnSave.visible = !!weapon.refineData?.unSaveAttrs.length;
  }

  private lockedPlaces(): number[] {
    const count = this.weapon.refineData?.attrs.length ?? 0;
    // The result holds positions counted from 0, so locks on the first and third attributes give
    // [0, 2]. A place whose cell doesn't exist counts as unlocked.
    return Array.from({ length: count }, (_, place) => place).filter((place) => {
      const row = this.listPrev.cellAt(place) as { child(name: string): unknown } | undefined;
      return (row?.child("btnLock") as { selected: boolean } | undefined)?.selected;
    });
  }

  private updateCost(): void {
    const row = JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, this.weapon.equipmentId);
    const labels = [this.labCost1, this.labCost2];
    // There are two labels for the basic price. Further entries would be skipped instead of
    // failing.
    for (const [index, { type, itemID, count }] of readDropText(row?.resetPrice).entries())
      labels[index]?.setItemData([type, itemID, count]);
    const locked = this.lockedPlaces().length;
    this.labCost3.ui.visible = locked > 0;
    // The price list has no entry for zero locks, so the lookup below would give NaN.
    if (!locked) return;
    this.labCost3.type = MoneyType.DIADOM;
    // The list holds the total for each number of locks: with "10,30,60", two locks cost 30, not
    // 40.
    this.labCost3.value = BloodWeaponService.instance.getLockAttrCost(locked);
  }

  private onRefine(): void {
    const locked = this.lockedPlaces();
    // An objection is a text for the player and stops the request. Both calls use the same reading
    // of the locks, so what was checked is what is sent.
    const objection = objectionTo(this.weapon, locked);
    if (objection) TipsViewSystem.show(objection);
    else BloodWeaponService.instance.onBloodEquipRefine(this.weapon.id, locked);
  }
}
register("BloodWeaponRefineView", BloodWeaponRefineView);
