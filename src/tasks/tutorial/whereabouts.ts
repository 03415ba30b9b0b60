import { WindowType } from "#declarations/WindowType.ts";
import { isPage } from "#home/navigation/NavigationService.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** The home screen with its bars. */
export const city: readonly string[] = [WindowType.HomeView, WindowType.TopView, WindowType.DownView];

/** Announces unlocked modules. The lesson about a module comes after that. */
const notice = WindowType.ModuleOpenEffect;

/** Whether the player is on the home screen, with no window above it and none on its way. */
export function isInCity(): boolean {
  const others = FairyGUI.getOpenUIList().filter(
    ({ className, option }) => className === notice || (!option.isTips && !city.includes(className)),
  );
  return FairyGUI.isOpenUI(WindowType.HomeView) && !others.length && !FairyGUI.getLoadingUIList().length;
}

/**
 * Whether no window is open above the present page. If one is open, the player is looking at something and will close
 * it.
 */
export function isOnPage(): boolean {
  const screen = FairyGUI.getTopScreen();
  const isCovered = FairyGUI.getOpenUIListAtTopScreen().some(({ option }) => !option.isTips);
  return (!screen || isPage(screen.className)) && !isCovered && !FairyGUI.getLoadingUIList().length;
}
