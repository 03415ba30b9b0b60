import { handlerOf, Refusal, refuse, ReturnCode } from "./answers.ts";
import type { Asked, Given } from "./bodies.ts";
import type { MessageId } from "#net/messages.ts";
import { Player } from "./Player.ts";
import type { Session } from "./Session.ts";

const accounts = new Map<string, Player>();
const byId = new Map<number, Player>();
const byName = new Map<string, Player>();

export function accountOf(account: string): Player | undefined {
  return accounts.get(account);
}

let latest = 0;

/** Skips the numbers of the town's people, which many new players would otherwise reach. */
function freeId(): number {
  do latest++;
  while (byId.has(latest));
  return latest;
}

export function addAccount(account: string, id = freeId()): Player {
  const player = new Player(id, account);
  accounts.set(account, player);
  byId.set(player.info.PlayerId, player);
  return player;
}

/** Removes an account that has no role. */
export function forget({ account, info }: Player): void {
  accounts.delete(account);
  byId.delete(info.PlayerId);
}

/** All players with a role, online or not, including the town's people. Used to rank, search or choose players. */
export const residents = (): Player[] => [...accounts.values()].filter(({ hasRole }) => hasRole);

/** The player with this number. If there is none, the request ends. */
export function playerOf(id: number): Player {
  const player = byId.get(id);
  return player?.hasRole ? player : refuse(ReturnCode.failed);
}

export const playerNamed = (name: string): Player | undefined => byName.get(name);

/** Names are unique. */
export function setName(player: Player, name: string): void {
  byName.delete(player.info.name);
  byName.set(name, player);
  player.info.name = name;
}

/** Handles a request for a player as if his client had sent it, with the same answer and the same refusals. */
export function act<Id extends MessageId>(player: Player, id: Id, values: Asked<Id>): Given<Id> {
  const session = { player, afterReply: (call: () => void) => call() };
  return handlerOf(Number(id))!(session as Session, values) as Given<Id>;
}

/** Does something that may be refused, such as an attack without a ticket. Returns whether it was done. */
export function attempt(deed: () => unknown): boolean {
  try {
    deed();
    return true;
  } catch (reason) {
    if (!(reason instanceof Refusal)) throw reason;
    return false;
  }
}
