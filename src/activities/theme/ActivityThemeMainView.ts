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

/** The activities that belong to the present theme. Its hero stands on each page, in the place "themeHero". */
export class ActivityThemeMainView extends ActivityWindow {
  static override readonly list = 310;

  /** Whoever comes between two themes is told so. */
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
