/*
 * Writes text to the clipboard, through the native bridge in apps and through `platform`
 * elsewhere, then shows one of two messages.
 */
import { platform } from "#bridge/platform.ts";
import { native, runtime } from "#engine/device.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { log } from "#shell/util/log.ts";

/** Copies a text to the clipboard. Tells the player whether that was successful. */
export async function copyText(text: string, done: string, failed: string): Promise<void> {
  // A rejected write becomes false, so the player sees `failed`.
  const isCopied = await copy(text).catch((reason: unknown) => {
    log("The clipboard cannot be written:", reason);
    return false;
  });
  TipsViewSystem.show(isCopied ? done : failed);
}

async function copy(text: string): Promise<boolean> {
  if (runtime() !== "native") return platform.copyToClipboard(text);
  // The bridge's result is not read, so true means only that the call was made.
  native.call("sendToCopy", text);
  return true;
}
