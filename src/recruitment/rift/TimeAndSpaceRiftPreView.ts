/*
 * Fills a dialog once, on load, from the rift's current offers: the row of each offer is resolved
 * to its hero, and the hero goes to the list together with its chance.
 */
import type { TimeAndSpaceRiftPreView as layout } from "#assets/ui/RecruitmentView/rift.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { SpecialDrawInfo_DrawPro } from "#schema/Draw_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TimeAndSpaceRiftPreItemRender } from "../oddsCells.ts";
import { heroOfDraw } from "./TimeAndSpaceRiftListItemRender.ts";

/** Lists the chances of this week's heroes in percent. */
export class TimeAndSpaceRiftPreView extends windowOf<typeof layout>(
  "RecruitmentView/TimeAndSpaceRiftPreView",
  "DIALOG",
) {
  override onLoad(): void {
    this.heroList.itemRenderer = TimeAndSpaceRiftPreItemRender;
    const offers: readonly SpecialDrawInfo_DrawPro[] = MyData.DrawInfo?.specialDrawInfo.drawPro ?? [];
    this.heroList.data = offers.flatMap(({ drawId, drawPro }) => {
      const hero = heroOfDraw(drawId);
      // The chance arrives in hundredths of a percent, so 1667 becomes 16.67. The empty array
      // drops an offer whose row leads to no hero.
      return hero ? { type: ShowItemType.ItemType_3, itemID: hero.id, count: 0, rate: drawPro / 100 } : [];
    });
  }
}
register("TimeAndSpaceRiftPreView", TimeAndSpaceRiftPreView);
