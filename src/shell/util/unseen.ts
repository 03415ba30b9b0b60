import { GameLocalStorage } from "./GameLocalStorage.ts";
import { log } from "./log.ts";

/**
 * What the player has gained and not looked at yet, by its kind. The device remembers it, so that a red dot for it outlasts
 * the page.
 */
type Kind = "NewTitle" | "NewHead" | "NewSkin";

/** Anybody may have written into the device's storage. */
export function loadUnseen(kind: Kind): number[] {
  const text = GameLocalStorage.load(kind);
  try {
    const stored: unknown = JSON.parse(text || "[]");
    return Array.isArray(stored) ? stored.filter((id) => typeof id === "number") : [];
  } catch {
    log("What the player has not seen yet cannot be read:", kind, text);
    return [];
  }
}

export function saveUnseen(kind: Kind, ids: readonly number[]): void {
  GameLocalStorage.save(kind, JSON.stringify(ids));
}
