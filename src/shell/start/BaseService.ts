import { Emitter } from "#engine/Emitter.ts";
import { client, type Message, type Repeat, type ReplyHandler } from "./client.ts";

type WithCallbacks<Id extends number | string> = [
  id: Id,
  values: Message<Id>["values"],
  error: ReplyHandler<Id> | object | null,
  callback: ReplyHandler<Id> | undefined,
  owner?: unknown,
];
type Request<Id extends number | string> = [id: Id, values: Message<Id>["values"]] | WithCallbacks<Id>;

/** The base class of all services. A service is a single object that holds a feature's data and sends its requests. */
export class BaseService extends Emitter {
  /** Called once when the tables are loaded. Other services may not exist yet. */
  onInit(): void {}

  /** Called once when all services exist. */
  onStart(): void {}

  /**
   * Sends a request. Without callbacks only the listeners of its id hear the reply. The callback for a refusal comes
   * before the one for success. It may be null, or the service itself, which also means that there is none.
   */
  rpc<Id extends number | string>(id: Id, values: Message<Id>["values"]): void;
  rpc<Id extends number | string>(...request: [...WithCallbacks<Id>, repeat?: Repeat]): void;
  rpc(
    id: number,
    values: any,
    error?: unknown,
    callback?: ReplyHandler,
    owner?: unknown,
    ...repeat: [Repeat?]
  ): void {
    const onError = typeof error === "function" ? (error as ReplyHandler) : null;
    if (callback) client().rpc(id, values, callback, onError, owner, ...repeat);
    else client().sendMsg(id, values, ...repeat);
  }

  /** The same for requests that only read data: every caller gets an answer. */
  question<Id extends number | string>(...request: Request<Id>): void {
    this.repeated("question", request);
  }

  /** The same for requests that are always sent, even if the same one is still unanswered. */
  always<Id extends number | string>(...request: Request<Id>): void {
    this.repeated("always", request);
  }

  /** The same, but does nothing while a request with this id is still unanswered. */
  oneAtATime<Id extends number | string>(...request: Request<Id>): void {
    this.repeated("oneAtATime", request);
  }

  private repeated<Id extends number | string>(
    repeat: Repeat,
    [id, values, error, callback, owner]: Request<Id>,
  ): void {
    this.rpc(id, values, error!, callback, owner, repeat);
  }
}
