import { findClass } from "#declarations/classes.ts";
import { notice } from "./notice.ts";

/** What a tap answers whose feature is still to come. */
export function tellStillToCome(): void {
  notice("敬请期待!");
}

/** A window for pages of which some are still to come. */
interface PagedWindow {
  offers?(page: string): boolean;
}

/** Whether the window or service exists that a command of a tap asks for, as "view:ShopMainView,4". */
export function leadsSomewhere(command: string | undefined): boolean {
  const [, name, page] = /^(?:view|openByCondition|service):([^,]+),?(.*)/.exec(command ?? "") ?? [];
  if (!name) return true;
  const window = findClass(name) as PagedWindow | undefined;
  return window !== undefined && window.offers?.(page!) !== false;
}
