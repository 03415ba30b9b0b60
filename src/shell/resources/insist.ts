import { classNamed } from "#declarations/classes.ts";
import { log } from "#shell/util/log.ts";

/** Milliseconds between two attempts. Where alerts are switched off, nothing else would hold the next one up. */
const pause = 1000;

/** Asks again until something has loaded; the player hears of each failure. */
export async function insist<Result>(load: () => Promise<Result>, complaint: string): Promise<Result> {
  for (;;) {
    try {
      return await load();
    } catch (reason) {
      log(complaint, reason);
      classNamed("platform").alert(complaint);
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
}
