import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

/** Loads the help texts. */
export class HelpTipsViewSystem extends FairyGUI {
  static readonly inst = new HelpTipsViewSystem("WarnTipsView");

  override init(): void {
    addPackage("WarnTipsView");
  }
}
