/*
 * Keeps one Warrior for each player of the evening in a shared map, and computes the rankings from
 * it anew on each request. Entries appear when warriorOf is first asked for a player. Nothing
 * sorted is stored, so the rankings always follow the present damage, dice and guild membership.
 */
import type { Player } from "#server/core/Player.ts";
import { type Guild, guildOf } from "#server/guild/guilds.ts";
import { appearanceOf } from "./SharedCopy.ts";

/** The players in the sky war, and their rankings. */

/** What a player has done this evening. */
class Warrior {
  nextAttackTime = 0;
  clearCount = 0;
  _666 = 0;
  damage = 0;
  /** The damage to the present boss. */
  damageToBoss = 0;
  /**
   * Null means that the player has not rolled in the present round.
   */
  faces: number[] | null = null;
}

export const warriors = new Map<Player, Warrior>();

/**
 * Creates the entry when it is missing, so merely entering the world can add a player without
 * damage.
 */
export function warriorOf(player: Player): Warrior {
  let warrior = warriors.get(player);
  if (!warrior) warriors.set(player, (warrior = new Warrior()));
  return warrior;
}

const shown = 50;

export function playerRanking(): Player[] {
  // Leaves out those who have an entry but never hurt a boss.
  const fighters = [...warriors].filter(([, { damage }]) => damage > 0);
  return fighters.sort((a, b) => b[1].damage - a[1].damage).map(([player]) => player);
}

const lineOf = (player: Player) => ({
  sid: 1,
  nickname: player.info.name,
  score: warriors.get(player)?.damage ?? 0,
  appearance: appearanceOf(player),
});

/** The best players, and after them the player who has asked. */
export const playerLines = (player: Player): object[] => [
  ...playerRanking().slice(0, shown).map(lineOf),
  lineOf(player),
];

/** The guilds, sorted by the total damage of their members. */
export function guildScores(): [guild: Guild, score: number][] {
  const scores = new Map<Guild, number>();
  // Damage counts for the guild that the player is in now, so it moves along when the player
  // changes guilds.
  for (const [player, { damage }] of warriors) {
    const guild = guildOf(player);
    if (guild && damage) scores.set(guild, (scores.get(guild) ?? 0) + damage);
  }
  return [...scores].sort((a, b) => b[1] - a[1]);
}

export function guildLines(player: Player): object[] {
  const scores = guildScores();
  // For a guild without damage, or no guild, findIndex gives -1: the rank becomes 0 and the score
  // 0.
  const row = (guild: Guild | undefined, place: number) => ({
    rank: place + 1,
    unionName: guild?.name ?? "",
    unionLevel: guild?.level ?? 0,
    unionFlag: guild?.flag ?? 1,
    score: scores[place]?.[1] ?? 0,
  });
  const own = guildOf(player);
  const rows = scores.map(([guild], place) => row(guild, place));
  return [
    ...rows.slice(0, shown),
    row(
      own,
      scores.findIndex(([guild]) => guild === own),
    ),
  ];
}

// Dice

export const sumOf = (faces: readonly number[]) => faces.reduce((sum, face) => sum + face, 0);

export const rollRanking = () =>
  [...warriors]
    .flatMap(([{ info }, { faces }]) => (faces ? [{ sid: 1, nickname: info.name, score: sumOf(faces) }] : []))
    .sort((a, b) => b.score - a.score)
    .slice(0, shown);
