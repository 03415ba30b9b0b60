import { findClass } from "#declarations/classes.ts";
import { notice } from "./notice.ts";

/** Tells the player that a feature does not exist yet. */
export function tellStillToCome(): void {
  notice("敬请期待!");
}

/** A window in which some pages may still be missing. */
interface PagedWindow {
  offers?(page: string): boolean;
}

/** Whether the window or service exists that a command opens, for example "view:ShopMainView,4". */
export function leadsSomewhere(command: string | undefined): boolean {
  const [, name, page] = /^(?:view|openByCondition|service):([^,]+),?(.*)/.exec(command ?? "") ?? [];
  if (!name) return true;
  const window = findClass(name) as PagedWindow | undefined;
  return window !== undefined && window.offers?.(page!) !== false;
}
