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

/**
 * Whether a request is sent while another one with its id is unanswered. Without any of these words, it is sent only if
 * its values are others. `docs/taps.md` has examples.
 *
 * - "question": It only reads data, so it is sent. Only a second tap on the same control does not send it again.
 * - "always": It is sent, because the player means each one, like the lines in a chat.
 * - "oneAtATime": It is not sent, whatever its values are.
 */
export type Repeat = "question" | "always" | "oneAtATime";

/** The part of the request client that the shell uses. */
interface Client {
  rpc<Id extends number | string>(
    id: Id,
    values: Message<Id>["values"],
    callback?: ReplyHandler<Id> | null,
    error?: ReplyHandler<Id> | null,
    owner?: unknown,
    repeat?: Repeat,
  ): void;
  sendMsg<Id extends number | string>(id: Id, values?: Message<Id>["values"], repeat?: Repeat): number;
  underWay<Id extends number | string>(id: Id): readonly Message<Id>["values"][];
  /** The blocked words by their id. */
  readonly restrictMap: Readonly<Record<number, string>>;
}

export function client(): Client {
  return classNamed("MyClient").inst as Client;
}
