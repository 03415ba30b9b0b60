import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** Opens a window by its class name. */
export function openScreen(name: string, ...args: unknown[]): void {
  FairyGUI.open([name, ...args]);
}
