import { perPlayer } from "#server/core/Player.ts";

/** The ids of the players whom each player has blocked. */
export const blockedBy = perPlayer(() => new Set<number>());
