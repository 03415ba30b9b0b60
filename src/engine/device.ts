import { settings } from "#declarations/settings.ts";
import { guarded } from "./errors.ts";

/** Where the game runs: a browser page, the phone app's web view, or one of two messaging apps' mini-games. */
export type Runtime = "web" | "native" | "wxgame" | "qqgame";
export type System = "iOS" | "Android" | "Windows Phone" | "Windows PC" | "Mac OS" | "Unknown";

/** The object that the phone app puts into the page of its web view. */
interface NativePart {
  call(name: string, text: string): void;
}

declare global {
  var nativePart: NativePart | undefined;
  /** The phone app calls this with answers and with news of its own. */
  var fromNative: ((name: string, text: string) => void) | undefined;
}

const chosen: { runtime?: Runtime; system?: System } = {};

/** Lets tests claim another environment than the real one. */
export function pretend(what: { runtime?: Runtime; system?: System }): void {
  Object.assign(chosen, what);
}

export function runtime(): Runtime {
  return (chosen.runtime || settings.runtime || (globalThis.nativePart ? "native" : "web")) as Runtime;
}

export function system(): System {
  if (chosen.system) return chosen.system;
  const agent = globalThis.navigator?.userAgent ?? "";
  if (/iPhone|iPad|iPod/.test(agent)) return "iOS";
  if (/Android/.test(agent)) return "Android";
  if (/Windows Phone/.test(agent)) return "Windows Phone";
  if (/Windows/.test(agent)) return "Windows PC";
  return /Mac OS/.test(agent) ? "Mac OS" : "Unknown";
}

const handlers = new Map<string, (text: string) => void>();

/** Talks with the phone app: calls have a name and a text, and each name of an answer has one handler. */
export const native = {
  /** Without the app the call does nothing. */
  call(name: string, text: string): void {
    guarded(`The native call "${name}"`, () => globalThis.nativePart?.call(name, text));
  },

  /** A second handler for the same name replaces the first. */
  on(name: string, handler: (text: string) => void): void {
    handlers.set(name, handler);
  },

  /** An answer or news of the app. */
  receive(name: string, text: string): void {
    const handler = handlers.get(name);
    if (handler) guarded(`The handler of "${name}"`, () => handler(text));
  },
};

globalThis.fromNative = (name, text) => native.receive(String(name), String(text ?? ""));
