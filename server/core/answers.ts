import { waitCode } from "#assets/tables/serverTexts.ts";
import { guarded } from "#engine/errors.ts";
import type { MessageId } from "#net/messages.ts";
import type { Asked, Given } from "./bodies.ts";
import type { Player } from "./Player.ts";
import type { Session } from "./Session.ts";
import { now } from "./time.ts";

/** The server's own return codes. The client looks up their texts in "ErrorCode.json". */
export enum ReturnCode {
  nameTaken = 7,
  /** Too few gold bars. */
  noBars = 14,
  // These numbers are the trial server's own
  failed = 100_101,
  notLoggedIn = 100_102,
  /** Not enough items, or not enough of another currency. */
  notEnough = 100_103,
  /** No place for more heroes. */
  noRoom = 100_104,
  /** The limit for today is reached. */
  noMoreToday = 100_105,
  /** The condition for it is not met yet. */
  notYet = 100_106,
  alreadyTaken = 100_112,
  /** A gift code that does not exist or was used. */
  wrongCode = 100_113,
  noSuchPlayer = 100_114,
  /** The limit for friends is reached: the player's own, or the other player's. */
  friendsFull = 100_115,
  otherFriendsFull = 100_116,
  applicationsFull = 100_117,
  blackListFull = 100_118,
  /** The player has blocked the other one. */
  isBlocked = 100_119,
  /** No place for more blood weapons. */
  noRoomForWeapons = 100_120,
  paymentFailed = 100_121,
  /** A payment for the same goods is still running. */
  paymentUnderWay = 100_122,
  soldOut = 100_123,
  noGuild = 100_124,
  /** The player's rank in the guild is too low. */
  notAllowed = 100_125,
  guildFull = 100_126,
  guildNameTaken = 100_127,
  deputiesFull = 100_129,
  /** The player, or the one whom the request is about, is already in a guild. */
  inGuild = 100_130,
  /** Another player has taken the seat meanwhile. */
  seatTaken = 100_131,
  nothingEarned = 100_132,
  /** Today's commission needs more tokens. */
  tokensMissing = 100_137,
  /** Others have already taken everything that can be taken from the packet. */
  packetEmpty = 100_141,
  /** The opponent has left. */
  hasLeft = 100_133,
  /** Earlier rewards have to be claimed first. */
  earlierFirst = 100_134,
  /** The last level of the world boss is defeated. */
  bossFallen = 100_135,
  activityOver = 100_136,
  levelTooLow = 100_138,
  /** The hero stands for another one under a paid contract. */
  hasContract = 100_142,
  /** The player has paid to exchange the hero and has not decided yet whether to accept. */
  awaitsExchange = 100_143,
  signUpOver = 100_144,
}

export class Refusal extends Error {
  constructor(readonly code: number) {
    super(`Refused with the code ${code}`);
  }
}

/** Ends a request: the client gets only this code. */
export function refuse(code: number): never {
  throw new Refusal(code);
}

/** Refuses a request that is too early. The code tells the client how long to wait. */
export function notBefore(time: number): void {
  if (now() < time) refuse(waitCode(time - now()));
}

type Handler = (session: Session, values: any) => object | void;
const handlers = new Map<number, Handler>();

export const handlerOf = (id: number) => handlers.get(id);

/** Who has logged in on a connection, with a role or still without one. */
export const accountIn = ({ player }: Session): Player => player ?? refuse(ReturnCode.notLoggedIn);

/**
 * Defines the answer to a request. The handler returns the record of the reply, or nothing for an empty one. Its
 * pushes reach the client before the reply.
 *
 *     answer(HP_proto.code.RENAME_C, (player, { newName }) => { player.info.name = newName; });
 */
export function answer<Id extends MessageId>(
  id: Id,
  handler: (player: Player, values: Asked<Id>) => Given<Id> | void,
): void {
  answerAnyone(id, (session, values) => {
    const player = accountIn(session);
    return handler(player.hasRole ? player : refuse(ReturnCode.notLoggedIn), values);
  });
}

/** The same for requests that are also allowed before the login, or before there is a role. */
export function answerAnyone<Id extends MessageId>(
  id: Id,
  handler: (session: Session, values: Asked<Id>) => Given<Id> | void,
): void {
  handlers.set(Number(id), handler as Handler);
}

const questions = new Set<number>();
export const isQuestion = (id: number) => questions.has(id);

/**
 * The same for requests that only read data. Their replies are not stored: a request that is repeated after a lost
 * connection gets the present data.
 */
export function inform<Id extends MessageId>(
  id: Id,
  handler: (player: Player, values: Asked<Id>) => Given<Id> | void,
): void {
  questions.add(Number(id));
  answer(id, handler);
}

const followers: ((player: Player) => void)[] = [];

/**
 * Adds a function that is called after each successful request of a player who is in the game, before the reply. It is
 * not called on the way into the game, because the player gets everything then anyway.
 */
export function afterEach(follow: (player: Player) => void): void {
  followers.push(follow);
}

export function followUp(player: Player): void {
  const what = `What follows a request of ${player.account}`;
  for (const follow of followers) guarded(what, () => follow(player));
}

/** The order of the pushes at a login. */
export enum Moment {
  server,
  player,
  /** Before the heroes, because a guild makes heroes stronger. */
  guild,
  features,
  last,
  /** Tells the client that it has received everything. */
  end,
}

const pushes: { moment: Moment; push: (player: Player) => void }[] = [];

/** Adds a push for players who enter the game: `onEnter((player) => player.push(id, record))`. */
export function onEnter(push: (player: Player) => void, moment = Moment.features): void {
  pushes.push({ moment, push });
  pushes.sort((a, b) => a.moment - b.moment);
}

export function enter(player: Player): void {
  for (const { push } of pushes) guarded(`A push for the login of ${player.account}`, () => push(player));
}

const leavers: ((player: Player) => void)[] = [];

/** Adds a function that is called when a player's connection ends. The player may reconnect soon. */
export function onLeave(leave: (player: Player) => void): void {
  leavers.push(leave);
}

export function leave(player: Player): void {
  for (const call of leavers)
    guarded(`What ends with the connection of ${player.account}`, () => call(player));
}
