import { Emitter } from "#engine/Emitter.ts";
import { client, type Message, type ReplyHandler } from "./client.ts";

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
  rpc<Id extends number | string>(...request: WithCallbacks<Id>): void;
  rpc(id: number, values: any, error?: unknown, callback?: ReplyHandler, owner?: unknown): void {
    if (!callback) client().sendMsg(id, values);
    else
      client().rpc(id, values, callback, typeof error === "function" ? (error as ReplyHandler) : null, owner);
  }

  /**
   * The same for requests that only read data: every caller gets an answer. With `rpc`, a request counts as a second
   * tap while the same one is under way.
   */
  question<Id extends number | string>(...request: Request<Id>): void {
    client().ask(() => this.rpc(...(request as WithCallbacks<Id>)));
  }

  /**
   * The same, but does nothing while a request with this id is still unanswered. A second tap would be refused or
   * charged again.
   */
  rpcOnce<Id extends number | string>(...request: Request<Id>): void {
    if (!client().underWay(request[0]).length) this.rpc(...(request as WithCallbacks<Id>));
  }
}
