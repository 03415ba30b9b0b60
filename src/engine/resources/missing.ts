import type { DisplayObject } from "../DisplayObject.ts";
import { guarded } from "../errors.ts";
import { stopTweens, tween } from "../Tween.ts";

/** Milliseconds before a file is asked for again. Each further time takes twice as long: it may not exist at all. */
const firstPause = 2000;
const longestPause = 300_000;

class Lost {
  private pause = firstPause;
  /** Who wants it, and how it is loaded for him. */
  private loads = new Map<DisplayObject, () => void>();

  constructor(private readonly name: string) {}

  add(object: DisplayObject, load: () => void): void {
    if (!this.loads.size) {
      tween(this).wait(this.pause).call(this.ask, this);
      this.pause = Math.min(2 * this.pause, longestPause);
    }
    this.loads.set(object, load);
  }

  ask(): void {
    stopTweens(this);
    const { loads } = this;
    this.loads = new Map();
    for (const [object, load] of loads) {
      if (object.stage) guarded(`Loading "${this.name}" again`, load);
      else object.once("addedToStage", load, this);
    }
  }
}

const lost = new Map<string, Lost>();

/**
 * For a file that could not be loaded: `load` is called after a while, or as soon as the connection is back. What has left the
 * stage has to come there again first, and may want something else by then.
 */
export function loadLater(name: string, object: DisplayObject, load: () => void): void {
  if (!lost.has(name)) lost.set(name, new Lost(name));
  lost.get(name)!.add(object, load);
}

/** The connection is back: all that is missing is asked for at once. */
export function loadMissing(): void {
  const all = [...lost.values()];
  lost.clear();
  for (const one of all) one.ask();
}
