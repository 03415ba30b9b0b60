import { DisplayObject } from "../DisplayObject.ts";
import { guarded } from "../errors.ts";
import { stopTweens, tween } from "../Tween.ts";

/**
 * Milliseconds before a missing file is asked for again. The pause doubles each time, since the file may not exist at
 * all.
 */
const firstPause = 2000;
const longestPause = 300_000;

class Lost {
  private pause = firstPause;
  /** The objects that need the file, each with the function that loads it. */
  private loads = new Map<object, () => void>();

  constructor(private readonly name: string) {}

  add(object: object, load: () => void): void {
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
      if (object instanceof DisplayObject && !object.stage) object.once("addedToStage", load, this);
      else guarded(`Loading "${this.name}" again`, load);
    }
  }
}

const lost = new Map<string, Lost>();

/**
 * For a file that could not be loaded: calls `load` after a while, or as soon as the connection is back. An object
 * that has left the stage waits until it is there again, since it may need another file by then.
 */
export function loadLater(name: string, object: object, load: () => void): void {
  if (!lost.has(name)) lost.set(name, new Lost(name));
  lost.get(name)!.add(object, load);
}

/** Called when the connection is back: asks for all missing files at once. */
export function loadMissing(): void {
  const all = [...lost.values()];
  lost.clear();
  for (const one of all) one.ask();
}
