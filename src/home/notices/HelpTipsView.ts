import type { HelpTipsView as layout } from "#assets/ui/WarnTipsView/HelpTipsView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Children } from "#kit/layout/layout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { HelpContentItemRender } from "./HelpContentItemRender.ts";

/** The room for the text. What is longer scrolls. */
const lowest = 120;
const highest = 660;

export interface HelpTipsView extends Children<typeof layout> {}

/** Explains a screen: `open(["HelpTipsView", 7])` shows the help of that number. */
export class HelpTipsView extends GameWindow {
  constructor() {
    super(WindowType.HelpTipsView, "WarnTipsView", WindowOptionType.TIPS);
  }

  override onLoad(): void {
    const row = JsonTableMgr.getByKey(ConfigType.help, this.data);
    if (!row) return;
    this.title.text = row.title;
    this.contentList.itemRenderer = HelpContentItemRender;
    this.contentList.data = [row.text];
    const { height } = this.contentList.cellAt(0)!;
    this.ui!.height += Math.min(Math.max(height, lowest), highest) - this.contentList.height;
  }
}

register("HelpTipsView", HelpTipsView);
