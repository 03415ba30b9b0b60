/*
 * Adds the package that holds the layout of the help window when the shared instance is
 * initialised.
 */
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

/** Loads the explanations of screens. */
export class HelpTipsViewSystem extends FairyGUI {
  static readonly inst = new HelpTipsViewSystem("WarnTipsView");

  override init(): void {
    addPackage("WarnTipsView");
  }
}
