/*
 * Shows the three cores with their attributes and, in more detail, the one the player has
 * selected. The selection lives in the controller "type", and the levels come from
 * `GodWeaponService`, so the window keeps no copy of either. Loading, a new selection and the core
 * update event all lead to `updateView`, which fills the three cells and then calls `showChosen`
 * for the details. The button only sends a request, and the result shows up through the event.
 */
import type { CoreItem as itemLayout, CoreView as layout } from "#assets/ui/GodWeapon/cores.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { CoreTextItem } from "./CoreTextItem.ts";
import { type CoreRow, coreTypes, GodWeaponService } from "./GodWeaponService.ts";

/** The ids of texts. Those for the steps and the names of the cores follow after these. */
const [stepText, nameText] = [888, 891];
const [breakText, raiseText, atTheEnd] = [15_016, 15_017, 212];

/**
 * Types start at 1, so the steps use the texts 889 to 891 and the names 892 to 894.
 */
const stepOf = (type: number, { order, realLevel }: CoreRow) => lang(stepText + type, order, realLevel);

/** A core with its step. */
export class CoreItem extends cellOf<typeof itemLayout, { id: number; config?: CoreRow } | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, config } = this.data;
    const view = this.ui;
    view.icon = `ui_icon_cjwq_heyuan_${id}_png`;
    if (config) view.title = stepOf(id, config);
  }
}
register("CoreItem", CoreItem);

/**
 * The first three show the attributes of the three cores. The others belong to the selected core:
 * 4 and 5 are its step now and next, 6 and 7 its attributes now and next.
 */
const lines = ["text1", "text2", "text3", "text4", "text5", "text6", "text7"] as const;
type Renders =
  | (typeof lines)[number]
  | "item1"
  | "item2"
  | "item3"
  | "coreMC"
  | "betaMC"
  | "resourceItem"
  | "expItem";
/** The three cores of the super weapons around the beta core. The player can raise the selected one. */
export class CoreView extends windowOf<typeof layout, Renders>("GodWeapon/CoreView", "FULL", {
  fadein: undefined,
}) {
  item1 = onChild(CoreItem);
  item2 = onChild(CoreItem);
  item3 = onChild(CoreItem);
  text1 = onChild(CoreTextItem);
  text2 = onChild(CoreTextItem);
  text3 = onChild(CoreTextItem);
  text4 = onChild(CoreTextItem);
  text5 = onChild(CoreTextItem);
  text6 = onChild(CoreTextItem);
  text7 = onChild(CoreTextItem);
  coreMC = onChild(DBGraphRender);
  betaMC = onChild(DBGraphRender);
  resourceItem = onChild(MoneyCostLabel);
  expItem = onChild(MoneyCostLabel);

  override onInit(): void {
    super.onInit();
    this.ui.getController("type").on("changed", this.updateView, this);
  }

  override onLoad(): void {
    this.on(GameEvent.GODWEAPON_CORE_UPDATE, this.updateView);
    this.addClickListener(this.levelUpBtn, this.levelUpHandler);
    this.addClickListener(this.betaLoder, () => openScreen("CoreInfoView"));
    this.coreMC.load("hy_aef");
    this.betaMC.load("hy_beita");
    // Switched on only while the window is open. The service is shared, so the callback below has
    // to switch it off again.
    PopupLabelService.instance.setEnabledPowerEvent(true);
    this.whenOver(() => PopupLabelService.instance.setEnabledPowerEvent(false));
    this.updateView();
  }

  override addRed(): void {
    // The names must match those that `GodWeaponService` updates in `checkCoreRed` and
    // `checkBetaRed`.
    for (const type of coreTypes) RedMgr.register(`V_CORE_${type}`, this.itemOf(type).ui, this);
    RedMgr.register("V_BETA", this.betaLoder, this);
  }

  private itemOf(type: number): CoreItem {
    // Types run from 1 to 3. Any other number gives undefined in spite of the return type.
    return [this.item1, this.item2, this.item3][type - 1]!;
  }

  private get chosen(): number {
    // The controller counts from 0, the types from 1.
    return this.ui.getController("type").selectedIndex + 1;
  }

  private updateView(): void {
    const service = GodWeaponService.ins();
    for (const type of coreTypes) {
      const level = service.coreLevel(type);
      this.itemOf(type).data = { id: type, config: service.getCoreConfigBylevel(level) };
      // Type 1 goes to `text1`, and so on. A core without attributes yields an empty text, which
      // `CoreTextItem` ignores.
      this[lines[type - 1]!].text = service.getCoreAttrByLevel(type, level);
    }
    this.showChosen();
  }

  private showChosen(): void {
    const service = GodWeaponService.ins();
    const type = this.chosen;
    const level = service.coreLevel(type);
    const row = service.getCoreConfigBylevel(level);
    // Undefined at the last level. The fields for the next step then show the text for the end.
    const next = service.getCoreConfigBylevel(level + 1);
    if (!row) return;
    this.secondCoreLoder.url = `ui_icon_cjwq_heyuan_${type}_png`;
    this.coreName.text = lang(nameText + type);
    this.text4.text = stepOf(type, row);
    this.text6.text = service.getCoreAttrByLevel(type, level);
    this.text5.text = next ? stepOf(type, next) : lang(atTheEnd);
    this.text7.text = next ? service.getCoreAttrByLevel(type, level + 1) : lang(atTheEnd);
    this.pages.full = next ? "no" : "yes";
    // A row with `breakSign` ends a stage. If cores 1 and 2 stand at such a row and core 3 is
    // still below it, core 1 is held back: its price is hidden and its button disabled until core
    // 3 arrives.
    const isHeldBack = !!row.breakSign && !service.isBreakDue;
    this.resourceGroup.visible = !isHeldBack;
    this.breakText.visible = isHeldBack;
    this.levelUpBtn.enabled = !isHeldBack;
    // Has to agree with `levelUpHandler`, which uses the same sign to choose between the two
    // requests.
    this.levelUpBtn.title = lang(row.breakSign ? breakText : raiseText);
    // The first price goes to `resourceItem`, the second to `expItem`. Further ones are skipped.
    row.cost1.forEach((price, index) => [this.resourceItem, this.expItem][index]?.setItemData(price));
    // Set here and not through `RedMgr`, as it depends on the selected core.
    this.levelUpBtn.child("imgRed")!.visible = !!next && !isHeldBack && RedData.checkCostEnough(row.cost1);
  }

  private levelUpHandler(): void {
    const service = GodWeaponService.ins();
    const row = service.getCoreConfigBylevel(service.coreLevel(this.chosen));
    const canPay = ([, id, count]: readonly number[]) => BagService.instance.checkEnough(id!, count!, true);
    // The length is checked because `every` is true for an empty list, so a row without a price
    // would otherwise send a request. `every` also stops at the first price the player can't pay.
    if (!row?.cost1.length || !row.cost1.every(canPay)) return;
    // A break moves all three cores at once, so it takes no type. Otherwise only the selected core
    // rises.
    if (row.breakSign) service.breakCores();
    else service.sendLevelUpCore(this.chosen);
  }
}
register("CoreView", CoreView);
