import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

/** Loads the screens in which heroes are trained. */
export class SoulTupoResetViewSystem extends FairyGUI {
  static readonly inst = new SoulTupoResetViewSystem("HeroCultivate");

  override init(): void {
    addPackage("HeroCultivate");
  }
}
