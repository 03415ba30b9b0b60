import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Component } from "#kit/Component.ts";
import { DataItem } from "./DataItem.ts";

/** The base class of classes that are created for a child of a component. */
export class UIBind {
  constructor(readonly child?: DisplayObject) {}
}

/**
 * Creates a binder for each child of a component that a map names, and collects their values. A key that begins with
 * "@" stands for no child but repeats the value of the key after the "@".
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
