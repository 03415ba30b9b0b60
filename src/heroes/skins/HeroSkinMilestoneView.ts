/*
 * Lists the milestones for collecting skins, one cell for each table row. The window only hands
 * over the rows; each cell compares its own goal with the number of skins owned, then sets its
 * colour, its attribute rows and its height.
 */
import type { HeroSkinMilestoneView as layout, MilestoneRow } from "#assets/ui/HeroSkin/views.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MilestoneAttrRender } from "../attributeCells.ts";
import { HeroSkinService } from "./HeroSkinService.ts";

/** Shows the attributes that the player gets for collecting skins. */
export class HeroSkinMilestoneView extends windowOf<typeof layout>(
  "HeroSkin/HeroSkinMilestoneView",
  "DIALOG",
) {
  override onLoad(): void {
    this.list.itemRenderer = HeroSkinMilestoneItem;
    this.list.data = JsonTableMgr.getList(ConfigType.SkinMilepost) ?? [];
  }
}
register("HeroSkinMilestoneView", HeroSkinMilestoneView);

const [reached, missed] = [0xffffff, 0xaaaaaa];
const [headHeight, rowHeight] = [56, 32];

class HeroSkinMilestoneItem extends cellOf<
  typeof MilestoneRow,
  TableRow<typeof ConfigType.SkinMilepost> | null
>() {
  protected override createChildren(): void {
    this.list.itemRenderer = MilestoneAttrRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { need, attr } = this.data;
    // Several copies of a skin count once, and expired ones count too. Owning exactly `need` skins
    // reaches the milestone.
    const owned = HeroSkinService.instance.getHeroSkinCountNoRepeat();
    const color = owned >= need ? reached : missed;
    this.progress.setVar("count1", need).setVar("count2", `${owned}/${need}`);
    this.progress.color = color;
    const texts = Attribute.list(attr).map((attribute) => attribute.toString("", false, true));
    // Two attributes share a row, and an odd last one gets an empty neighbour. Three texts give
    // two rows, so the cell below becomes 56 + 2 * 32 = 120 high.
    const rows = Array.from({ length: Math.ceil(texts.length / 2) }, (_, row) => ({
      attr1: texts[2 * row]!,
      attr2: texts[2 * row + 1] ?? "",
      color,
    }));
    this.list.data = rows;
    this.ui.height = headHeight + rowHeight * rows.length;
  }
}
