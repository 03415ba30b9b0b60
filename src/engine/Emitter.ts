import { faults, nameOf } from "./errors.ts";

/** What a listener receives. Events of display objects travel through the parents; others stay where they happen. */
export class EngineEvent<Data = any> {
  currentTarget!: Emitter<any>;
  stopped = false;

  constructor(
    readonly type: string,
    readonly target: Emitter<any>,
    readonly data: Data,
  ) {}

  /** Keeps the event from listeners further along its way; those of the present object still get it. */
  stop(): void {
    this.stopped = true;
  }
}

export type Listener<Data = any> = (event: EngineEvent<Data>) => void;

interface ListenOptions {
  /** Called on the way down from the stage, before the object's own listeners. */
  capture?: boolean;
  /** Higher ones are called first. */
  priority?: number;
  once?: boolean;
}

interface Entry {
  listener: Listener;
  owner: unknown;
  priority: number;
  once: boolean;
  capture: boolean;
}

type Name<Events> = keyof Events & string;

/**
 * An object that others can listen to. A listener is known by its function, its owner and its phase. `Events` are the
 * names of the events, each with what it carries.
 */
export class Emitter<Events = Record<string, any>> {
  private listeners?: Map<string, Entry[]>;

  on<Type extends Name<Events>>(
    type: Type,
    listener: Listener<Events[Type]>,
    owner?: unknown,
    options?: ListenOptions,
  ): this {
    return this.listen(type, listener, owner, options);
  }

  /** Removes the listener from both phases, or only from the one that is named. */
  off(type: Name<Events>, listener: Listener, owner?: unknown, capture?: boolean): this {
    return this.unlisten(type, listener, owner, capture);
  }

  /**
   * The same as `on`. Subclasses may give `on` another meaning (windows hear the game's events with it), but never
   * this.
   */
  listen<Type extends Name<Events>>(
    type: Type,
    listener: Listener<Events[Type]>,
    owner?: unknown,
    options?: ListenOptions,
  ): this {
    this.listeners ??= new Map();
    const entry: Entry = {
      listener,
      owner,
      priority: options?.priority ?? 0,
      once: options?.once ?? false,
      capture: options?.capture ?? false,
    };
    const entries = this.listeners.get(type) ?? [];
    if (entries.some((other) => isSame(other, listener, owner, entry.capture))) return this;
    // The list is replaced, not changed: a dispatch that is under way keeps the list with which it started.
    const index = entries.findIndex((other) => other.priority < entry.priority);
    this.listeners.set(type, entries.toSpliced(index < 0 ? entries.length : index, 0, entry));
    return this;
  }

  once<Type extends Name<Events>>(type: Type, listener: Listener<Events[Type]>, owner?: unknown): this {
    return this.listen(type, listener, owner, { once: true });
  }

  unlisten(type: Name<Events>, listener: Listener, owner?: unknown, capture?: boolean): this {
    const entries = this.listeners?.get(type);
    const others = entries?.filter((entry) => !isSame(entry, listener, owner, capture ?? entry.capture));
    if (!others || others.length === entries!.length) return this;
    if (others.length) this.listeners!.set(type, others);
    else this.listeners!.delete(type);
    return this;
  }

  /** Removes every listener of one owner, or all of them. */
  offAll(owner?: unknown): this {
    if (owner === undefined) this.listeners = undefined;
    for (const [type, entries] of this.listeners ?? []) {
      const others = entries.filter((entry) => entry.owner !== owner);
      if (others.length) this.listeners!.set(type, others);
      else this.listeners!.delete(type);
    }
    return this;
  }

  hasListener(type: Name<Events>): boolean {
    return this.listeners?.has(type) ?? false;
  }

  emit(type: Name<Events>, data?: unknown): void {
    if (this.listeners?.has(type)) this.deliver(new EngineEvent(type, this, data), false);
  }

  /** Calls this object's own listeners of one phase. A listener that throws is logged and stops no other. */
  protected deliver(event: EngineEvent, capture: boolean): void {
    const entries = this.listeners?.get(event.type);
    if (!entries) return;
    event.currentTarget = this;
    for (const entry of entries) {
      if (entry.capture !== capture) continue;
      if (entries !== this.listeners?.get(event.type) && !this.stillListens(event.type, entry)) continue;
      if (entry.once) this.unlisten(event.type as Name<Events>, entry.listener, entry.owner, capture);
      try {
        entry.listener.call(entry.owner, event);
      } catch (error) {
        faults.report(`A listener of "${event.type}" (${nameOf(entry.owner)}) failed:`, error);
      }
    }
  }

  private stillListens(type: string, entry: Entry): boolean {
    return this.listeners?.get(type)?.includes(entry) ?? false;
  }
}

function isSame(entry: Entry, listener: Listener, owner: unknown, capture: boolean): boolean {
  return entry.listener === listener && entry.owner === owner && entry.capture === capture;
}
