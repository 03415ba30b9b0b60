import type { MessageId } from "#net/messages.ts";
import { Player_proto } from "#schema/schema.ts";
import type { Given } from "./bodies.ts";
import { Replies } from "./Replies.ts";
import type { Session } from "./Session.ts";

/** One account. What a feature alone knows of it, the feature keeps with `perPlayer`. */
export class Player {
  /** The connection on which the player is logged in. */
  session: Session | null = null;
  readonly replies = new Replies();
  /** The record that the client gets at each login, with `json` and `jsonExt` as texts. */
  readonly info = Player_proto.PlayerInfo();
  /** The state of the features that travels inside that record, each under its own key. */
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

  /** Sends a record unasked. A player who is not there misses it: the next login brings everything. */
  push<Id extends MessageId>(id: Id, record: Given<Id>): void {
    this.session?.push(Number(id), record as object);
  }
}

/** State of a feature for each player, made when it is first asked for: `const bagOf = perPlayer(() => new Map())`. */
export function perPlayer<State extends object>(make: (player: Player) => State): (player: Player) => State {
  const states = new WeakMap<Player, State>();
  return (player) => {
    let state = states.get(player);
    if (!state) states.set(player, (state = make(player)));
    return state;
  };
}
