import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

/** What the overlays of the tutorial load before they are shown. */

export class GuideViewSystem extends FairyGUI {
  static readonly inst = new GuideViewSystem("GuideView");

  override init(): void {
    addPackage("GuideView");
  }
}

/** The package "Guide" comes with the same resources. */
export class switchHeroSystem extends FairyGUI {
  static readonly inst = new switchHeroSystem("GuideView");

  override init(): void {
    addPackage("Guide");
  }
}
