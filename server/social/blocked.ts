import { perPlayer } from "#server/core/Player.ts";

/** Whom each player does not want to hear: their numbers. */
export const blockedBy = perPlayer(() => new Set<number>());
