import { WindowType } from "#declarations/WindowType.ts";
import { isPage } from "#home/navigation/NavigationService.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** The home city with its bars. */
export const city: readonly string[] = [WindowType.HomeView, WindowType.TopView, WindowType.DownView];

/** Tells of functions that have opened; a lesson about one comes after it. */
const notice = WindowType.ModuleOpenEffect;

/** Whether the player stands in the home city, with nothing open over it and nothing on its way. */
export function isInCity(): boolean {
  const others = FairyGUI.getOpenUIList().filter(
    ({ className, option }) => className === notice || (!option.isTips && !city.includes(className)),
  );
  return FairyGUI.isOpenUI(WindowType.HomeView) && !others.length && !FairyGUI.getLoadingUIList().length;
}

/** Whether nothing lies over the page on which the player stands: else he looks at something, which he closes himself. */
export function isOnPage(): boolean {
  const screen = FairyGUI.getTopScreen();
  const isCovered = FairyGUI.getOpenUIListAtTopScreen().some(({ option }) => !option.isTips);
  return (!screen || isPage(screen.className)) && !isCovered && !FairyGUI.getLoadingUIList().length;
}
