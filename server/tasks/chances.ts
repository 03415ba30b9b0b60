import type { Player } from "#server/core/Player.ts";

type Left = (player: Player) => number | undefined;

const chances = new Map<string, Left>();

/**
 * How often a player can still do something today for nothing: `onChances("arena", freeChallenges)`. The assistant reads it in
 * the player's record, as `json.dailyTask.left.arena`, and is silent about what has no number.
 */
export function onChances(name: string, left: Left): void {
  chances.set(name, left);
}

export const chancesOf = (player: Player) =>
  Object.fromEntries([...chances].map(([name, left]) => [name, left(player)]));
