import { runtime } from "#engine/device.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { checkMsg } from "#shell/util/blockedWords.ts";
import { log } from "#shell/util/log.ts";
import { platform } from "../platform.ts";

/**
 * Whether a text of the player may be shown to others. Returns nothing, or the reason as a text for him. On operators'
 * channels that require it, the game's own list of blocked words is checked first.
 */
export async function textRefusal(text: string): Promise<string | undefined> {
  const isFiltered = runtime() === "native" || MyData.webType === "uc";
  return isFiltered && checkMsg(text, 2) !== text ? lang(20128) : refusalOf(text);
}

/**
 * Asks the operator whether a name may be shown to others. Returns nothing, or the reason as a text for the player.
 */
export async function refusalOf(name: string): Promise<string | undefined> {
  try {
    const { code } = await platform.checkMsg(name);
    return code === 1 ? undefined : lang(20128);
  } catch (reason) {
    log("The name could not be checked:", reason);
    return lang(20128);
  }
}
