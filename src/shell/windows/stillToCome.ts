import { findClass } from "#declarations/classes.ts";
import { above } from "./above.ts";

/** What a tap answers whose feature is still to come. */
export function tellStillToCome(): void {
  above.notice("敬请期待!");
}

/** Whether what a command of a tap opens exists, as "view:ShopMainView,4". Only windows can be asked for. */
export function leadsSomewhere(command: string | undefined): boolean {
  const [, window] = /^view:([^,]+)/.exec(command ?? "") ?? [];
  return !window || findClass(window) !== undefined;
}
