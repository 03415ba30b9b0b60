import { bossFrom, topFight } from "#assets/tables/monsters/armies.ts";
import type { Player } from "#server/core/Player.ts";
import { stageOf } from "#server/world/world.ts";

/**
 * A group of monsters for an adventure that grows with the player: 1 is as hard as the stage before him, 0.5 as one that
 * he passed half way there.
 */
export function groupFor(player: Player, share: number, { withBoss = false } = {}): number {
  const fight = Math.min(topFight, Math.max(1, Math.round(stageOf(player).fight * share)));
  return withBoss ? bossFrom(fight) : fight;
}
