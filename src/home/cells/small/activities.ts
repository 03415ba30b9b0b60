import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { lang } from "#shell/start/lang.ts";
import { plainCell, titleCell } from "./plainCell.ts";

/** Tabs, rewards and lines of events and offers. */

/** "第3天" */
export const Activity210DayItem = titleCell((day: number) => lang(20159, day, lang(3)));
export const OpenServerDayItem = Activity210DayItem;

export const ThemeJumpIcon = plainCell()((theme: number) => ({ "icon.url": `theme_${theme}_png` }));

export class ActivityValueFundItemRender extends ShowItemBaseRender<ShownItem & { isShow?: number }> {
  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.ui.getController("c1")!.selectedIndex = this.data.isShow ?? 0;
  }
}
