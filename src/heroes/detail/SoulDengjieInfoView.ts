/*
 * Lists what one hero has gained from trainings. The window's data is the hero's id; if no such
 * card is found, a notice is shown and the window closes. Otherwise the values of holdDatas become
 * rows, which the renderer turns into a title with the level and a line with the gain.
 */
import type { SoulDengjieInfoView as layout, SoulInfoRow } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import type { HoldData } from "#declarations/NewCardData.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { levelOfNode, nodeOf } from "./training.ts";

/**
 * Used for training types and for attribute ids alike; any value other than 201 gets the life
 * text.
 */
const nameOf = (type: unknown) => (type === 201 ? "攻击上限" : "生命上限");

/** Shows the attributes gained by a hero's trainings. */
export class SoulDengjieInfoView extends windowOf<typeof layout>(
  "HeroCultivate/SoulDengjieInfoView",
  "TIPS",
) {
  override onLoad(): void {
    const hero = NewCardService.instance.getCardDataById(this.data);
    if (!hero) {
      TipsViewSystem.show("找不到卡牌");
      return this.close();
    }
    this.attList.itemRenderer = SoulDengjieInfoItemRender;
    this.attList.data = Object.values(hero.holdDatas);
  }
}
register("SoulDengjieInfoView", SoulDengjieInfoView);

class SoulDengjieInfoItemRender extends cellOf<typeof SoulInfoRow, HoldData | null | undefined>() {
  protected override dataChanged(): void {
    // Missing data is looked up as id 0. A row without data or without a known node keeps its
    // content.
    const node = nodeOf(this.data?.holdId ?? 0);
    if (!this.data || !node) return;
    const { holdType, attr } = this.data;
    this.txt_title.text = `${nameOf(holdType)} Lv.${levelOfNode(node.id)}`;
    // Type 1 is a plain number; other types count tenths of a percent, so 125 becomes 12.5%.
    // Without an attribute the gain is 0.
    const value = !attr ? 0 : attr.type === 1 ? attr.value : `${(attr.value ?? 0) / 10}%`;
    this.txt_attr.text = `${nameOf(attr?.id ?? holdType)} + ${value}`;
  }
}
