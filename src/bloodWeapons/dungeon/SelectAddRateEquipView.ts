/*
 * Offers the weapons of the summon table that are not wished for yet. The summon page opens the
 * window with the ids of the filled places, and a tap on a weapon opens its description. No wish
 * is changed here; the window only hands on a record made with the step for choosing.
 */
import type { SelectAddRateEquipView as layout, WeaponCell } from "#assets/ui/HeavenZone/dialogs.ts";
import type { ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { FrameItemRender } from "#home/cells/FrameItemRender.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import type { ItemTap } from "#kit/List.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BloodWeaponService } from "../weapons/BloodWeaponService.ts";
import { framedWeapon } from "../weapons/framed.ts";
import { WishStep } from "./SummonPage.ts";

const SelectAddRateEquipItemRender = plainCell<typeof WeaponCell>()((weapon: ShownBloodEquip) =>
  framed(FrameItemRender, framedWeapon(weapon)),
);

/** Lists the weapons that the player can wish for. The window is opened with the present wishes. */
export class SelectAddRateEquipView extends windowOf<typeof layout>(
  "HeavenZone/SelectAddRateEquipView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.listEquips.itemRenderer = SelectAddRateEquipItemRender;
  }

  override onLoad(): void {
    this.onDisplayEvent(this.listEquips, "itemTap", this.onTapEquips);
  }

  protected override commitProperties(): void {
    // Opened without data, the window leaves nothing out and lists the whole table.
    const wished: readonly number[] = this.data ?? [];
    // With wishes 3 and 7, the rows with these ids are dropped. The comparison by includes is
    // strict, so the ids must be numbers on both sides; the summon page converts its own with
    // Number before it opens the window.
    this.listEquips.data = (JsonTableMgr.getList(ConfigType.bloodSummon) ?? [])
      .filter(({ id }) => !wished.includes(id))
      .map(({ id }) => BloodWeaponService.instance.getBloodDataToView(id, WishStep.choose));
  }

  /**
   * The record of the row goes on unchanged, still as it was made with WishStep.choose.
   */
  private onTapEquips({ data: { data } }: EngineEvent<ItemTap>): void {
    FairyGUI.open([WindowType.BloodEquipTipsView, data]);
  }
}
register("SelectAddRateEquipView", SelectAddRateEquipView);
