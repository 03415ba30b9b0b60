/*
 * Keeps one shared object, made when `inst` is first read; its `init` adds the package with the
 * fights' screens.
 */
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

const name = "BattleUI";

/** Loads the packages for fights. */
export class BattleSystem extends FairyGUI {
  private static one?: BattleSystem;

  static get inst(): BattleSystem {
    return (this.one ??= new BattleSystem(name));
  }

  override init(): void {
    addPackage(name);
  }
}
