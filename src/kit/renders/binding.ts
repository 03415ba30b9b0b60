import type { DisplayObject } from "#engine/DisplayObject.ts";
import { guarded, nameOf } from "#engine/errors.ts";
import type { Component } from "../Component.ts";

interface RenderLike {
  skinName?: unknown;
}

/**
 * Makes the children of a component fields of a window or render, under their names. If a field holds a class, an
 * instance of it is made for the child; any other value stays. Returns the instances.
 */
export function bindChildren(owner: object, component: Component): object[] {
  const fields = owner as Record<string, unknown>;
  const made: object[] = [];
  for (const child of component.children) {
    const { name } = child;
    if (!name) continue;
    const present = fields[name];
    if (present === undefined || present === null) fields[name] = child;
    else if (isClass<RenderClass>(present)) made.push((fields[name] = bound(present, child)));
  }
  return made;
}

/** Disposes what `bindChildren` has made. If one fails, the others are disposed all the same. */
export function disposeAll(made: readonly { dispose?(): void }[]): void {
  for (const render of made) guarded(`The end of ${nameOf(render)}`, () => render.dispose?.());
}

/** Declares that the child with the field's name gets a render: `frame = onChild(FrameItemRender)`. */
export function onChild<Render extends object>(type: new (...args: any[]) => Render): Render {
  return type as unknown as Render;
}

type RenderClass = new (child: DisplayObject) => RenderLike;

function bound(type: RenderClass, child: DisplayObject): RenderLike {
  const instance = new type(child);
  if ("skinName" in instance) instance.skinName = child;
  return instance;
}

/** Only classes have a prototype; arrow functions and methods have none. */
export function isClass<Class extends abstract new (...args: any[]) => unknown>(
  value: unknown,
): value is Class {
  return typeof value === "function" && value.prototype !== undefined;
}
