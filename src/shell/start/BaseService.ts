import { Emitter } from "#engine/Emitter.ts";
import { client, type Message, type Repeat, type ReplyHandler } from "./client.ts";

type Request<Id extends number | string> =
  | [id: Id, values: Message<Id>["values"]]
  | [
      id: Id,
      values: Message<Id>["values"],
      error: ReplyHandler<Id> | object | null,
      callback: ReplyHandler<Id>,
      owner?: unknown,
    ];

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
  rpc<Id extends number | string>(...request: Request<Id>): void {
    this.send(request);
  }

  /** The same for requests that only read data: every caller gets an answer. */
  question<Id extends number | string>(...request: Request<Id>): void {
    this.send(request, "question");
  }

  /** The same for requests that are always sent, even if the same one is still unanswered. */
  always<Id extends number | string>(...request: Request<Id>): void {
    this.send(request, "always");
  }

  /** The same, but does nothing while a request with this id is still unanswered. */
  oneAtATime<Id extends number | string>(...request: Request<Id>): void {
    this.send(request, "oneAtATime");
  }

  private send<Id extends number | string>(
    [id, values, error, callback, owner]: Request<Id>,
    repeat?: Repeat,
  ): void {
    const onError = typeof error === "function" ? (error as ReplyHandler<Id>) : null;
    if (callback) client().rpc(id, values, callback, onError, owner, repeat);
    else client().sendMsg(id, values, repeat);
  }
}
