/*
 * Applies a map of event types and handlers to one emitter as a whole.
 */
import type { Emitter, Listener } from "#engine/Emitter.ts";

/** Several listeners of one object that are added and removed together. */
export class EventBind {
  constructor(
    private dispatcher: Emitter | null,
    private events: Record<string, Listener>,
  ) {}

  bind(): void {
    for (const [type, handler] of Object.entries(this.events)) this.dispatcher?.listen(type, handler);
  }

  unbind(): void {
    for (const [type, handler] of Object.entries(this.events)) this.dispatcher?.unlisten(type, handler);
  }

  /**
   * Unbinding comes first because it needs the emitter and the map. Afterwards `bind` and `unbind`
   * do nothing.
   */
  dispose(): void {
    this.unbind();
    this.dispatcher = null;
    this.events = {};
  }
}
