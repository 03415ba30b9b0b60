import { bossFrom, topFight } from "#assets/tables/monsters/armies.ts";
import type { Player } from "#server/core/Player.ts";
import { stageOf } from "#server/world/world.ts";

/**
 * Returns a group of monsters whose strength depends on the player's progress. 1 means as strong as the next main
 * stage, 0.5 as strong as the one half way there.
 */
export function groupFor(player: Player, share: number, { withBoss = false } = {}): number {
  const fight = Math.min(topFight, Math.max(1, Math.round(stageOf(player).fight * share)));
  return withBoss ? bossFrom(fight) : fight;
}
