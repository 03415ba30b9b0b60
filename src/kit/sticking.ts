import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { ChildLook, Stick } from "./layout/source.ts";

const measures = ["x", "y", "width", "height"] as const;
const still = { x: 0, y: 0, width: 0, height: 0 };

/** How far sticking has moved and enlarged each object since the layout made it. */
const drifts = new WeakMap<DisplayObject, typeof still>();

/** From now on, lets an object keep its distance or size relative to its parent or a neighbour. */
export function stick(child: DisplayObject, target: DisplayObject, words: Stick[], isParent: boolean): void {
  let { x, y, width, height } = target;
  const drift = { ...still };
  drifts.set(child, drift);
  const follow = () => {
    const moved = isParent ? { x: 0, y: 0 } : { x: target.x - x, y: target.y - y };
    const grown = { x: target.width - width, y: target.height - height };
    ({ x, y, width, height } = target);
    const way = { ...still };
    for (const word of words) {
      if (word === "right") way.x += moved.x + grown.x;
      else if (word === "center") way.x += moved.x + grown.x / 2;
      else if (word === "width") way.width += grown.x;
      else if (word === "bottom") way.y += moved.y + grown.y;
      else if (word === "middle") way.y += moved.y + grown.y / 2;
      else way.height += grown.y;
    }
    child.setPosition(child.x + way.x, child.y + way.y);
    child.setSize(child.width + way.width, child.height + way.height);
    for (const name of measures) drift[name] += way[name];
  };
  target.on("sizeChanged", follow, child);
  if (!isParent) target.on("moved", follow, child);
  child.on("disposed", () => target.offAll(child));
}

/** The look of an object on a page. Its place and size are changed as much as sticking has changed the object. */
export function afterSticking(child: DisplayObject, look: ChildLook): ChildLook {
  const drift = drifts.get(child);
  if (!drift) return look;
  const places = measures.flatMap((name) =>
    look[name] === undefined ? [] : [[name, look[name] + drift[name]]],
  );
  return { ...look, ...Object.fromEntries(places) };
}
