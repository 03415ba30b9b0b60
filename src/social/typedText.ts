import { platform } from "#bridge/platform.ts";
import { runtime } from "#engine/device.ts";
import { MyData } from "#shell/start/MyData.ts";
import { checkMsg } from "#shell/util/blockedWords.ts";

/**
 * What others may read of a text that the player typed, or nothing when the operator refuses it. It fails when the
 * operator cannot be asked.
 */
export async function readableByOthers(text: string): Promise<string | undefined> {
  const isFiltered = runtime() === "native" || MyData.webType === "uc";
  const { code, content } = await platform.checkMsg(isFiltered ? checkMsg(text) : text);
  return code === 1 ? content : undefined;
}
