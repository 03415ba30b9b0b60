import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { plainCell } from "./plainCell.ts";

/** Tabs, rewards and lines of events and offers. */

export const ThemeJumpIcon = plainCell()((theme: number) => ({ "icon.url": `theme_${theme}_png` }));

export class ActivityValueFundItemRender extends ShowItemBaseRender<ShownItem & { isShow?: number }> {
  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.ui.getController("c1")!.selectedIndex = this.data.isShow ?? 0;
  }
}
