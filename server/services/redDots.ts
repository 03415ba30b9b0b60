import type { redNewType } from "#declarations/activities.ts";
import { HP_proto } from "#schema/schema.ts";
import { afterEach, Moment, onEnter } from "#server/core/answers.ts";
import type { Given } from "#server/core/bodies.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";

/** The red dots that the server has turned on for each player. */
export const redDotsOf = perPlayer(() => new Set<number>());

/**
 * Turns a red dot on or off before the player enters the game, since he gets all of them then. Returns whether it has
 * changed.
 */
export function mark(player: Player, redType: redNewType, isLit: boolean): boolean {
  const dots = redDotsOf(player);
  if (dots.has(redType) === isLit) return false;
  if (isLit) dots.add(redType);
  else dots.delete(redType);
  return true;
}

/** The same for a player who is in the game. */
export function light(player: Player, redType: redNewType, isLit: boolean): void {
  if (!mark(player, redType, isLit)) return;
  player.push(HP_proto.code.PUSH_RED_INFO_NEW, { redType, redState: Number(isLit) });
}

/**
 * Adds a red dot that the server updates by itself: after each request of the player and at midnight. `waits` tells
 * whether it is on.
 */
export function onRedDot(redType: redNewType, waits: (player: Player) => boolean): void {
  const look = (player: Player) => light(player, redType, waits(player));
  onEnter((player) => void mark(player, redType, waits(player)), Moment.server);
  onNewDay(look);
  afterEach(look);
}

type RedData = Given<typeof HP_proto.code.RED_DATA_INFO>;
const parts: ((player: Player) => RedData)[] = [(player) => ({ redIds: [...redDotsOf(player)] })];

/** Adds data to the record of red dots that players get at each login. */
export function onRedData(part: (player: Player) => RedData): void {
  parts.push(part);
}

/** Sends this record again. */
export const tellRedData = (player: Player): void =>
  player.push(HP_proto.code.RED_DATA_INFO, Object.assign({}, ...parts.map((part) => part(player))));
onEnter(tellRedData);
