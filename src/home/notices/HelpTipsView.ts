import type { HelpTipsView as layout } from "#assets/ui/WarnTipsView/HelpTipsView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HelpContentItemRender } from "./HelpContentItemRender.ts";

/** The lowest and the highest list. Longer texts scroll. */
const lowest = 120;
const highest = 660;

/** The help for a screen: `open(["HelpTipsView", 7])` shows the text with this number. */
export class HelpTipsView extends windowOf<typeof layout>("WarnTipsView/HelpTipsView", "TIPS") {
  override onLoad(): void {
    const row = JsonTableMgr.getByKey(ConfigType.help, this.data);
    if (!row) return;
    this.title.text = row.title;
    this.contentList.itemRenderer = HelpContentItemRender;
    this.contentList.data = [row.text];
    const { height } = this.contentList.cellAt(0)!;
    this.ui.height += Math.min(Math.max(height, lowest), highest) - this.contentList.height;
  }
}

register("HelpTipsView", HelpTipsView);
