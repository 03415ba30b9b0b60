import type { Values } from "#schema/message.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { inform } from "#server/core/answers.ts";
import { residents } from "#server/core/players.ts";
import type { Player } from "#server/core/Player.ts";
import { everyGuild, type Guild } from "#server/guild/guilds.ts";

/** A ranking of players or guilds. */
interface Board<One> {
  all: () => readonly One[];
  /** Players and guilds with a score of 0 are left out. */
  score: (one: One) => number;
  /** The data that others see. Only computed for the rows that are sent. */
  look: (one: One) => Values<RankItemInfo>;
  isOf: (one: One, player: Player) => boolean;
}

/** The number of rows in a window. The player's own row is added if it is further down. */
const shown = 20;

const boards = new Map<number, Board<any>>();

/**
 * Adds a ranking of players by a score. `type` is its number in the client's requests. Players with 0 are left out.
 */
export function onRanking(
  type: number,
  score: (player: Player) => number,
  more: (player: Player) => Values<RankItemInfo> = () => ({}),
): void {
  const look = (player: Player) => ({ ...lookOf(player), ...more(player) });
  boards.set(type, { all: residents, score, look, isOf: (one, player) => one === player });
}

/** Adds a ranking of guilds. */
export function onGuildRanking(type: number, score: (guild: Guild) => number): void {
  const look = ({ name: Name, level: Level, flag: head }: Guild) => ({ Name, Level, head });
  boards.set(type, { all: everyGuild, score, look, isOf: ({ members }, player) => members.has(player) });
}

function lookOf({ info }: Player): Values<RankItemInfo> {
  const { name, level, head, picframeID, PlayerId, VipLevel } = info;
  return { Name: name, Level: level, head, picframe: picframeID, PlayerId, vipLevel: VipLevel };
}

export const scoreIn = (type: number, player: Player): number => boards.get(type)?.score(player) ?? 0;

/** All players or guilds with a score above 0, starting with the highest. Among equals, the older one comes first. */
function standings(type: number): { one: unknown; score: number }[] {
  const { all = () => [], score = () => 0 } = boards.get(type) ?? {};
  const scored = all().map((one) => ({ one, score: score(one) }));
  return scored.filter(({ score }) => score > 0).sort((a, b) => b.score - a.score);
}

/** The same, only for rankings of players. */
export const rankedPlayers = (type: number): Player[] => standings(type).map(({ one }) => one as Player);

/** The first row of a ranking, if there is one. */
export const firstRow = (type: number): Values<RankItemInfo>[] => rowsOf(type, standings(type).slice(0, 1));

const rowsOf = (type: number, ranked: ReturnType<typeof standings>): Values<RankItemInfo>[] =>
  ranked.map(({ one, score }, index) => ({
    ...boards.get(type)!.look(one),
    Rank: index + 1,
    FightValue: score,
    rankType: type,
  }));

/** The first row of a ranking, and the player's own place. */
export function rankingFor(player: Player, type: number) {
  const all = standings(type);
  const own = all.findIndex(({ one }) => boards.get(type)!.isOf(one, player));
  const rows = rowsOf(type, all.slice(0, shown));
  if (own >= 0) {
    // The client finds the own row by the player's id. For rankings of guilds, the row of the player's guild gets it
    // too.
    const [row] = rowsOf(type, [all[own]!]);
    rows[Math.min(own, shown)] = { ...row, Rank: own + 1, PlayerId: player.info.PlayerId };
  }
  return { RankInfo: rows, SelfRank: own + 1, selfScore: all[own]?.score ?? 0 };
}

inform(HP_proto.code.PROF_RANK_LIST_C, (player, { ProfType }) => rankingFor(player, ProfType));
