import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { tell } from "./money.ts";

const countsOf = perDay(() => new Map<number, number>());

const listOf = (player: Player) => [...countsOf(player)].map(([type, num]) => ({ type, num }));

/** How often a player has done something today. `type` is a `NumDataType`. */
export const countOf = (player: Player, type: number): number => countsOf(player).get(type) ?? 0;

/** Adds to a counter and tells the client. */
export function count(player: Player, type: number, times = 1): void {
  countsOf(player).set(type, countOf(player, type) + times);
  tellCounts(player);
}

const tellCounts = (player: Player) =>
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_NUM_DATA, JSON.stringify(listOf(player)));
onNewDay(tellCounts);

onEnter((player) => void (player.info.NumData = listOf(player)), Moment.server);
