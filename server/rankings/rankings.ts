import type { Values } from "#schema/message.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer } from "#server/core/answers.ts";
import { residents } from "#server/core/players.ts";
import type { Player } from "#server/core/Player.ts";
import { everyGuild, type Guild } from "#server/guild/guilds.ts";

/** One row of a ranking: a player, or a guild. */
interface Entrant {
  score: number;
  /** What everybody sees of him, reckoned only for the rows that are sent. */
  look(): Values<RankItemInfo>;
  isOf(player: Player): boolean;
}

/** How many rows a window gets. The player's own one follows when he stands below them. */
const shown = 20;

const boards = new Map<number, () => Entrant[]>();

/** Ranks the players by a score, under the number by which the client asks for the ranking. Nobody is ranked with 0. */
export function onRanking(
  type: number,
  score: (player: Player) => number,
  more: (player: Player) => Values<RankItemInfo> = () => ({}),
): void {
  const entrant = (player: Player): Entrant => ({
    score: score(player),
    look: () => ({ ...lookOf(player), ...more(player) }),
    isOf: (other) => other === player,
  });
  boards.set(type, () => residents().map(entrant));
}

/** The same for guilds. */
export function onGuildRanking(type: number, score: (guild: Guild) => number): void {
  const entrant = (guild: Guild): Entrant => ({
    score: score(guild),
    look: () => ({ Name: guild.name, Level: guild.level, head: guild.flag }),
    isOf: (player) => guild.members.has(player),
  });
  boards.set(type, () => everyGuild().map(entrant));
}

function lookOf({ info }: Player): Values<RankItemInfo> {
  const { name, level, head, picframeID, PlayerId, VipLevel } = info;
  return { Name: name, Level: level, head, picframe: picframeID, PlayerId, vipLevel: VipLevel };
}

/** Everybody who is ranked, the best first. Whoever was there earlier stands above his equals. */
export const standings = (type: number): Entrant[] =>
  (boards.get(type)?.() ?? []).filter(({ score }) => score > 0).sort((a, b) => b.score - a.score);

export const rowOf = (type: number, { score, look }: Entrant, index: number): Values<RankItemInfo> => ({
  ...look(),
  ...{ Rank: index + 1, FightValue: score, rankType: type },
});

answer(HP_proto.code.PROF_RANK_LIST_C, (player, { ProfType }) => {
  const all = standings(ProfType);
  const own = all.findIndex((entrant) => entrant.isOf(player));
  // The client finds its own row by the player's number, also where that is the row of his guild.
  const { PlayerId } = player.info;
  const row = (index: number) => ({
    ...rowOf(ProfType, all[index]!, index),
    ...(index === own ? { PlayerId } : {}),
  });
  const places = [...all.slice(0, shown).keys(), ...(own >= shown ? [own] : [])];
  return { RankInfo: places.map(row), SelfRank: own + 1, selfScore: all[own]?.score ?? 0 };
});
