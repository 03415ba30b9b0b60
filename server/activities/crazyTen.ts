/*
 * Lets a player draw ten heroes at each of several stages, then keep one of these sets. A draw
 * only stores ids in `tensOf`, and the heroes are given when a set is kept. Setting `kept` closes
 * everything: it ends further draws and choices, turns off the red dot and takes the activity off
 * the player's list. The state isn't tied to a run, so this happens once per player.
 */
import { draw } from "#assets/tables/draw.ts";
import { redNewType } from "#declarations/activities.ts";
import { stagesOfTens } from "#declarations/crazyTen.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { needRoom, withAllHeroes } from "#server/heroes/heroes.ts";
import { give, oneOf, rewardItems, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { chaptersOf } from "#server/world/world.ts";
import { runActivity } from "./activities.ts";

/** Three free ten-draws for new players. The player keeps the heroes of one of them. */

const { ACTIVITY_211_INFO, ACTIVITY_211_DRAW, ACTIVITY_211_GET_AWARD } = HP_proto.code;

const pool = draw.rows
  .filter(({ type }) => type === Const_proto.DrawType.INFINITE_DRAW_CONFIRM)
  .map((row) => ({ ...row, rate: row.pro }));
const best = pool.filter(({ star }) => star === 5);

/** The draws by their numbers, and the number of the one that was kept. */
const tensOf = perPlayer(() => ({ kept: 0, drawn: {} as Record<number, number[]> }));

const isPassed = (player: Player, stage: number) => chaptersOf(player).ingFbId > stage;
/**
 * `ten` counts from 1. Numbers without a stage, such as 0, get Infinity and are refused as not yet
 * open, so they can't create entries in `drawn`.
 */
const isOpen = (player: Player, ten: number) => isPassed(player, stagesOfTens[ten - 1] ?? Infinity);
const canKeep = (player: Player) => isPassed(player, stagesOfTens.at(-1)!);

runActivity(211, (player) => (tensOf(player).kept ? undefined : -1));
onRedDot(redNewType.activity211, (player) => {
  const { kept, drawn } = tensOf(player);
  // Before the last stage, the dot shows for open draws that weren't made. From then on it stays
  // until a set is kept, even if nothing is left to draw.
  return !kept && (canKeep(player) || stagesOfTens.some((_, i) => isOpen(player, i + 1) && !drawn[i + 1]));
});

inform(ACTIVITY_211_INFO, (player) => {
  const { kept, drawn } = tensOf(player);
  return { isGetAward: kept, inDraw1: drawn[1], inDraw2: drawn[2], inDraw3: drawn[3] };
});

answer(ACTIVITY_211_DRAW, (player, { index }) => {
  const { kept, drawn } = tensOf(player);
  if (!isOpen(player, index)) refuse(ReturnCode.notYet);
  if (kept || drawn[index]) refuse(ReturnCode.alreadyTaken);
  // The result is stored at once, and a second request is refused, so a player can't draw again
  // for better heroes.
  return { drawIds: (drawn[index] = tenOf(index)) };
});

function tenOf(index: number): number[] {
  const ids = Array.from({ length: 10 }, () => oneOf(pool).id);
  const isLucky = best.some(({ id }) => ids.includes(id));
  // In the last stage, the player is certain to get one of the best heroes.
  if (index === stagesOfTens.length && !isLucky) ids[9] = oneOf(best).id;
  return ids;
}

answer(ACTIVITY_211_GET_AWARD, (player, { index }) => {
  const tens = tensOf(player);
  const heroes = tens.drawn[index] ?? refuse(ReturnCode.failed);
  if (!canKeep(player)) refuse(ReturnCode.notYet);
  if (tens.kept) refuse(ReturnCode.alreadyTaken);
  // Comes before `kept` is set, so that a player without enough room can still choose later.
  needRoom(player, heroes.length);
  tens.kept = index;
  // Each id was drawn from `pool` or from `best`, which is a part of it, so the row is found. A
  // hero drawn twice adds its award twice.
  const awards = heroes.map((id) => pool.find((row) => row.id === id)!.awards).join();
  withAllHeroes(player, () => give(player, awards));
  show(player, rewardItems(awards));
  return { index };
});
