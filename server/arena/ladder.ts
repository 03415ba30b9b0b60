import { arenaConfig } from "#assets/tables/arenaConfig.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { residents } from "#server/core/players.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { isOpen } from "#server/services/modules.ts";

/** The places of all players in the arena. They depend on the points. Each place belongs to one player. */

const { init } = arenaConfig.rows[0]!;

/**
 * The people of the town already have points when the first player comes. This is the number of points for twice the
 * power of a beginner.
 */
const past = { beginner: 10_500, doubled: 320 };

let changes = 0;

const standingOf = perPlayer((player) => {
  const power = inhabitants().includes(player) ? Number(player.info.combat) : 0;
  const won = Math.max(0, past.doubled * Math.log2(power / past.beginner));
  return { score: init + Math.round(won), change: ++changes };
});

export const scoreOf = (player: Player): number => standingOf(player).score;

/** If scores are equal, the one that was reached first is higher. */
export function addScore(player: Player, points: number): void {
  if (points) Object.assign(standingOf(player), { score: scoreOf(player) + points, change: ++changes });
}

export const mayFight = (player: Player): boolean => isOpen(player, ModuleId.ARMYFIGHT);

/** All players in the arena, starting with the first place. */
export function ladder(): Player[] {
  const standings = residents()
    .filter(mayFight)
    .map((player) => ({ player, ...standingOf(player) }));
  return standings.sort((a, b) => b.score - a.score || a.change - b.change).map(({ player }) => player);
}
