/*
 * Tells players the state of each daily supply and hands the supplies out. Both draw requests
 * share one function and differ in the state they demand: DRAWING for the free supply, EXPIRE for
 * the one that costs something. The state is worked out anew each time from the clock and the ids
 * already drawn.
 */
import { assaultGift } from "#assets/tables/assaultGift.ts";
import { day, midnight } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { SupplyItemStatus } from "#schema/WorldBoss_proto.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show, take } from "#server/services/goods.ts";

/** The three daily supplies for the fight against the world boss. */

const { CAN_NOT_DRAW, DRAW, DRAWING, EXPIRE } = SupplyItemStatus;
const drawnBy = perDay(() => new Set<number>());

function statusOf(player: Player, { id, time }: (typeof assaultGift.rows)[number]): SupplyItemStatus {
  // Must come first. Otherwise a supply that was drawn for free would count as expired after its
  // hours and could be bought again.
  if (drawnBy(player).has(id)) return DRAW;
  const hour = Math.floor(((now() - midnight(now())) / day) * 24);
  // Only the hours count: "12:00_14:00" gives 12 and 14, so the supply is open from 12:00 until
  // just before 14:00.
  const [from, to] = time.split("_").map((text) => Number(text.split(":")[0])) as [number, number];
  return hour < from ? CAN_NOT_DRAW : hour < to ? DRAWING : EXPIRE;
}

inform(HP_proto.code.WORLD_BOSS_SUPPLY_C, (player) => ({
  items: assaultGift.rows.map((row) => ({ supplyId: row.id, status: statusOf(player, row) })),
}));

/** Gives a supply to the player. Refuses the request if it is not in the given state. */
function draw(player: Player, supplyId: number, state: SupplyItemStatus): void {
  const row = assaultGift.rows.find(({ id }) => id === supplyId) ?? refuse(ReturnCode.failed);
  const status = statusOf(player, row);
  // Checked before the general case, so that a second draw gets its own code.
  if (status === DRAW) refuse(ReturnCode.alreadyTaken);
  if (status !== state) refuse(ReturnCode.notYet);
  // The payment comes before the mark and the goods, so if it throws, the supply stays undrawn.
  if (state === EXPIRE) take(player, row.num);
  drawnBy(player).add(supplyId);
  show(player, give(player, row.item));
}

answer(HP_proto.code.WORLD_BOSS_SUPPLY_DRAW_C, (player, { supplyId }) => draw(player, supplyId, DRAWING));
answer(HP_proto.code.WORLD_BOSS_SUPPLY_REDRAW_C, (player, { supplyId }) => draw(player, supplyId, EXPIRE));
