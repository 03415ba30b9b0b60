import { day, midnight } from "#declarations/days.ts";
import { draw as drawTable } from "#assets/tables/draw.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, oneOf, show } from "#server/services/goods.ts";
import { needRoom } from "#server/heroes/heroes.ts";
import { tell } from "#server/services/money.ts";

/** The player draws ten heroes at a time, as often as wanted, and can keep one of the sets. Then the activity ends. */

const pool = Const_proto.DrawType.INFINITE_DRAW_CONFIRM;
const firstDay = 3;
const heroes = drawTable.rows.filter(({ type }) => type === pool);
const choices = heroes.map((row) => ({ type: 0, itemID: row.id, count: 1, rate: row.pro }));

/** After this many draws in a row, the player must wait for this many seconds. */
const draws = { inARow: 1000, rest: 600 };

enum State {
  open = 1,
  over,
}

const stateOf = perPlayer(() => ({ rewardId: [] as number[], num: 0, state: State.open, restUntil: 0 }));

/** The day on which the role was created is day 1. */
const dayOf = ({ info }: Player) => 1 + (midnight(now()) - midnight(info.genTime)) / day;

function recordOf(player: Player) {
  const { restUntil, ...record } = stateOf(player);
  return { ...record, drawCD: Uint64.Create(restUntil * 1000) };
}

onEnter((player) => player.push(HP_proto.code.PUSH_INFINITE_DRAW_DATA, recordOf(player)));

answer(HP_proto.code.INFINITE_DRAW, (player) => {
  const state = stateOf(player);
  if (state.state !== State.open || dayOf(player) < firstDay || state.restUntil > now())
    refuse(ReturnCode.failed);
  state.rewardId = Array.from({ length: 10 }, () => oneOf(choices).itemID);
  state.num++;
  if (state.num % draws.inARow === 0) state.restUntil = now() + draws.rest;
  return recordOf(player);
});

answer(HP_proto.code.INFINITE_DRAW_CONFRIM, (player) => {
  const state = stateOf(player);
  if (state.state !== State.open || !state.rewardId.length) refuse(ReturnCode.failed);
  needRoom(player, state.rewardId.length);
  for (const id of state.rewardId) give(player, heroes.find((row) => row.id === id)!.awards);
  Object.assign(state, { rewardId: [], state: State.over });
  return { rewardId: [], num: state.num, state: state.state };
});

// The gift that follows

const gift = { day: 7, goods: "30000_22001_1" };

answer(HP_proto.code.GET_100_DRAW_AWARD, (player) => {
  const { json } = player;
  if (json.draw_100_award || dayOf(player) < gift.day) refuse(ReturnCode.failed);
  json.draw_100_award = 1;
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_100_DRAW_DATA, 1);
  show(player, give(player, gift.goods));
});
