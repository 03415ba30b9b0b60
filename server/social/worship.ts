import type { redNewType } from "#declarations/activities.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { give, show } from "#server/services/goods.ts";
import { bestLineup } from "#server/services/power.ts";
import { onRedDot } from "#server/services/redDots.ts";

/** Players can worship three others per day in each of these rankings. */

/** The rankings with worship, by their numbers in the client's requests. */
export enum Worship {
  power = 1,
  championship = 2,
  arena = 3,
}

const { code } = HP_proto;
const mostADay = 3;
const thanks = "10000_1002_20000,10000_1014_10000";
const podium = 3;

interface Board {
  /** All players in the ranking, starting with the first. */
  ranking: () => readonly Player[];
  /** Whether the ranking is unlocked for a player. */
  isOpen: (player: Player) => boolean;
  redDot: redNewType;
}
const boards = new Map<Worship, Board>();

const worshippedBy = perDay(() => new Map<Worship, Set<Player>>());
const timesOf = perPlayer(() => new Map<Worship, number>());

/** The players whom a player has worshipped today. */
function worshipped(player: Player, board: Worship): Set<Player> {
  const all = worshippedBy(player);
  if (!all.has(board)) all.set(board, new Set());
  return all.get(board)!;
}

export const hasWorshipped = (player: Player, board: Worship, other: Player): boolean =>
  worshipped(player, board).has(other);

/** How often each player was worshipped in a ranking. */
export const timesWorshipped = (player: Player, board: Worship): number => timesOf(player).get(board) ?? 0;

/** Adds worship to a ranking. */
export function allowWorship(id: Worship, board: Board): void {
  boards.set(id, board);
  onRedDot(board.redDot, (player) => board.isOpen(player) && worshipped(player, id).size < mostADay);
}

/** The hero whose head the player uses, or the player's best one, as an id of the table `cardStar`. */
function figureOf(player: Player): number {
  const heroes = [...heroesOf(player).byId.values()];
  const known = heroes.find(({ DefId }) => DefId === player.info.head);
  return (known ?? bestLineup(player, heroes)[0]?.hero)?.StarDefId ?? 0;
}

function worshipInfo(player: Player, RankId: Worship) {
  const { ranking } = boards.get(RankId) ?? refuse(ReturnCode.failed);
  return {
    RankId,
    worshipIds: [...worshipped(player, RankId)].map(({ info }) => info.PlayerId),
    info: ranking()
      .slice(0, podium)
      .map((one) => ({
        playerId: one.info.PlayerId,
        beWorshipTimes: timesWorshipped(one, RankId),
        cardStarId: figureOf(one),
      })),
  };
}

inform(code.PUSH_WORSHIP, (player, { RankId }) => worshipInfo(player, RankId));

answer(code.WORSHIP_RANK_AND_GET_AWARD, (player, { beWorshipPlayerId, RankId }) => {
  const other = playerOf(beWorshipPlayerId);
  const { ranking, isOpen } = boards.get(RankId) ?? refuse(ReturnCode.failed);
  const done = worshipped(player, RankId);
  if (done.has(other)) refuse(ReturnCode.alreadyTaken);
  if (done.size >= mostADay) refuse(ReturnCode.noMoreToday);
  if (other === player || !isOpen(player) || !ranking().includes(other)) refuse(ReturnCode.failed);
  done.add(other);
  timesOf(other).set(RankId, timesWorshipped(other, RankId) + 1);
  show(player, give(player, thanks));
  return worshipInfo(player, RankId);
});
