import { runtime } from "#engine/device.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { checkMsg } from "#shell/util/blockedWords.ts";
import { log } from "#shell/util/log.ts";
import { platform } from "../platform.ts";

/**
 * Whether others may read a text that the player typed: nothing, or the refusal in words for him. Where the operator
 * asks for that, the game's own list of words is looked at first.
 */
export async function textRefusal(text: string): Promise<string | undefined> {
  const isFiltered = runtime() === "native" || MyData.webType === "uc";
  return isFiltered && checkMsg(text, 2) !== text ? lang(20128) : refusalOf(text);
}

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
