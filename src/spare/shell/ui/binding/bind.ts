import type { Emitter, Listener } from "#engine/Emitter.ts";
import type { Component } from "#kit/Component.ts";
import { DataItem } from "./DataItem.ts";
import { EventBind } from "./EventBind.ts";
import { FairyGUIBind } from "./FairyGUIBind.ts";

type Items<Source> = { [Name in keyof Source]: DataItem<Source[Name]> };

/** Short forms for observable values and for groups of listeners. */
export const bind = {
  event(dispatcher: Emitter, events: Record<string, Listener>): EventBind {
    const made = new EventBind(dispatcher, events);
    made.bind();
    return made;
  },

  /** The same with a list in which each event is followed by its handler. */
  eventList(dispatcher: Emitter, list: readonly (string | Listener)[]): EventBind {
    const events: Record<string, Listener> = {};
    for (let index = 0; index < list.length; index += 2) {
      events[list[index] as string] = list[index + 1] as Listener;
    }
    return this.event(dispatcher, events);
  },

  /** The fields of a record as observable values. */
  source<Source extends object>(record: Source): Items<Source> {
    const items = Object.entries(record).map(([name, value]) => [name, new DataItem(value)]);
    return Object.fromEntries(items) as Items<Source>;
  },

  fairy(ui: Component, map: Record<string, unknown>): FairyGUIBind {
    return new FairyGUIBind(ui, map);
  },
};
