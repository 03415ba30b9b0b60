import { classNamed } from "#declarations/classes.ts";
import type { ServerMessageEvent } from "./EventMgr.ts";

/** The `values` that a message takes and the `reply` that it brings, which `#net/messages.ts` declares. */
export interface Message<Id extends number | string> {
  id: Id;
}

export type ReplyHandler<Id extends number | string = any> = (
  reply: ServerMessageEvent<Message<Id>["reply"]>,
) => void;

/** What the shell asks of the request client. */
interface Client {
  rpc<Id extends number | string>(
    id: Id,
    values: Message<Id>["values"],
    callback?: ReplyHandler<Id> | null,
    error?: ReplyHandler<Id> | null,
    owner?: unknown,
  ): void;
  /** For requests of which each one goes out, though the same is under way. */
  each(ask: () => void): void;
  /** For requests that only ask: each asker gets an answer, but for a player who taps the same once more. */
  ask(ask: () => void): void;
  sendMsg<Id extends number | string>(id: Id, values?: Message<Id>["values"]): number;
  underWay<Id extends number | string>(id: Id): readonly Message<Id>["values"][];
  /** The blocked words by their id. */
  readonly restrictMap: Readonly<Record<number, string>>;
}

export function client(): Client {
  return classNamed("MyClient").inst as Client;
}
