import { native } from "#engine/device.ts";
import { hasPage } from "#engine/node.ts";
import { log } from "#shell/util/log.ts";

/** Stops the game until the player has read a text. */
export function alert(text: string): void {
  if (hasPage) window.alert(text);
  else log(text);
}

/** Starts anew, with the choice of another account in the phone app. */
export function reload(): void {
  native.call("zarvo_switchAccount", "1");
  if (hasPage) location.reload();
}

/** Whether the text is on the clipboard now. */
export async function copyToClipboard(text: string): Promise<boolean> {
  if (!hasPage) return false;
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyByCommand(text);
  }
}

/** Pages that are not served safely, and older devices, have no other way. */
function copyByCommand(text: string): boolean {
  const field = Object.assign(document.createElement("textarea"), { value: text, readOnly: true });
  field.style.cssText = "position:fixed;opacity:0";
  document.body.append(field);
  field.select();
  try {
    return document.execCommand("copy");
  } catch {
    return false;
  } finally {
    field.remove();
  }
}

/** Lets the player pass an address on in the device's own way. Returns false where the page has none. */
export async function shareAddress(url: string): Promise<boolean> {
  if (!navigator.share) return false;
  try {
    await navigator.share({ title: document.title, url });
    return true;
  } catch (reason) {
    // The player has changed his mind.
    return reason instanceof DOMException && reason.name === "AbortError";
  }
}

/** The page's address without its parameters, which may hold the account's token. */
export function inviteAddress(player: unknown, server: unknown, { origin, pathname } = location): string {
  const invite = new URLSearchParams({
    invitePlayerID: String(player ?? ""),
    inviteServerID: String(server ?? ""),
  });
  return `${origin}${pathname}?${invite}`;
}
