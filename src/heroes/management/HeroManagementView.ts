import type { HeroManagementView as layout } from "#assets/ui/HeroManagement/HeroManagementView.ts";
import { register } from "#declarations/classes.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { Children } from "#kit/layout/layout.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { PageWindow } from "#shell/windows/PageWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { HeroManagementFiredPage } from "./HeroManagementFiredPage.ts";
import { HeroManagementRebirthPage } from "./HeroManagementRebirthPage.ts";
import { HeroManagementUpgradePage } from "./HeroManagementUpgradePage.ts";

const heroShop = 2;
const modules = [
  ModuleId.HERO_MANAGEMENT_UPGRADE,
  ModuleId.HERO_MANAGEMENT_FIRE,
  ModuleId.HERO_MANAGEMENT_REBIRTH,
];

export interface HeroManagementView extends Omit<Children<typeof layout>, "frame"> {}

/** Composes heroes, dismisses them, and lets them begin anew: three pages over one list. */
export class HeroManagementView extends PageWindow {
  private loaderPage: GPageList | undefined;
  private firstPage = 0;

  constructor() {
    super(WindowType.HeroManagementView, "HeroManagement", WindowOptionType.FULL);
  }

  override setWinData(page?: number | string | { pageIndex?: number }): void {
    this.firstPage = Number((typeof page === "object" ? page?.pageIndex : page) ?? 0);
  }

  override addRed(): void {
    for (const [tab, open] of modules.entries()) this.setTabData(tab, { open, openType: 2 });
    this.setTabData(0, { redot: "V_UP_GRADE" });
  }

  override onLoad(): void {
    this.addClickListener(this.btnShop, () => openScreen(WindowType.ShopMainView, heroShop));
    // It may be opened again while it is open.
    this.leavePages();
    this.loaderPage = new GPageList();
    this.loaderPage.itemRenderers = [
      HeroManagementUpgradePage,
      HeroManagementFiredPage,
      HeroManagementRebirthPage,
    ];
    this.loaderPage.skinName = this.ui!;
  }

  override onShow(): void {
    this.selectTab(this.firstPage);
    this.selectPage(this.pageIndex);
  }

  override onPageSelected(): void {
    if (this.loaderPage!.selectedIndex !== this.pageIndex) this.selectPage(this.pageIndex);
  }

  /** Each page comes back with nothing chosen. */
  private selectPage(index: number): void {
    this.loaderPage!.switchPage(index, {});
  }

  override onHide(): void {
    this.leavePages();
  }

  private leavePages(): void {
    this.loaderPage?.dispose();
    this.loaderPage = undefined;
  }
}
register("HeroManagementView", HeroManagementView);
