import { Moment, onEnter } from "./answers.ts";
import type { Player } from "./Player.ts";
import type { Session } from "./Session.ts";

const visited = new Set<Player>();
onEnter((player) => void (player.session && visited.add(player)), Moment.server);

/** Everybody who has ever come himself, whether he is here now or not. The people of the town are not among them. */
export const visitors = (): Player[] => [...visited];
export const hasVisited = (player: Player): boolean => visited.has(player);

/** The connection on which each of them has entered the game. */
const entered = new Map<Player, Session>();
onEnter((player) => void (player.session && entered.set(player, player.session)));

/** Whether a player is in the game by now, and not on his way into it. */
export const isHere = (player: Player): boolean =>
  player.session !== null && entered.get(player) === player.session;

/** The players who are in the game now. */
export function everybody(): Player[] {
  for (const player of entered.keys()) if (!player.session) entered.delete(player);
  return [...entered.keys()].filter(isHere);
}
