import { Emitter } from "#engine/Emitter.ts";
import { client, type Message, type ReplyHandler } from "./client.ts";

type WithCallbacks<Id extends number | string> = [
  id: Id,
  values: Message<Id>["values"],
  error: ReplyHandler<Id> | object | null,
  callback: ReplyHandler<Id> | null | undefined,
  owner?: unknown,
];
type Request<Id extends number | string> = [id: Id, values: Message<Id>["values"]] | WithCallbacks<Id>;

/** The base of every service: one object that keeps a feature's data and makes its requests. */
export class BaseService extends Emitter {
  /** Called once when the tables are loaded; other services may not be there yet. */
  onInit(): void {}

  /** Called once when all services are there. */
  onStart(): void {}

  /**
   * Sends a request. Without callbacks only the listeners of its id hear the reply. The one for a refusal comes first, null
   * for none; its place may also hold the service itself, which means the same.
   */
  rpc<Id extends number | string>(id: Id, values: Message<Id>["values"]): void;
  rpc<Id extends number | string>(...request: WithCallbacks<Id>): void;
  rpc(id: number, values: any, error?: unknown, callback?: ReplyHandler | null, owner?: unknown): void {
    if (!callback) client().sendMsg(id, values);
    else
      client().rpc(id, values, callback, typeof error === "function" ? (error as ReplyHandler) : null, owner);
  }

  /**
   * The same for what only asks. Each asker gets an answer; any other request counts as a second tap while the same one is
   * under way.
   */
  question<Id extends number | string>(...request: Request<Id>): void {
    client().ask(() => this.rpc(...(request as WithCallbacks<Id>)));
  }

  /** The same, but not before the last request of this id was answered: a second tap would be refused, or cost once more. */
  rpcOnce<Id extends number | string>(...request: Request<Id>): void {
    if (!client().underWay(request[0]).length) this.rpc(...(request as WithCallbacks<Id>));
  }
}
