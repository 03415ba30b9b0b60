import type { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";

type Move = (isMoving: boolean) => void;

/** Objects on the stage that move by themselves. */
const living = new Map<DisplayObject, Move>();
/** Containers in which nothing moves by itself. */
const asleep = new WeakSet<DisplayObject>();

function sleeps(object: DisplayObject | null): boolean {
  for (; object; object = object.parent) if (asleep.has(object)) return true;
  return false;
}

/** Lets an object move by itself as long as it is on the stage and nothing around it sleeps. */
export function enliven(object: DisplayObject, move: Move): void {
  object.on("addedToStage", () => {
    living.set(object, move);
    move(!sleeps(object));
  });
  object.on("removedFromStage", () => {
    living.delete(object);
    move(false);
  });
}

/** Puts everything in a container to sleep, for example in a window that another one covers, or wakes it. */
export function letSleep(container: Container, isAsleep: boolean): void {
  if (isAsleep) asleep.add(container);
  else asleep.delete(container);
  for (const [object, move] of living) if (container.contains(object)) move(!sleeps(object));
}
