import { above } from "./above.ts";
import type { ServerMessageEvent } from "./EventMgr.ts";

export type ReplyHandler = (reply: ServerMessageEvent) => void;

/** What the shell asks of the request client. */
interface Client {
  rpc(
    id: number | string,
    values: object,
    callback?: ReplyHandler | null,
    error?: ReplyHandler | null,
    owner?: unknown,
  ): void;
  sendMsg(id: number | string, values?: object): number;
  underWay(id: number | string): readonly object[];
  /** The blocked words by their id. */
  readonly restrictMap: Readonly<Record<number, string>>;
}

export function client(): Client {
  return above<{ inst: Client }>("MyClient").inst;
}
