import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

/** These classes load the resources for the tutorial's windows. */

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
