/*
 * Puts controller "c1" on the page given by the item's isShow, or page 0 without one, once the
 * base cell has updated.
 */
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";

/** Tabs, rewards and lines of events and offers. */

export class ActivityValueFundItemRender extends ShowItemBaseRender<ShownItem & { isShow?: number }> {
  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.ui.getController("c1")!.selectedIndex = this.data.isShow ?? 0;
  }
}
