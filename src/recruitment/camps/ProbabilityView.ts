/*
 * Shows the draw chances of one camp in two lists, four-star heroes apart from the rest.
 * setWinData stores the camp and onLoad filters the Draw table by it, so the camp has to be known
 * before onLoad runs. Each matching row becomes a Chance with its item and finished text, which
 * the cell just displays.
 */
import type { ChanceCell, ProbabilityView as layout } from "#assets/ui/CardSubstitutionView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { BagData } from "#services/items/BagData.ts";
import { readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

interface Chance extends ShowItem {
  text: string;
}

/** The stars of a hero. For pieces, those of their hero. */
const starOf = (id: number) => Math.floor((id % 10_000) / 100);

/** In percent. Digits after the third are cut off. */
export function chanceText(rate: number): string {
  // A rate of 0.5 gives "50%" without a point; 0.0123456 gives 1.23456 and so "1.234%".
  const [whole, digits = ""] = String(rate * 100).split(".");
  return `${whole}${digits && `.${digits.slice(0, 3)}`}%`;
}

/** Lists what the player can draw from a camp, with the chances. */
export class ProbabilityView extends windowOf<typeof layout>(
  "CardSubstitutionView/ProbabilityView",
  "DIALOG",
) {
  private camp = 0;

  override setWinData(camp?: number): void {
    // No camp, or 0, keeps the earlier one.
    this.camp = camp || this.camp;
  }

  override onLoad(): void {
    // These percentages are fixed text and do not follow the `rate` values of the table.
    this.text1.text = "5星英雄（15%概率）";
    this.text2.text = "4星英雄（85%概率）";
    const rows = JsonTableMgr.getList(ConfigType.Draw) ?? [];
    const chances = rows
      .filter(({ type, group }) => Number(type) === DrawType.CAMP && Number(group) === this.camp)
      .map(({ awards, rate }): Chance => ({ ...readEntry(awards), text: chanceText(Number(rate)) }));
    // Item 110403 gives 403 / 100, rounded down to 4. Items with other stars go to `list1`.
    const isFour = ({ itemID }: Chance) => starOf(itemID) === 4;
    this.list1.itemRenderer = this.list2.itemRenderer = ProbabilityVListItemRender;
    this.list1.data = chances.filter((chance) => !isFour(chance));
    this.list2.data = chances.filter(isFour);
  }
}
register("ProbabilityView", ProbabilityView);

class ProbabilityVListItemRender extends cellOf<typeof ChanceCell, Chance | null, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    if (!this.data) return;
    this.rate.text = this.data.text;
    const { type, itemID, count } = this.data;
    this.nameTxt.text = BagData.inst().GetNameByTYPEandID(type, itemID);
    this.item.data = { type, itemID, count };
  }
}
