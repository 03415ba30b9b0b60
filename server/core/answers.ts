import { waitCode } from "#assets/tables/serverTexts.ts";
import { guarded } from "#engine/errors.ts";
import type { MessageId } from "#net/messages.ts";
import type { Asked, Given } from "./bodies.ts";
import type { Player } from "./Player.ts";
import type { Session } from "./Session.ts";
import { now } from "./time.ts";

/** Return codes of the server itself. The client shows the text that "ErrorCode.json" has for a code. */
export enum ReturnCode {
  nameTaken = 7,
  /** Too few gold bars. */
  noBars = 14,
  // These numbers are the trial server's own
  failed = 100_101,
  notLoggedIn = 100_102,
  /** Too few items or too little of another currency. */
  notEnough = 100_103,
  /** No place for more heroes. */
  noRoom = 100_104,
  /** What can be done so often a day has been done. */
  noMoreToday = 100_105,
  /** What is asked for has not been reached. */
  notYet = 100_106,
  alreadyTaken = 100_112,
  /** A gift code that does not exist or was used. */
  wrongCode = 100_113,
  noSuchPlayer = 100_114,
  /** So many friends are allowed: the player's own, and those of the other one. */
  friendsFull = 100_115,
  otherFriendsFull = 100_116,
  applicationsFull = 100_117,
  blackListFull = 100_118,
  /** The player has blocked the other one. */
  isBlocked = 100_119,
  /** No place for more blood weapons. */
  noRoomForWeapons = 100_120,
  paymentFailed = 100_121,
  /** The same goods are being paid for. */
  paymentUnderWay = 100_122,
  soldOut = 100_123,
  noGuild = 100_124,
  /** The player's rank in the guild is too low. */
  notAllowed = 100_125,
  guildFull = 100_126,
  guildNameTaken = 100_127,
  deputiesFull = 100_129,
  /** He is in a guild already, or the one whom it is about. */
  inGuild = 100_130,
  /** Somebody else has the seat by now. */
  seatTaken = 100_131,
  nothingEarned = 100_132,
  /** The day's commission needs more. */
  tokensMissing = 100_137,
  /** Others took all that could be robbed. */
  packetEmpty = 100_141,
  /** The opponent is not there any more. */
  hasLeft = 100_133,
  /** Rewards are claimed in their order. */
  earlierFirst = 100_134,
  /** The world boss has lost its last level. */
  bossFallen = 100_135,
  activityOver = 100_136,
  levelTooLow = 100_138,
  /** The hero stands for another one, for some days that were paid. */
  hasContract = 100_142,
  /** Another hero was paid for in his place, and the player has not decided yet. */
  awaitsExchange = 100_143,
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

/** Refuses what has to wait until a time, and says how long that is. */
export function notBefore(time: number): void {
  if (now() < time) refuse(waitCode(time - now()));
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

const questions = new Set<number>();
export const isQuestion = (id: number) => questions.has(id);

/**
 * The same for a request that only asks. Its reply is not kept: a client that asks once more after a lost connection hears
 * what is true by then.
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
 * For what follows from anything that a player does who is in the game. It is called after each request that succeeded,
 * before the reply. Whoever enters the game gets everything then.
 */
export function afterEach(follow: (player: Player) => void): void {
  followers.push(follow);
}

export function followUp(player: Player): void {
  const what = `What follows a request of ${player.account}`;
  for (const follow of followers) guarded(what, () => follow(player));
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
