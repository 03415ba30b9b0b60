import type { DisplayObject } from "#engine/DisplayObject.ts";
import { guarded, nameOf } from "#engine/errors.ts";
import type { Component } from "../Component.ts";

interface RenderLike {
  skinName?: unknown;
}

/**
 * Makes the children of a component fields of a window or render under their names. A field that holds a class
 * becomes an instance of it on the child; any other value stays. Returns the instances made.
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

/** Ends what `bindChildren` has made. One that fails keeps nothing else from ending. */
export function disposeAll(made: readonly { dispose?(): void }[]): void {
  for (const render of made) guarded(`The end of ${nameOf(render)}`, () => render.dispose?.());
}

/** Says in a class that the child of a field's name is to be a render: `frame = onChild(FrameItemRender)`. */
export function onChild<Render extends object>(type: new (...args: any[]) => Render): Render {
  return type as unknown as Render;
}

type RenderClass = new (child: DisplayObject) => RenderLike;

function bound(type: RenderClass, child: DisplayObject): RenderLike {
  const instance = new type(child);
  if ("skinName" in instance) instance.skinName = child;
  return instance;
}

/** Arrow functions and methods have no prototype of their own, classes do. */
export function isClass<Class extends abstract new (...args: any[]) => unknown>(
  value: unknown,
): value is Class {
  return typeof value === "function" && value.prototype !== undefined;
}
