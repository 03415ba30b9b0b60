/*
 * Hosts the resonance page and the contract page as two tabs of one window, and switches the page
 * whenever another tab is selected.
 */
import type { InheritanceRoomMainView as layout } from "#assets/ui/ResonatingCrystal/InheritanceRoomMainView.ts";
import { register } from "#declarations/classes.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { HeroContractMainView } from "./HeroContractMainView.ts";
import { ResonatingCrystalMainView } from "./ResonatingCrystalMainView.ts";

/**
 * The index of the contract tab, which must match the place of its page in `viewStack`.
 */
const contract = 1;
const contractModule = 221;

/** The inheritance room, where weak heroes get the level of the best ones. */
export class InheritanceRoomMainView extends pageWindowOf<typeof layout, "viewStack">(
  "ResonatingCrystal/InheritanceRoomMainView",
  "FULL",
) {
  viewStack = onChild(GPageList);

  override onInit(): void {
    super.onInit();
    // Renderers and layouts belong together by index, and the tabs use the same index, so all
    // three must change together.
    this.viewStack.itemRenderers = [ResonatingCrystalMainView, HeroContractMainView];
    this.viewStack.itemURLs = [
      "ui://ResonatingCrystal/ResonatingCrystalMainView",
      "ui://ResonatingCrystal/HeroContractMainView",
    ];
  }

  override onShow(): void {
    this.setTabData(contract, { open: contractModule });
    // The window's data is the tab to open. Missing data, or data that isn't a number, opens the
    // first one.
    this.selectTab(Number(this.data) || 0);
    this.onPageSelected();
  }

  override addRed(): void {
    this.setTabData(0, { redot: "V_RESONANCE" });
  }

  override onPageSelected(): void {
    this.viewStack.switchPage(this.pageIndex || 0, {});
  }
}
register("InheritanceRoomMainView", InheritanceRoomMainView);
