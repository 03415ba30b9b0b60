import { findClass } from "#declarations/classes.ts";
import { above } from "./above.ts";

/** What a tap answers whose feature is still to come. */
export function tellStillToCome(): void {
  above.notice("敬请期待!");
}

/** A window for pages of which some are still to come. */
interface PagedWindow {
  offers?(page: string): boolean;
}

/** Whether what a command of a tap opens exists, as "view:ShopMainView,4". Only windows can be asked for. */
export function leadsSomewhere(command: string | undefined): boolean {
  const [, name, page] = /^view:([^,]+),?(.*)/.exec(command ?? "") ?? [];
  if (!name) return true;
  const window = findClass(name) as PagedWindow | undefined;
  return window !== undefined && window.offers?.(page!) !== false;
}
