/*
 * Holds the three recruitment pages in one stack and keeps the selected tab and the visible page
 * in step. The opener's arguments choose the first tab and, for the career page, its inner tab.
 * `onShow` sets up the tabs and shows the first page, and later selections switch the stack only
 * if its index differs.
 */
import type { RecruitmentMainView as layout } from "#assets/ui/RecruitmentView/RecruitmentMainView.ts";
import { findClass, register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";

enum Tab {
  career,
  camp,
  rift,
}

const campModule = 130;
const riftModule = 74;

/**
 * The order must match `Tab` and `addresses`, because all three are used with the same index. The
 * names must be registered before `onInit` looks them up.
 */
const pages = ["CareerreCruitmentView", "BrakvaneRecruitView", "TimeAndSpaceRiftView"];
const addresses = [
  "ui://RecruitmentView/CareerreCruitmentView",
  "ui://CardSubstitutionView/BrakvaneRecruitView",
  "ui://RecruitmentView/TimeAndSpaceRiftView",
];

/** The recruitment window, with a page for each of the three ways to recruit. */
export class RecruitmentMainView extends pageWindowOf<typeof layout, "viewStack">(
  "RecruitmentView/RecruitmentMainView",
  "FULL",
  { packages: ["CardSubstitutionView"] },
) {
  viewStack = onChild(GPageList);
  /** The first tab of the career recruitment. Passed to each page that is opened. */
  jumpId = 1;
  private firstPage = Tab.career;

  override setWinData(page?: number | string, jump?: number | string): void {
    // A missing or unreadable page becomes 0, the career tab. Only then is `jump` used; otherwise
    // `jumpId` keeps its value.
    this.firstPage = Number(page) || 0;
    if (!this.firstPage && jump !== undefined) this.jumpId = Number(jump);
  }

  override onInit(): void {
    super.onInit();
    this.viewStack.itemRenderers = pages.map((name) => findClass(name) as new () => FairyRender);
    this.viewStack.itemURLs = addresses;
  }

  override onShow(): void {
    this.setTabData(Tab.camp, {
      open: campModule,
      openType: 2,
      // The camp page listens for this event while it is shown and refreshes itself.
      click: () => EventMgr.dispatch(GameEvent.BRAKVANERECRUIT_CHANGE_PAGE),
    });
    this.setTabData(Tab.rift, { open: riftModule, openType: 2 });
    this.selectTab(this.firstPage);
    // Called directly because `onPageSelected` does nothing when the stack already has this index,
    // as after reopening on the same tab.
    this.showPage();
  }

  override addRed(): void {
    this.setTabData(Tab.career, { redot: "M_CAREER_RECRUITMENT" });
  }

  override onPageSelected(): void {
    if (this.viewStack.selectedIndex !== this.pageIndex) this.showPage();
  }

  private showPage(): void {
    this.viewStack.switchPage(this.pageIndex, this.jumpId);
  }
}
register("RecruitmentMainView", RecruitmentMainView);
