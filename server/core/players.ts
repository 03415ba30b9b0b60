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

/** The people of the town have numbers of their own, which many newcomers would come to. */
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

/** For an account that nobody has made a role in. */
export function forget({ account, info }: Player): void {
  accounts.delete(account);
  byId.delete(info.PlayerId);
}

/** Everybody who has a role, whether he is there now or not: what ranks, searches or chooses players asks this. */
export const residents = (): Player[] => [...accounts.values()].filter(({ hasRole }) => hasRole);

/** The player with this number. A request for any other ends. */
export function playerOf(id: number): Player {
  const player = byId.get(id);
  return player?.hasRole ? player : refuse(ReturnCode.failed);
}

export const playerNamed = (name: string): Player | undefined => byName.get(name);

/** Each name is there once. */
export function setName(player: Player, name: string): void {
  byName.delete(player.info.name);
  byName.set(name, player);
  player.info.name = name;
}

/** Does for a player what his client would ask for: the same answer, and the same refusals. */
export function act<Id extends MessageId>(player: Player, id: Id, values: Asked<Id>): Given<Id> {
  const session = { player, afterReply: (call: () => void) => call() };
  return handlerOf(Number(id))!(session as Session, values) as Given<Id>;
}

/** Does what may be refused, as an attack without a ticket, and says whether it was done. */
export function attempt(deed: () => unknown): boolean {
  try {
    deed();
    return true;
  } catch (reason) {
    if (!(reason instanceof Refusal)) throw reason;
    return false;
  }
}
