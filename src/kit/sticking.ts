import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Stick } from "./layout/source.ts";

/** Lets an object keep its distance or size to another one, its parent or a neighbour, from now on. */
export function stick(child: DisplayObject, target: DisplayObject, words: Stick[], isParent: boolean): void {
  let { x, y, width, height } = target;
  const follow = () => {
    const moved = isParent ? { x: 0, y: 0 } : { x: target.x - x, y: target.y - y };
    const grown = { x: target.width - width, y: target.height - height };
    ({ x, y, width, height } = target);
    let { x: left, y: top, width: wide, height: high } = child;
    for (const word of words) {
      if (word === "right") left += moved.x + grown.x;
      else if (word === "center") left += moved.x + grown.x / 2;
      else if (word === "width") wide += grown.x;
      else if (word === "bottom") top += moved.y + grown.y;
      else if (word === "middle") top += moved.y + grown.y / 2;
      else high += grown.y;
    }
    child.setPosition(left, top);
    child.setSize(wide, high);
  };
  target.on("sizeChanged", follow, child);
  if (!isParent) target.on("moved", follow, child);
  child.on("disposed", () => target.offAll(child));
}
