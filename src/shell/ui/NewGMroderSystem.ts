import { addPackage } from "#shell/windows/uiPackages.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** What the debug command window keeps while it is closed. */
export class NewGMroderSystem extends FairyGUI {
  static readonly inst = new NewGMroderSystem("GMorder");

  /** The command that was typed or chosen last. */
  recodeGm = "";

  override init(): void {
    addPackage("GMorder");
  }
}
