import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { ChildLook, ChildSource } from "./layout/source.ts";
import { sizeOf, type TypeSize } from "./layout/type.ts";

type Kind = ChildSource["kind"];
type Source<K extends Kind> = Extract<ChildSource, { kind: K }>;
type Maker<K extends Kind> = (source: Source<K>) => DisplayObject;

const makers = new Map<Kind, Maker<any>>();

/** Sets the function that makes children of a kind. The module that knows the kind calls this (see `kit.ts`). */
export function setMaker<K extends Kind>(kind: K, maker: Maker<K>): void {
  makers.set(kind, maker);
}

/** Makes the object for a child of a layout, with its place and look. */
export function make(source: ChildSource): DisplayObject {
  const child = makers.get(source.kind)!(source);
  const [x, y, width, height] = source.box;
  child.setPosition(x, y);
  if (width || height) child.setSize(width || child.width, height || child.height);
  if (source.pivot) child.setPivot(...source.pivot);
  if (source.visible === false) child.visible = false;
  if (source.alpha !== undefined) child.alpha = source.alpha;
  if (source.scale !== undefined) child.setScale(source.scale);
  if (source.rotation) child.rotation = source.rotation;
  if (source.grayed) child.grayed = true;
  if (source.staysColored) child.staysColored = true;
  child.touchable = source.touchable ?? !quiet.has(source.kind);
  return child;
}

/** Kinds that are only looked at: touches go through them. */
const quiet = new Set<Kind>(["text", "image", "shape", "group", "loader", "drift"]);

/** Sets the look of an object. Properties that the object does not have are skipped. */
export function applyLook(child: DisplayObject, look: ChildLook): void {
  const target = child as DisplayObject & Record<string, unknown>;
  for (const name in look) {
    const value = look[name as keyof ChildLook];
    if (value === undefined) continue;
    if (name === "scale") child.setScale(value as number);
    else if (name === "color") target.color = colorOf(value as string);
    else if (name === "text") target["title" in child ? "title" : "text"] = value;
    else if (name === "size") target.fontSize = sizeOf(value as TypeSize);
    else if (name === "icon") target["icon" in child ? "icon" : "url" in child ? "url" : "src"] = value;
    else target[name] = value;
  }
}

/** "#rrggbb" as a number. */
export function colorOf(text: string): number {
  return Number.parseInt(text.slice(1), 16);
}
