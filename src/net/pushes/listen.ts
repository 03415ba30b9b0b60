import { EventMgr, type EventName, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import type { MessageId, Reply } from "../messages.ts";

/**
 * The owner of all listeners of this folder. They are called first, because they are added before any service exists.
 */
const pushes = { name: "pushes" };

/** Hears every push and every granted reply of an id. */
export function listen<Id extends MessageId>(
  id: Id,
  handler: (record: Reply<Id>, event: ServerMessageEvent<Reply<Id>>) => void,
): void {
  hear(id, (event: ServerMessageEvent<Reply<Id>>) => handler(event.params, event));
}

export function hear(name: EventName, handler: (event: any) => void): void {
  EventMgr.addEventListener(name, handler, pushes);
}
