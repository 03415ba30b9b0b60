import { guarded } from "#engine/errors.ts";
import type { MessageId } from "#net/messages.ts";
import type { Asked, Given } from "./bodies.ts";
import type { Player } from "./Player.ts";
import type { Session } from "./Session.ts";

/** Return codes of the server itself. The client shows the text that "ErrorCode.json" has for a code. */
export enum ReturnCode {
  failed = 1,
  notLoggedIn = 2,
  /** Too few items or too little money. */
  notEnough = 3,
  /** No place for more heroes. */
  noRoom = 4,
  /** What can be done so often a day has been done. */
  noMoreToday = 5,
  /** What is asked for has not been reached. */
  notYet = 6,
  nameTaken = 7,
  alreadyTaken = 12,
  /** A gift code that does not exist or was used. */
  wrongCode = 13,
  noSuchPlayer = 14,
  /** So many friends are allowed: the player's own, and those of the other one. */
  friendsFull = 15,
  otherFriendsFull = 16,
  applicationsFull = 17,
  blackListFull = 18,
  /** The player has blocked the other one. */
  isBlocked = 19,
  /** No place for more blood weapons. */
  noRoomForWeapons = 20,
  paymentFailed = 21,
  /** The same goods are being paid for. */
  paymentUnderWay = 22,
  soldOut = 23,
  noGuild = 24,
  /** The player's rank in the guild is too low. */
  notAllowed = 25,
  guildFull = 26,
  guildNameTaken = 27,
  /** He has left a guild a short while ago. */
  guildWait = 28,
  deputiesFull = 29,
  /** He is in a guild already, or the one whom it is about. */
  inGuild = 30,
  /** Somebody else has the seat by now. */
  seatTaken = 31,
  nothingEarned = 32,
  /** Others took all that could be robbed. */
  packetEmpty = 41,
  /** The opponent is not there any more. */
  hasLeft = 33,
  /** Rewards are claimed in their order. */
  earlierFirst = 34,
  /** The world boss has lost its last level. */
  bossFallen = 35,
  activityOver = 36,
}

export class Refusal extends Error {
  constructor(readonly code: number) {
    super(`Refused with the code ${code}`);
  }
}

/** Ends the answer to a request: the client gets the code and nothing else. */
export function refuse(code: number): never {
  throw new Refusal(code);
}

type Handler = (session: Session, values: any) => object | void;
const handlers = new Map<number, Handler>();

export const handlerOf = (id: number) => handlers.get(id);

/**
 * What the server answers to a player's request: the record of the reply, or nothing for an empty one. Pushes that the
 * handler makes reach the client before the reply.
 *
 *     answer(HP_proto.code.RENAME_C, (player, { newName }) => { player.info.name = newName; });
 */
export function answer<Id extends MessageId>(
  id: Id,
  handler: (player: Player, values: Asked<Id>) => Given<Id> | void,
): void {
  answerAnyone(id, ({ player }, values) => handler(player ?? refuse(ReturnCode.notLoggedIn), values));
}

/** The same for requests that come before the login as well. */
export function answerAnyone<Id extends MessageId>(
  id: Id,
  handler: (session: Session, values: Asked<Id>) => Given<Id> | void,
): void {
  handlers.set(Number(id), handler as Handler);
}

const followers: ((player: Player) => void)[] = [];

/** For what follows from anything a player does. It is called after each request that succeeded, before the reply. */
export function afterEach(follow: (player: Player) => void): void {
  followers.push(follow);
}

export function followUp(player: Player): void {
  for (const follow of followers)
    guarded(`What follows a request of ${player.account}`, () => follow(player));
}

/** When a push of the login is sent. */
export enum Moment {
  server,
  player,
  /** Heroes are stronger in a guild. */
  guild,
  features,
  last,
  /** Tells the client that it has everything. */
  end,
}

const pushes: { moment: Moment; push: (player: Player) => void }[] = [];

/** Adds to what a player gets who enters the game: `onEnter((player) => player.push(id, record))`. */
export function onEnter(push: (player: Player) => void, moment = Moment.features): void {
  pushes.push({ moment, push });
  pushes.sort((a, b) => a.moment - b.moment);
}

export function enter(player: Player): void {
  for (const { push } of pushes) guarded(`A push for the login of ${player.account}`, () => push(player));
}

const leavers: ((player: Player) => void)[] = [];

/** For what ends when a player's connection does. He may be back in a moment. */
export function onLeave(leave: (player: Player) => void): void {
  leavers.push(leave);
}

export function leave(player: Player): void {
  for (const call of leavers)
    guarded(`What ends with the connection of ${player.account}`, () => call(player));
}
