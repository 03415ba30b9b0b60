import { above } from "./above.ts";

/** What a tap answers whose feature is still to come. */
export function tellStillToCome(): void {
  above.notice("敬请期待!");
}
