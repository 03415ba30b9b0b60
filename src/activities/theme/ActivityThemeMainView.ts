import { register } from "#declarations/classes.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { lang } from "#shell/start/lang.ts";
import { ActivityWindow } from "../pages/ActivityWindow.ts";

/** The activities that belong to the present theme. */
export class ActivityThemeMainView extends ActivityWindow {
  static override readonly list = 310;

  /** Whoever comes between two themes is told so. */
  static override offers = () => true;

  override onLoad(): void {
    if (this.tabsNow().length) return super.onLoad();
    TipsViewSystem.show(lang(419));
    this.close();
  }
}
register("ActivityThemeMainView", ActivityThemeMainView);
