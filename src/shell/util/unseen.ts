import { GameLocalStorage } from "./GameLocalStorage.ts";
import { log } from "./log.ts";

/**
 * Things that the player has gained and not looked at yet, by kind. They are stored on the device, so that their red
 * dots are still there after a reload.
 */
type Kind = "NewTitle" | "NewHead" | "NewSkin";

/**
 * Only things that the player owns count. Some may be lost by now, another player may have the same id on another
 * server, and the device's storage can be changed by anybody.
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
