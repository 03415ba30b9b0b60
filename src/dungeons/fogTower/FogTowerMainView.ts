import type { FogTowerMainView as layout } from "#assets/ui/FogTower/FogTowerMainView.ts";
import { register } from "#declarations/classes.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { pageClass, PageViews } from "#shell/windows/PageViews.ts";

/** The page and the red dot of each tab. */
const tabs = [
  ["FogTowerPage", "V_FOGTOWER_MAP"],
  ["FogTowerRewardPage", "V_FOGTOWER_REWARD"],
  ["FogTowerSeasonRewardPage", "V_FOGTOWER_SEASON"],
  ["FogTowerBookPage", "V_FOGTOWER_BOOK"],
] as const;

/** The height of the tabs and the back button below the pages. */
const foot = 136;

/**
 * The window of the fog tower, with pages for the maze, the mines, the levels of the season, and the book of finds.
 */
export class FogTowerMainView extends pageWindowOf<typeof layout>("FogTower/FogTowerMainView", "FULL") {
  private readonly views = new PageViews(this);

  override destoryType = 1;

  override addRed(): void {
    for (const [tab, [, redot]] of tabs.entries()) this.frame.updateTabData(tab, { redot });
  }

  override onShow(): void {
    this.selectTab(0);
    this.onPageSelected();
  }

  override onPageSelected(): void {
    const type = pageClass(tabs[this.pageIndex]![0]);
    if (!type) return;
    this.views.show(type);
    this.onResize();
  }

  override onResize(): void {
    super.onResize();
    const { stageWidth, stageHeight } = MyGame.inst;
    const page = this.views.shown?.ui;
    page?.setPosition(0, 0);
    page?.setSize(stageWidth, stageHeight - foot);
  }

  override onHide(): void {
    this.views.hide();
  }

  override async unload(): Promise<void> {
    await this.views.unload();
    await super.unload();
  }
}
register("FogTowerMainView", FogTowerMainView);
