/*
 * Fills a dialog once from what mirage returns and subscribes to no events, so later changes don't
 * show while it is open.
 */
import type { SpaceResetView as layout } from "#assets/ui/TrialView/spaceDialogs.ts";
import { register } from "#declarations/classes.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { mirage } from "./SpaceCopyData.ts";

const { PURE_R, CRIT_R, SKILL_ADD_R } = AttributeIdType;

/** Shows the floor on which the new run starts and the attributes that the player gets for it. */
export class SpaceResetView extends windowOf<typeof layout>("TrialView/SpaceResetView", "DIALOG") {
  override destoryType = 1;

  override onLoad(): void {
    this.addClickListener(this.yesBtn, () => this.close());
    // Without data both floors are shown as 0 and the attribute lines keep the text of the layout.
    const { maxFloor = 0, floor = 0, attrInfo } = mirage() ?? {};
    this.tipsTxt.text = lang(2318, maxFloor, floor);
    if (!attrInfo) return;
    // In the same order as the ids in the loop below, which pairs them by index.
    const lines = [this.attTxt0, this.attTxt1, this.attTxt2];
    for (const [index, id] of [PURE_R, CRIT_R, SKILL_ADD_R].entries()) {
      // An absent attribute leaves its line alone, whereas a value of 0 is written as +0% without
      // creating an Attribute.
      if (attrInfo[id] === undefined) continue;
      const value = attrInfo[id] ? Attribute.create(id, attrInfo[id]).toValueString() : "0%";
      lines[index]!.text = `${AttributeIdType.getAttrNameById(id)} [color=#00AA0F]+${value}[/color]`;
    }
  }
}
register("SpaceResetView", SpaceResetView);
