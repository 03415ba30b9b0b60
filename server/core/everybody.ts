import { Moment, onEnter } from "./answers.ts";
import type { Player } from "./Player.ts";
import type { Session } from "./Session.ts";

const visited = new Set<Player>();
onEnter((player) => void (player.session && visited.add(player)), Moment.server);

/** All players who have ever logged in, whether they are online or not. The town's people are not included. */
export const visitors = (): Player[] => [...visited];
export const hasVisited = (player: Player): boolean => visited.has(player);

/** The connections on which players have entered the game. */
const entered = new WeakSet<Session>();
onEnter(({ session }) => void (session && entered.add(session)));

/** Whether a player is in the game, and not still entering it. */
export const isHere = ({ session }: Player): boolean => session !== null && entered.has(session);

/** The players who are in the game now. */
export const everybody = (): Player[] => visitors().filter(isHere);
