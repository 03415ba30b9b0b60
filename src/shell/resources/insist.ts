import { classNamed } from "#declarations/classes.ts";
import { log } from "#shell/util/log.ts";

/** Milliseconds between two attempts. If alerts are switched off, nothing else would delay the next one. */
const pause = 1000;

/** Repeats the loading until it succeeds. Each failure is shown to the player. */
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
