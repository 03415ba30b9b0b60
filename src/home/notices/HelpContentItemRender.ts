/*
 * Puts a help text into its list item, with null counting as empty, and then fits the item to it,
 * because HelpTipsView takes its own height from this item.
 */
import type { HelpContent } from "#assets/ui/WarnTipsView/HelpTipsView.ts";
import { textItemOf } from "#bridge/texts/TextItem.ts";

export class HelpContentItemRender extends textItemOf<typeof HelpContent, string | null>() {
  protected override dataChanged(): void {
    this.body.text = this.data ?? "";
    this.fit(this.body);
  }
}
