import { WindowType } from "#declarations/WindowType.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** The bars above and below the main screens. */
export function showBars(): void {
  for (const name of [WindowType.TopView, WindowType.DownView]) {
    const [bar] = FairyGUI.getOpenUI(name);
    if (bar) bar.visible = true;
    else FairyGUI.open(name);
  }
}
