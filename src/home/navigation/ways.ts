import { serviceNamed } from "#shell/start/services.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** Opens a window by its class name. */
export function openScreen(name: string, ...args: unknown[]): void {
  FairyGUI.open([name, ...args]);
}

export const shareModule = 810;

/** Lets the player tell others of the game. */
export const shareGame = (): void => serviceNamed("ShareActivityService").share();

/** Leads to where most things are found. */
export const goExploring = (): void => UIUtils.openView(30);
