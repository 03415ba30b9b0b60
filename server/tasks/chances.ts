import type { Player } from "#server/core/Player.ts";

type Left = (player: Player) => number | undefined;

const chances = new Map<string, Left>();

/**
 * Adds how often a player can still do something for free today: `onChances("arena", freeChallenges)`. The assistant
 * reads the number from `json.dailyTask.left.arena` in the player's record. If it is undefined, the assistant doesn't
 * show the row.
 */
export function onChances(name: string, left: Left): void {
  chances.set(name, left);
}

export const chancesOf = (player: Player) =>
  Object.fromEntries([...chances].map(([name, left]) => [name, left(player)]));
