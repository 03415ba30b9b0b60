import { Moment, onEnter } from "./answers.ts";
import type { Player } from "./Player.ts";
import type { Session } from "./Session.ts";

const visited = new Set<Player>();
onEnter((player) => void (player.session && visited.add(player)), Moment.server);

/** Everybody who has ever come himself, whether he is here now or not. The people of the town are not among them. */
export const visitors = (): Player[] => [...visited];
export const hasVisited = (player: Player): boolean => visited.has(player);

/** The connections on which players have entered the game. */
const entered = new WeakSet<Session>();
onEnter(({ session }) => void (session && entered.add(session)));

/** Whether a player is in the game by now, and not on his way into it. */
export const isHere = ({ session }: Player): boolean => session !== null && entered.has(session);

/** The players who are in the game now. */
export const everybody = (): Player[] => visitors().filter(isHere);
