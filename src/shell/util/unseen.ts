import { GameLocalStorage } from "./GameLocalStorage.ts";
import { log } from "./log.ts";

/**
 * What the player has gained and not looked at yet, by its kind. The device remembers it, so that a red dot for it outlasts
 * the page.
 */
type Kind = "NewTitle" | "NewHead" | "NewSkin";

/**
 * Of what the player owns. Some of it may be lost by now, another server may have had a player of the same number, and anybody
 * may have written into the device's storage.
 */
export function loadUnseen(kind: Kind, owned: readonly number[]): number[] {
  const text = GameLocalStorage.load(kind);
  try {
    const stored: unknown = JSON.parse(text || "[]");
    return Array.isArray(stored) ? owned.filter((id) => stored.includes(id)) : [];
  } catch {
    log("What the player has not seen yet cannot be read:", kind, text);
    return [];
  }
}

export function saveUnseen(kind: Kind, ids: readonly number[]): void {
  GameLocalStorage.save(kind, JSON.stringify(ids));
}
