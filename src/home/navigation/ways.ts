import { findClass } from "#declarations/classes.ts";
import { Commander } from "#shell/start/Commander.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";

/** What a tap answers whose feature is still to come. */
export const stillToCome = "敬请期待!";

const tellStillToCome = () => TipsViewSystem.show(stillToCome);

/** Opens a screen by its class name. */
export function openScreen(name: string, ...args: unknown[]): void {
  if (findClass(name)) FairyGUI.open([name, ...args]);
  else tellStillToCome();
}

/** Runs the command of a control, as "view:ShopMainView,4". */
export function runCommand(command: string | null | undefined): void {
  const [, target] = /^(?:view|service):(\w+)/.exec(command ?? "") ?? [];
  if (target && !findClass(target)) tellStillToCome();
  else Commander.execute(command);
}
