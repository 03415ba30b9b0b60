import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { Component } from "./Component.ts";
import type { ChildSource, ComponentSource } from "./layout/source.ts";
import { stick } from "./sticking.ts";

/** The least height of a dialog. A lower one would look like a passing notice. */
const least = 240;
/** How far the plate behind a list may be larger than the list. */
const rim = 16;
/** The room below the content if nothing stands there, and the gap to what does. */
const [free, gap] = [34, 10];

const endOf = ({ box: [, y, , height] }: ChildSource) => y + height;

/**
 * Makes a component only as tall as some of its children need, and at most as tall as its layout says. Lists among
 * them grow together with the plates behind them, and whatever stands below moves along.
 */
export function keepTallAs(component: Component, { size, children, tallAs = [] }: ComponentSource): void {
  const [, most] = size;
  const held = tallAs.map((name) => component.child(name)!);
  const lists = children.filter(({ kind, name }) => kind === "list" && tallAs.includes(name));
  const [first, last] = [Math.min(...lists.map(endOf)), Math.max(...lists.map(endOf))];
  const below = children.filter(({ kind, box }) => kind !== "group" && box[1] >= first);

  /** The room needed below the content. What stands there can be hidden, or stand lower on some pages. */
  const room = () => {
    const seen = below.map(({ name }) => component.child(name)!).filter(({ visible }) => visible);
    if (!below.length) return most - last;
    return seen.length ? component.height - Math.min(...seen.map(({ y }) => y)) + gap : free;
  };
  const fit = () => {
    if (component.disposed) return;
    const left = room();
    const ends = held.filter(({ visible }) => visible).map(endOfContent);
    component.height = Math.min(most, Math.max(least, ...ends.map((end) => end + left)));
    for (const { name } of lists) {
      const list = component.child(name)!;
      list.height = component.height - left - list.y;
    }
  };
  const fitSoon = () => frames.beforeDraw(fit);

  for (const child of held) child.on("arranged", fitSoon, component);
  for (const source of children) {
    const child = component.child(source.name)!;
    const isBelow = below.includes(source);
    if (isBelow || held.includes(child)) child.on("visibleChanged", fitSoon, component);
    if (source.stick || lists.includes(source)) continue;
    const list = source.kind === "image" && lists.find((one) => Math.abs(endOf(source) - endOf(one)) <= rim);
    if (isBelow) stick(child, component, ["bottom"], true);
    else if (list) stick(child, component.child(list.name)!, ["height"], false);
  }
  fitSoon();
}

function endOfContent(child: DisplayObject | Component): number {
  if (!("contentSize" in child)) return child.y + child.height;
  const [, above, , below] = child.scrollPane?.margin ?? [0, 0, 0, 0];
  return child.y + above + child.contentSize().height + below;
}
