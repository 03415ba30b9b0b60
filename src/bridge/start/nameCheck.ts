import { lang } from "#shell/start/lang.ts";
import { log } from "#shell/util/log.ts";
import { platform } from "../platform.ts";

/** Asks the operator whether others may read a name: nothing, or the refusal in words for the player. */
export async function refusalOf(name: string): Promise<string | undefined> {
  try {
    const { code } = await platform.checkMsg(name);
    return code === 1 ? undefined : lang(20128);
  } catch (reason) {
    log("The name could not be checked:", reason);
    return lang(20128);
  }
}
