import { native } from "#engine/device.ts";
import { hasPage } from "#engine/node.ts";
import { log } from "#shell/util/log.ts";

/** Shows a text and stops the game until the player has closed it. */
export function alert(text: string): void {
  if (hasPage) window.alert(text);
  else log(text);
}

/** Restarts the game. In the phone app, the player can choose another account. */
export function reload(): void {
  native.call("zarvo_switchAccount", "1");
  if (hasPage) location.reload();
}

/** Returns whether the text was copied to the clipboard. */
export async function copyToClipboard(text: string): Promise<boolean> {
  if (!hasPage) return false;
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyByCommand(text);
  }
}

/** The only way on insecure pages and older devices. */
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

/** Opens the device's own dialog for sharing an address. Returns false if there is none. */
export async function shareAddress(url: string): Promise<boolean> {
  if (!navigator.share) return false;
  try {
    await navigator.share({ title: document.title, url });
    return true;
  } catch (reason) {
    // The player has cancelled it.
    return reason instanceof DOMException && reason.name === "AbortError";
  }
}

/** An invitation with the page's address, but without its parameters, since they may contain the account's token. */
export function inviteAddress(player: unknown, server: unknown, { origin, pathname } = location): string {
  const invite = new URLSearchParams({
    invitePlayerID: String(player ?? ""),
    inviteServerID: String(server ?? ""),
  });
  return `${origin}${pathname}?${invite}`;
}
