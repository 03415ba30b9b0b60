/*
 * Lets the player set how many of one item to consume and reports the number through the
 * SHIPIN_SELECT_COUNT event. On loading, updateView works out from the window's data and the bag
 * how many were chosen before and how many are useful at most. From then on choose keeps the
 * number within that range and switches the step buttons on or off. Confirming closes the dialog,
 * whether or not an event was sent.
 */
import type { ShipinUpGradeCountTips as layout, CoreAttribute } from "#assets/ui/HeroCultivate/cores.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { listenToSteps } from "#home/widgets/listenToSteps.ts";
import { onChild } from "#kit/renders/binding.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

interface Feeding {
  itemID: number;
  /** How many are left in the bag without those already chosen. */
  count: number;
  /** The experience of all chosen cores, and the experience needed. */
  curExp: number;
  maxExp: number;
}

const ShipinUpgradeAttrItem = plainCell<typeof CoreAttribute>()((attribute: Attribute) => ({
  attr: attribute.toNameString(),
  attrValue: `+${attribute.toValueString()}`,
}));

/** Asks how many cores of one kind the player wants to consume. */
export class ShipinUpGradeCountTips extends windowOf<typeof layout, "icon">(
  "HeroCultivate/ShipinUpGradeCountTips",
  "DIALOG",
  { packages: ["ItemTipsView"] },
) {
  icon = onChild(ShowItemBaseRender);
  /**
   * The number chosen before the dialog opened. It isn't passed in but derived from the bag in
   * updateView.
   */
  private fedBefore = 0;
  private chosen = 0;
  /**
   * The upper limit for chosen: enough to reach the needed experience, but no more than the bag
   * holds.
   */
  private most = 0;

  override onLoad(): void {
    const { reduce, add, cutTenBtn, addTenBtn } = this.count;
    listenToSteps(this, [cutTenBtn, reduce, add, addTenBtn], (step) => this.choose(this.chosen + step));
    this.addClickListener(this.btnSure, this.on_Sure);
    this.updateView();
  }

  private updateView(): void {
    const { itemID, count, curExp, maxExp } = this.data as Feeding;
    const item = getItemConfig(itemID);
    const core = JsonTableMgr.getByKey(ConfigType.itemShipin, itemID);
    if (!item || !core) return;
    const held = BagService.instance.getItemCount(itemID);
    // The count passed in already lacks the earlier choice, so the difference restores it: 10 held
    // and 7 left mean that 3 were chosen.
    this.fedBefore = held - count;
    // This item's earlier share is taken out, because the new number replaces it. With maxExp 100,
    // curExp 50, 20 per core and 2 chosen before, the others give 10. The remaining 90 need
    // ceil(90 / 20) = 5 cores, so the last one may exceed the need.
    const byOthers = curExp - core.exp * this.fedBefore;
    this.most = Math.min(Math.ceil((maxExp - byOthers) / core.exp), held);
    this.icon.data = { itemID, count: 0, type: 1 };
    this.nameTxt.text = item.name;
    this.nameTxt.color = Color.itemColor[item.color - 1] ?? Color.white;
    this.list.itemRenderer = ShipinUpgradeAttrItem;
    this.list.data = Attribute.list(core.attr1);
    // If none were chosen before, the 0 falls through to the maximum, so the dialog starts with
    // the largest useful number.
    this.choose(this.fedBefore || this.most);
  }

  private choose(count: number): void {
    // The lower bound is applied last. If other cores already exceed the need, most can be
    // negative, and the result is still 0.
    this.chosen = Math.max(0, Math.min(count, this.most));
    const { count: field, reduce, add, cutTenBtn, addTenBtn } = this.count;
    field.text = String(this.chosen);
    add.enabled = addTenBtn.enabled = this.chosen < this.most;
    reduce.enabled = cutTenBtn.enabled = this.chosen > 0;
  }

  private on_Sure(): void {
    const { itemID } = this.data as Feeding;
    // An unchanged number sends no event. The count sent is the new total for this item, not the
    // difference.
    if (this.chosen !== this.fedBefore)
      EventMgr.dispatch(GameEvent.SHIPIN_SELECT_COUNT, { itemID, count: this.chosen });
    this.close();
  }
}
register("ShipinUpGradeCountTips", ShipinUpGradeCountTips);
