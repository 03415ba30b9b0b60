import { serviceNamed } from "#shell/start/services.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** Opens a window by its class name. */
export function openScreen(name: string, ...args: unknown[]): void {
  FairyGUI.open([name, ...args]);
}

export const shareModule = 810;

/** Lets the player recommend the game to others. */
export const shareGame = (): void => serviceNamed("ShareActivityService").share();

/** Opens the place where most things can be found. */
export const goExploring = (): void => UIUtils.openView(30);
