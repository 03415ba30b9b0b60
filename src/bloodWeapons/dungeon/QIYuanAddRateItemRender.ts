/*
 * Draws one wish place from the weapon in its data. The summon page reads that data back to learn
 * the present wishes, so setting it changes more than the display.
 */
import type { WishItem as layout } from "#assets/ui/HeavenZone/cells.ts";
import type { ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import { FrameItemRender } from "#home/cells/FrameItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { framedWeapon } from "../weapons/framed.ts";
import { HeavenService } from "./HeavenService.ts";

/** A place for a weapon that the player wishes for, and how much the wish raises its chance. */
export class QIYuanAddRateItemRender extends cellOf<
  typeof layout,
  ShownBloodEquip | null | undefined,
  "frame"
>() {
  frame = onChild(FrameItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    this.ui.getController("type").selectedIndex = data ? 1 : 0;
    // An empty place keeps its former frame, name and rate; only the controller, set to 0 above,
    // marks it as empty.
    if (!data) return;
    this.frame.data = framedWeapon(data);
    this.labName.text = data.name;
    this.labRate.text = `概率+${HeavenService.ins.getRateUpById(data.equipmentId)}%`;
  }
}
