import { classNamed } from "#declarations/classes.ts";
import { log } from "#shell/util/log.ts";

/** Asks again until something has loaded; the player hears of each failure. */
export async function insist<Result>(load: () => Promise<Result>, complaint: string): Promise<Result> {
  for (;;) {
    try {
      return await load();
    } catch (reason) {
      log(complaint, reason);
      classNamed("platform").alert(complaint);
    }
  }
}
