import type { MessageId } from "#net/messages.ts";
import { Player_proto } from "#schema/schema.ts";
import type { Given } from "./bodies.ts";
import { Replies } from "./Replies.ts";
import type { Session } from "./Session.ts";

/** An account. Data that only one feature needs are kept by that feature, with `perPlayer`. */
export class Player {
  /** The connection on which the player is logged in now. */
  session: Session | null = null;
  readonly replies = new Replies();
  /** The record that the client gets at each login. `json` and `jsonExt` are added to it as texts. */
  readonly info = Player_proto.PlayerInfo();
  /** The state of the features that is sent inside that record. Each feature has its own key. */
  readonly json: Record<string, any> = {};
  readonly jsonExt: Record<string, any> = {};

  constructor(
    id: number,
    readonly account: string,
  ) {
    this.info.PlayerId = id;
  }

  get hasRole(): boolean {
    return this.info.genTime > 0;
  }

  /**
   * Sends a record without a request. If the player is offline, nothing is sent, since he gets everything at his next
   * login.
   */
  push<Id extends MessageId>(id: Id, record: Given<Id>): void {
    this.session?.push(Number(id), record as object);
  }
}

/**
 * A feature's data for each player, created when they are first needed: `const bagOf = perPlayer(() => new Map())`.
 */
export function perPlayer<State extends object>(make: (player: Player) => State): (player: Player) => State {
  const states = new WeakMap<Player, State>();
  return (player) => {
    let state = states.get(player);
    if (!state) states.set(player, (state = make(player)));
    return state;
  };
}
