import type { HelpContent } from "#assets/ui/WarnTipsView/HelpTipsView.ts";
import { TextItem } from "#bridge/texts/TextItem.ts";
import type { Children } from "#kit/layout/layout.ts";

export interface HelpContentItemRender extends Children<typeof HelpContent> {}

export class HelpContentItemRender extends TextItem<string | null> {
  protected override dataChanged(): void {
    this.body.text = this.data ?? "";
    this.fit(this.body);
  }
}
