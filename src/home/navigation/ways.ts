import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** Opens a window by its class name. */
export function openScreen(name: string, ...args: unknown[]): void {
  FairyGUI.open([name, ...args]);
}

/** The module of sharing, which exists in mini games alone. */
export const shareModule = 810;

/** Leads to where most things are found. */
export const goExploring = (): void => UIUtils.openView(30);
