import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import type { Container } from "#engine/Container.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { lang } from "#shell/start/lang.ts";
import { ActivityService } from "../ActivityService.ts";
import { ActivityWindow } from "../pages/ActivityWindow.ts";

const { THEME_SCOREGIFT } = ActivityType;

/** The activities of the present theme. Each page shows the theme's hero in its child "themeHero". */
export class ActivityThemeMainView extends ActivityWindow {
  static override readonly list = 310;

  /** The window always opens. Between two themes it tells the player that there is none. */
  static override offers = () => true;

  override onLoad(): void {
    if (this.tabsNow().length) return super.onLoad();
    TipsViewSystem.show(lang(419));
    this.close();
  }

  protected override showPage(index: number, part?: number): void {
    super.showPage(index, part);
    const rules = ActivityService.instance.getDynamicActivityConfigById(THEME_SCOREGIFT);
    const row = getConfigByDefId(rules?.common.show);
    const place = this.viewStack.page?.ui.child("themeHero") as Container | undefined;
    if (!row || !place) return;
    place.removeChildren();
    place.addChild(new CardUIModel()).load(row.dragonBones);
  }
}
register("ActivityThemeMainView", ActivityThemeMainView);
