/*
 * Shows a window with three tabs whose pages are created through one page loader. The tab number
 * is the shared key: it picks the module that may lock the tab, the tab's red dot and the page to
 * show. The opening data sets the wanted page first, `onLoad` then builds the loader, and `onShow`
 * picks an open tab and switches to it. The loader lives only while the window is shown, and
 * hiding it disposes the pages.
 */
import type { HeroManagementView as layout } from "#assets/ui/HeroManagement/HeroManagementView.ts";
import { register } from "#declarations/classes.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { HeroManagementFiredPage } from "./HeroManagementFiredPage.ts";
import { HeroManagementRebirthPage } from "./HeroManagementRebirthPage.ts";
import { HeroManagementUpgradePage } from "./HeroManagementUpgradePage.ts";

const heroShop = 2;
/**
 * The order must match the page classes given to the loader in `onLoad`, because the same index is
 * used for both.
 */
const modules = [
  ModuleId.HERO_MANAGEMENT_UPGRADE,
  ModuleId.HERO_MANAGEMENT_FIRE,
  ModuleId.HERO_MANAGEMENT_REBIRTH,
];
const isOpen = (page: number) => OpenService.instance.checkOpen(modules[page]);

/** Three pages that share one list of heroes: composition, dismissal and rebirth. */
export class HeroManagementView extends pageWindowOf<typeof layout>(
  "HeroManagement/HeroManagementView",
  "FULL",
) {
  private loaderPage: GPageList | undefined;
  private firstPage = 0;

  override setWinData(page?: number | string | { pageIndex?: number }): void {
    // Accepts an index, a numeric text or an object: 2, "2" and { pageIndex: 2 } all give 2, while
    // nothing or an empty object gives 0.
    this.firstPage = Number((typeof page === "object" ? page?.pageIndex : page) ?? 0);
  }

  override addRed(): void {
    for (const [tab, open] of modules.entries()) this.setTabData(tab, { open, openType: 2 });
    this.setTabData(0, { redot: "V_UP_GRADE" });
  }

  override onLoad(): void {
    this.addClickListener(this.btnShop, () => openScreen(WindowType.ShopMainView, heroShop));
    // The window may be opened again while it is already open.
    this.leavePages();
    this.loaderPage = new GPageList();
    this.loaderPage.itemRenderers = [
      HeroManagementUpgradePage,
      HeroManagementFiredPage,
      HeroManagementRebirthPage,
    ];
    this.loaderPage.skinName = this.ui;
  }

  override onShow(): void {
    // If the wanted page is still locked, the first one that is not opens.
    this.selectTab(isOpen(this.firstPage) ? this.firstPage : modules.findIndex((_, page) => isOpen(page)));
    // The page is switched here directly, so showing it doesn't depend on whether `selectTab`
    // reports a change.
    this.selectPage(this.pageIndex);
  }

  override onPageSelected(): void {
    // Skips the switch if the loader already has this page selected, since switching passes fresh
    // empty data.
    if (this.loaderPage!.selectedIndex !== this.pageIndex) this.selectPage(this.pageIndex);
  }

  /** Each page starts without a choice when the player returns to it. */
  private selectPage(index: number): void {
    this.loaderPage!.switchPage(index, {});
  }

  override onHide(): void {
    this.leavePages();
  }

  private leavePages(): void {
    // Does nothing without a loader, so it can run before the first load and again after hiding.
    this.loaderPage?.dispose();
    this.loaderPage = undefined;
  }
}
register("HeroManagementView", HeroManagementView);
