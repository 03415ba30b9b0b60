import { classNamed } from "#declarations/classes.ts";
import type { ServerMessageEvent } from "./EventMgr.ts";

/**
 * A request or push by its id. `#net/messages.ts` declares the `values` that it is sent with and the `reply` that it
 * gets.
 */
export interface Message<Id extends number | string> {
  id: Id;
}

export type ReplyHandler<Id extends number | string = any> = (
  reply: ServerMessageEvent<Message<Id>["reply"]>,
) => void;

/** The part of the request client that the shell uses. */
interface Client {
  rpc<Id extends number | string>(
    id: Id,
    values: Message<Id>["values"],
    callback?: ReplyHandler<Id> | null,
    error?: ReplyHandler<Id> | null,
    owner?: unknown,
  ): void;
  /** Every request made by `ask` is sent, even if the same one is under way. */
  each(ask: () => void): void;
  /**
   * For requests that only read data: every caller gets an answer. Only a second tap on the same control is ignored.
   */
  ask(ask: () => void): void;
  sendMsg<Id extends number | string>(id: Id, values?: Message<Id>["values"]): number;
  underWay<Id extends number | string>(id: Id): readonly Message<Id>["values"][];
  /** The blocked words by their id. */
  readonly restrictMap: Readonly<Record<number, string>>;
}

export function client(): Client {
  return classNamed("MyClient").inst as Client;
}
