import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Component } from "#kit/Component.ts";
import { DataItem } from "./DataItem.ts";

/** The base of classes that are made for a child of a component. */
class UIBind {
  constructor(readonly child?: DisplayObject) {}
}

/**
 * Makes the binders that a map names for the children of a component, and collects its values. A key that begins with "@"
 * belongs to no child and repeats the value of the key behind the sign.
 */
export class FairyGUIBind {
  readonly binding: DataItem[] = [];

  constructor(
    readonly ui: Component,
    readonly map: Record<string, unknown>,
  ) {
    this.createChildren();
  }

  private createChildren(): void {
    for (const key of Object.keys(this.map)) {
      const isLoose = key.startsWith("@");
      const value = this.map[isLoose ? key.slice(1) : key];
      const child = isLoose ? undefined : this.ui.child(key);
      if (value instanceof DataItem) this.binding.push(value);
      else if (isBinder(value)) Reflect.construct(value, [child]);
    }
  }
}

function isBinder(value: unknown): value is typeof UIBind {
  return typeof value === "function" && Object.getPrototypeOf(value) === UIBind;
}
