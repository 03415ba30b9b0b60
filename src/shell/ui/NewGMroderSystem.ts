import { addPackage } from "#shell/windows/uiPackages.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** What the window of debug commands remembers while it is closed. */
export class NewGMroderSystem extends FairyGUI {
  static readonly inst = new NewGMroderSystem("GMorder");

  /** The last command that was typed or chosen. */
  recodeGm = "";

  override init(): void {
    addPackage("GMorder");
  }
}
