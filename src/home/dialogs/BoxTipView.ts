import type { BoxTipView as layout } from "#assets/ui/ArenaView/rewards.ts";
import { register } from "#declarations/classes.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { ShownItem } from "../cells/showItems.ts";
import { ShowItemRender } from "../cells/ShowItemRender.ts";

/** The id of a drop, or the items themselves. */
type Content = number | readonly ShownItem[];

const columns = 4;
const rowHeight = 120;
const gap = 16;
/** The highest number of visible rows. The others can be scrolled to. */
const mostRows = 4;

/** Shows the contents of a box, or the reward for a milestone. */
export class BoxTipView extends windowOf<typeof layout>("ArenaView/BoxTipView", "DIALOG") {
  private type = 0;

  override setWinData(content?: Content, type = 0): void {
    this.type = type;
    if (!content) this.close();
  }

  override onLoad(): void {
    this.ui.getController("c1").selectedIndex = this.type;
    const content = this.data as Content;
    const items = typeof content === "number" ? ItemMgr.getItemDataListByDrop(content) : content;
    const rows = Math.min(Math.max(Math.ceil(items.length / columns), 1), mostRows);
    this.ui.height += rows * rowHeight - gap - this.list.height;
    this.list.itemRenderer = ShowItemRender;
    this.list.data = items;
  }
}

register("BoxTipView", BoxTipView);
