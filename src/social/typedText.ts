import { platform } from "#bridge/platform.ts";
import { runtime } from "#engine/device.ts";
import { MyData } from "#shell/start/MyData.ts";
import { checkMsg } from "#shell/util/blockedWords.ts";

/**
 * Returns the form of a typed text that others may read. Undefined if the operator refuses the text. Throws if the
 * operator can't be reached.
 */
export async function readableByOthers(text: string): Promise<string | undefined> {
  const isFiltered = runtime() === "native" || MyData.webType === "uc";
  const { code, content } = await platform.checkMsg(isFiltered ? checkMsg(text) : text);
  return code === 1 ? content : undefined;
}
