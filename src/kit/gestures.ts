import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import type { Rect } from "#engine/geometry.ts";
import type { Touch } from "#engine/touch.ts";

/**
 * Calls back when a finger rests on the object, and repeatedly while it stays there. Such a touch does not become a
 * tap. Returns the function that ends this.
 */
export function onLongPress(
  object: DisplayObject,
  callback: () => void,
  { after = 500, every = 0 }: { after?: number; every?: number } = {},
): () => void {
  let due = 0;
  let held: Touch | null = null;
  const owner = {};
  const check = () => {
    if (!held || held.takenBy || !object.stage) return release();
    if (frames.now < due) return;
    held.noTap = true;
    due = every ? Math.max(due + every, frames.now) : Infinity;
    callback();
  };
  const release = () => {
    held = null;
    frames.untick(check, owner);
  };
  object.on(
    "touchBegin",
    ({ data }) => {
      release();
      held = data;
      due = frames.now + after;
      frames.tick(check, owner);
    },
    owner,
  );
  for (const end of ["touchEnd", "touchEndOutside", "removedFromStage"] as const)
    object.on(end, release, owner);
  return () => {
    release();
    object.offAll(owner);
  };
}

/**
 * Lets the player drag an object, within `bounds` of its parent if they are given. The object sends "dragStart",
 * "dragMove" and "dragEnd" with the touch. Returns the function that ends this.
 */
export function makeDraggable(object: DisplayObject, bounds?: Rect): () => void {
  const owner = {};
  let hold: { x: number; y: number } | null = null;
  let moved = false;
  const move = ({ data: touch }: EngineEvent<Touch>) => {
    if (!hold || !object.parent) return;
    if (!moved) {
      if (touch.takenBy) return void (hold = null);
      const start = object.parent.toStage(object.x + hold.x, object.y + hold.y);
      if (Math.hypot(touch.x - start.x, touch.y - start.y) < 6) return;
      moved = true;
      touch.noTap = true;
      touch.takenBy = object;
      object.emit("dragStart", touch);
    }
    const point = object.parent.fromStage(touch.x, touch.y);
    let [x, y] = [point.x - hold.x, point.y - hold.y];
    if (bounds) {
      x = Math.min(Math.max(x, bounds.x), bounds.x + bounds.width - object.width);
      y = Math.min(Math.max(y, bounds.y), bounds.y + bounds.height - object.height);
    }
    object.setPosition(x, y);
    object.emit("dragMove", touch);
  };
  const end = ({ data: touch }: EngineEvent<Touch>) => {
    if (moved) object.emit("dragEnd", touch);
    hold = null;
    moved = false;
  };
  object.on(
    "touchBegin",
    ({ data: touch }) => {
      const point = object.parent!.fromStage(touch.x, touch.y);
      hold = { x: point.x - object.x, y: point.y - object.y };
      moved = false;
    },
    owner,
  );
  object.on("touchMove", move, owner);
  object.on("touchEnd", end, owner);
  object.on("touchEndOutside", end, owner);
  return () => object.offAll(owner);
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    dragStart: Touch;
    dragMove: Touch;
    dragEnd: Touch;
  }
}
