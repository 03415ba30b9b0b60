import type { WishItem as layout } from "#assets/ui/HeavenZone/cells.ts";
import type { ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import { FrameItemRender } from "#home/cells/FrameItemRender.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { framedWeapon } from "../weapons/framed.ts";
import { HeavenService } from "./HeavenService.ts";

export interface QIYuanAddRateItemRender extends Omit<Children<typeof layout>, "frame"> {}

/** A place for a weapon that the player wishes for, and how much more likely that makes it. */
export class QIYuanAddRateItemRender extends GListItemRender<ShownBloodEquip | null | undefined> {
  frame = onChild(FrameItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    this.ui.getController("type")!.selectedIndex = data ? 1 : 0;
    if (!data) return;
    this.frame.data = framedWeapon(data);
    this.labName.text = data.name;
    this.labRate.text = `概率+${HeavenService.ins.getRateUpById(data.equipmentId)}%`;
  }
}
