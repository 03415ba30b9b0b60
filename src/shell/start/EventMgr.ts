import type { GameEventName } from "#declarations/GameEvent.ts";
import { isDevelopment } from "#declarations/settings.ts";
import { faults, nameOf } from "#engine/errors.ts";
import { hasPage } from "#engine/node.ts";

/** The names of the bus's events by their kind. `net` adds the ids of its messages. */
export interface EventNames {
  game: GameEventName;
  key: "KEY_DOWN" | "KEY_UP" | "KEY_PRESS";
}

/** The name of an event (see `GameEvent`). A number and its decimal text are the same name. */
export type EventName = EventNames[keyof EventNames];

export class Event<Params = any> {
  static readonly KEY_DOWN = "KEY_DOWN";
  static readonly KEY_UP = "KEY_UP";
  static readonly KEY_PRESS = "KEY_PRESS";

  constructor(
    readonly name: EventName,
    readonly params: Params,
  ) {}
}

/** A reply or push of the game server, named by its message id. */
export class ServerMessageEvent<Message = any> extends Event<Message> {
  constructor(
    readonly nServantName: EventName,
    /** 0 means success. */
    readonly retCode: number,
    params: Message,
  ) {
    super(nServantName, params);
  }
}

export type EventHandler = (event: any) => void;

interface EventListener {
  func: EventHandler;
  isOnce: boolean;
}

/**
 * The game's event bus. An owner can have only one listener for each event, and must remove its listeners when it goes
 * away. Listeners are called at once, in the order in which their owners registered, with the owner as `this`.
 */
export class EventMgr {
  /** The listeners by the name of the event and by owner, in the order of registration. */
  private static readonly typeMap = new Map<string, Map<object, EventListener>>();
  /** The names that an owner listens to. */
  private static readonly eventMap = new Map<object, Set<string>>();

  /** A second listener of the same owner for the same event replaces the first and keeps its place in the order. */
  static addEventListener(name: EventName, handler: EventHandler, owner: object, once = false): void {
    const type = String(name);
    const listeners = entry(this.typeMap, type, () => new Map<object, EventListener>());
    const present = listeners.get(owner);
    // A screen that is shown again may register again. The same source text counts as the same listener.
    if (isDevelopment && present && String(present.func) !== String(handler)) tellOfLost(type, owner);
    if (present) Object.assign(present, { func: handler, isOnce: once });
    else listeners.set(owner, { func: handler, isOnce: once });
    entry(this.eventMap, owner, () => new Set<string>()).add(type);
  }

  static once(name: EventName, handler: EventHandler, owner: object): void {
    this.addEventListener(name, handler, owner, true);
  }

  /** Removes the owner's listener for that name, whatever handler is given. */
  static removeEventListener(
    name: EventName,
    _handler: EventHandler | null | undefined,
    owner?: object,
  ): void {
    if (owner) this.remove(String(name), owner);
  }

  static removeEvents(owner: object): void {
    for (const type of this.eventMap.get(owner) ?? []) this.remove(type, owner);
  }

  private static remove(type: string, owner: object): void {
    const listeners = this.typeMap.get(type);
    if (!listeners?.delete(owner)) return;
    if (!listeners.size) this.typeMap.delete(type);
    const names = this.eventMap.get(owner)!;
    names.delete(type);
    if (!names.size) this.eventMap.delete(owner);
  }

  static dispatch(name: EventName, params?: unknown): void {
    this.dispatchEvent(new Event(name, params));
  }

  static dispatchEvent(event: Event | null | undefined): void {
    if (!event) return;
    const type = String(event.name);
    const listeners = this.typeMap.get(type);
    if (!listeners) return;
    // A listener that is added during the dispatch hears only the next event. One that is removed no longer hears this
    // one.
    for (const [owner, listener] of Array.from(listeners)) {
      if (this.typeMap.get(type)?.get(owner) !== listener) continue;
      if (listener.isOnce) this.remove(type, owner);
      try {
        listener.func.call(owner, event);
      } catch (error) {
        faults.report(`A listener of the event "${type}" (${nameOf(owner)}) failed:`, error);
      }
    }
  }

  /** Forwards the keyboard events of the page. */
  static start(): void {
    if (!hasPage) return;
    document.addEventListener("keydown", (key) => this.dispatch(Event.KEY_DOWN, key));
    document.addEventListener("keyup", (key) => this.dispatch(Event.KEY_UP, key));
    document.addEventListener("keypress", (key) => this.dispatch(Event.KEY_PRESS, key));
  }
}

/** The error's stack shows the line that has replaced another listener. */
function tellOfLost(name: string, owner: object): void {
  const advice =
    "Give this one an owner of its own, as in on(event, handler, {}), or let one listener do both.";
  const reason = new Error(`An owner has one listener for each event. ${advice}`);
  faults.report(`${nameOf(owner)} no longer hears the event "${name}" with its first listener:`, reason);
}

function entry<Key, Value>(map: Map<Key, Value>, key: Key, make: () => Value): Value {
  let value = map.get(key);
  if (!value) map.set(key, (value = make()));
  return value;
}
