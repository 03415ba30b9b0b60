/*
 * Wraps children of a component in views whose properties can be set from plain or observable
 * values. `fairy` creates a group that finds each child named in a definition, stores a view under
 * the same name and then assigns the listed properties. Property setters pass the values on to the
 * wrapped child, and observable values repeat the assignment on later changes.
 */
import type { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { TextField } from "#engine/text/TextField.ts";
import { Button } from "#kit/Button.ts";
import { List } from "#kit/List.ts";
import { Loader } from "#kit/Loader.ts";
import { DataItem } from "./DataItem.ts";

type ViewClass = new (child: any) => FairyView;
type Definition = Record<string, ViewClass | ({ __proxy__?: ViewClass } & Record<string, unknown>) | null>;

/** A child of a component that is controlled by plain values. */
export abstract class FairyView<Child extends DisplayObject = DisplayObject> {
  constructor(readonly ui: Child) {}

  abstract data: any;
}

export class FairyLabel extends FairyView<TextField> {
  get text(): string {
    return this.ui.text;
  }
  set text(value: unknown) {
    // Any value is accepted, but null and undefined appear as the words "null" and "undefined".
    this.ui.text = String(value);
  }

  get data(): string {
    return this.text;
  }
  set data(value: unknown) {
    this.text = value;
  }
}

/** The data is the function that a tap calls. */
export class FairyButton extends FairyView<Button> {
  private callback: (() => void) | null = null;

  get data(): (() => void) | null {
    return this.callback;
  }
  set data(callback: (() => void) | null | undefined) {
    // The listener is the fixed method `on_click`, which reads this field at the time of the tap.
    // That lets `unlisten` name the same method and owner whatever function was set.
    this.callback = callback ?? null;
    if (callback) this.ui.listen("touchTap", this.on_click, this);
    else this.ui.unlisten("touchTap", this.on_click, this);
  }

  on_click(): void {
    this.callback?.();
  }
}

/** An item of a list. Each value of its record goes to the child of the same name. */
export class FairyListItem extends FairyView<Container> {
  /**
   * The record is not kept, so reading gives undefined.
   */
  get data(): any {
    return undefined;
  }
  set data(record: Record<string, unknown> | null | undefined) {
    // Null changes nothing: the children keep what an earlier record gave them. The same holds for
    // names that a new record leaves out.
    for (const [name, value] of Object.entries(record ?? {})) {
      const child = this.ui.child(name);
      // The child's class decides which property receives the value: text for text fields, an
      // address for loaders, `data` for others. Names without a child are skipped, whereas a group
      // throws for them.
      if (child instanceof TextField) child.text = String(value);
      else if (child instanceof Loader) child.url = String(value);
      else if (child) child.data = value;
    }
  }
}

export class FairyList extends FairyView<List> {
  itemRender: ViewClass = FairyListItem;

  constructor(list: List) {
    super(list);
    // `itemRender` is read whenever the list asks for a renderer, so a class assigned later
    // applies to views made from then on.
    list.itemRenderer = (_index, cell) => new this.itemRender(cell);
  }

  get data(): any {
    return this.ui.data;
  }
  set data(items: readonly unknown[] | null | undefined) {
    this.ui.data = items;
  }
}

/** A view for each child that a definition names, with the values from the definition. */
export class FairyGroupView {
  [name: string]: FairyView;

  constructor(ui: Container, definition: Definition) {
    for (const [name, value] of Object.entries(definition)) {
      const child = ui.child(name);
      if (!child) throw new Error(`unkonw children: ${name}`);
      // A null entry gets no view, but the check above still requires its child to exist.
      if (!value) continue;
      const view = new (viewClass(child, value))(child);
      this[name] = view;
      // A class given alone carries no values to assign.
      if (typeof value === "function") continue;
      for (const [property, given] of Object.entries(value)) {
        if (property !== "__proxy__") put(view, property, given);
      }
    }
  }
}

export function fairy(ui: Container, definition: Definition = {}): FairyGroupView {
  return new FairyGroupView(ui, definition);
}

function viewClass(child: DisplayObject, value: NonNullable<Definition[string]>): ViewClass {
  if (typeof value === "function") return value;
  if (value.__proxy__) return value.__proxy__;
  if (child instanceof Button) return FairyButton;
  if (child instanceof List) return FairyList;
  if (child instanceof TextField) return FairyLabel;
  throw new Error(`There is no view for the child "${child.name}"`);
}

/** Sets a value once. If it is observable, sets every new value as well. */
function put(view: FairyView, property: string, value: unknown): void {
  const fields = view as unknown as Record<string, unknown>;
  // The follower starts with the next change, so the item's current value is not written here.
  if (value instanceof DataItem) value.next().addEventListener("change", (next) => (fields[property] = next));
  else fields[property] = value;
}
