import { awardBase, type AwardBaseRow } from "#assets/tables/awardBase.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { HP_proto } from "#schema/schema.ts";
import { afterEach, answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { residents } from "#server/core/players.ts";
import { onSettled } from "#server/inhabitants/inhabitants.ts";
import { give, show } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { onRedData, tellRedData } from "#server/services/redDots.ts";
import { publicRecordOf } from "#server/social/lookup.ts";
import { scoreIn } from "./rankings.ts";

/**
 * Targets in rankings. When the first player has reached one, all players can take its reward, and the first one gets
 * twice as much.
 */

const { code } = HP_proto;

/** The rankings with targets, and the types of their rewards. The last camp has two numbers. */
const awardTypes = new Map([
  ...[8, 9, 10].map((type) => [type, type + 1] as const),
  ...[12, 13, 14, 15, 16, 19].map((type) => [type, type] as const),
  [17, 19],
]);

/** The targets by ranking, in the order in which they are reached. */
const targets = new Map(
  [...awardTypes].map(([type, award]) => [type, awardBase.rows.filter((row) => row.type === award)]),
);
const targetsOf = (type: number): AwardBaseRow[] => targets.get(type) ?? refuse(ReturnCode.failed);

const firsts = new Map<number, Player>();
/** The targets by ranking that nobody has reached. */
const open = new Map([...targets].map(([type, rows]) => [type, [...rows]]));

/** Stores the targets that this player is the first to reach. */
function note(player: Player): void {
  const known = firsts.size;
  for (const [type, rows] of open) {
    const score = rows.length ? scoreIn(type, player) : 0;
    while (rows.length && score >= Number(rows[0]!.params)) {
      const { id } = rows.shift()!;
      if (!firsts.has(id)) firsts.set(id, player);
    }
  }
  if (firsts.size > known) everybody().forEach(tellRedData);
}
afterEach(note);

/** Includes the people of the town. Those with the oldest roles count as first. */
const noteAll = () =>
  residents()
    .sort((a, b) => a.info.genTime - b.info.genTime)
    .forEach(note);
onSettled(noteAll);
onEnter((player) => void (player.session && note(player)), Moment.server);

const isWaiting = ({ info }: Player, { id }: AwardBaseRow) =>
  firsts.has(id) && !info.getFirstAwardIds.includes(id);

onRedData((player) => ({
  rankFristAwardId: [...targets].flatMap(([type, rows]) =>
    rows.some((row) => isWaiting(player, row)) ? [type] : [],
  ),
}));

inform(code.GET_FIRST_RANK_FIRST_DATA_C, (_player, { rankType }) => {
  noteAll();
  return {
    playerData: targetsOf(rankType).map(({ id: awardId }) => {
      const first = firsts.get(awardId);
      return {
        awardId,
        PlayerId: first?.info.PlayerId ?? 0,
        PlayerInfo: first ? publicRecordOf(first) : null,
        fightValue: first ? scoreIn(rankType, first) : 0,
      };
    }),
    value: 0,
  };
});

answer(code.GET_FIRST_RANK_FIRST_AWARD_C, (player, { rankType, awardId }) => {
  const row = targetsOf(rankType).find(({ id }) => id === awardId);
  if (!row || !isOpen(player, ModuleId.RANK)) refuse(ReturnCode.failed);
  if (!firsts.has(awardId)) refuse(ReturnCode.notYet);
  if (!isWaiting(player, row)) refuse(ReturnCode.alreadyTaken);
  player.info.getFirstAwardIds.push(awardId);
  show(player, give(player, row.awards, firsts.get(awardId) === player ? 2 : 1));
  tellRedData(player);
  return { value: awardId };
});
