import type { AnyClass } from "#declarations/classes.ts";
import { type Component, typeHash } from "./Component.ts";

export type ComponentClass<Kind extends Component> = new () => Kind;
/** The class by which a component is found: its own class, or the abstract one of its role. */
export type KeyClass<Kind extends Component> = abstract new () => Kind;

interface Entry {
  hash: number;
  component: Component;
}

/** Removed components that can be reused, by the number of their key. All nodes share them. */
const pool = new Map<number, Component[]>();

/** A set of components that start and end together. There is at most one for each key. */
export class Node {
  /** Sorted by number. Each change makes a new list, so that a running loop keeps the old one. */
  private entries: readonly Entry[] = [];
  private loaded = false;
  private active = true;

  /** `target` is the object that the components see as their node. */
  constructor(private readonly target: object) {}

  static clearPool(): void {
    pool.clear();
  }

  /** Returns the component with this key. Creates it if it doesn't exist. */
  addComponent<Kind extends Component>(type: ComponentClass<Kind>, key: KeyClass<Component> = type): Kind {
    const present = this.getComponent(key);
    if (present) return present as Kind;
    const hash = typeHash(key);
    const component = (pool.get(hash)?.shift() as Kind | undefined) ?? new type();
    component.node = this.target;
    const place = this.entries.findIndex((entry) => entry.hash > hash);
    this.entries = this.entries.toSpliced(place < 0 ? this.entries.length : place, 0, { hash, component });
    if (this.loaded) component.$onLoad();
    if (this.loaded && this.active) component.$onStart();
    return component;
  }

  getComponent<Kind extends Component>(key: KeyClass<Kind>): Kind | undefined {
    const hash = typeHash(key as AnyClass);
    for (const entry of this.entries) if (entry.hash === hash) return entry.component as Kind;
    return undefined;
  }

  delComponent(key: KeyClass<Component>): void {
    const hash = typeHash(key as AnyClass);
    this.delComponentAt(this.entries.findIndex((entry) => entry.hash === hash));
  }

  /** Removes the component at an index of `components`. */
  delComponentAt(index: number): void {
    const entry = this.entries[index];
    if (!entry) return;
    const { hash, component } = entry;
    component.$onStop();
    component.$onUnload();
    this.entries = this.entries.filter((other) => other !== entry);
    if (!component.onRelease) return;
    component.onRelease();
    pool.set(hash, [...(pool.get(hash) ?? []), component]);
  }

  get components(): readonly Component[] {
    return this.entries.map(({ component }) => component);
  }

  get activated(): boolean {
    return this.active;
  }
  set activated(value: boolean) {
    if (value === this.active) return;
    this.active = value;
    for (const { component } of this.entries)
      if (value) component.$onStart();
      else component.$onStop();
  }

  $onLoad(): void {
    if (this.loaded) return;
    this.loaded = true;
    const { entries } = this;
    for (const { component } of entries) component.$onLoad();
    for (const { component } of entries) component.$onStart();
  }

  $onUpdate(): void {
    if (!this.active) return;
    const { entries } = this;
    for (const entry of entries) {
      if (entries === this.entries || this.entries.includes(entry)) entry.component.$onUpdate();
    }
  }

  $onUnload(): void {
    const { entries } = this;
    for (const { component } of entries) component.$onStop();
    for (const { component } of entries) component.$onUnload();
  }
}
