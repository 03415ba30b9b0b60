/*
 * Fills a tips window with the bonuses of one suit for a given number of worn pieces. Old rows go
 * first, and the size is fitted last, once the new rows exist.
 */
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { CommonBaseListTipeView } from "#home/tips/CommonBaseListTipeView.ts";
import { addSuit } from "./tipsRows.ts";
import type { SuitCount } from "./worn.ts";

/** Lists the bonuses for wearing several pieces of a suit. */
export class BloodEquipSkillTipsView extends CommonBaseListTipeView {
  override onLoad(): void {
    const { suitID, suitNum } = this.data as SuitCount;
    this.removeRows();
    addSuit(this, suitID, suitNum, Color.dark.dark_text_quality_gray);
    this.resizeFit();
  }
}
register("BloodEquipSkillTipsView", BloodEquipSkillTipsView);
