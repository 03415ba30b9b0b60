import { ease, tween, type Tween } from "#engine/Tween.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Component } from "./Component.ts";
import type { TransitionStep, TransitionValues } from "./layout/source.ts";

interface PlayOptions {
  /** How often it runs; -1 without end. */
  times?: number;
  /** Milliseconds before it begins. */
  delay?: number;
  /** The part of the transition to play, in milliseconds from its start. */
  from?: number;
  to?: number;
  backwards?: boolean;
  done?: () => void;
}

/**
 * A movement of a component's children, described in the layout. It is a function of time, so it can run from any
 * moment to any other, forwards and backwards.
 */
export class Transition {
  readonly duration: number;
  /** The moment that is shown, in milliseconds from the start. */
  private current = 0;
  private run: Tween<Transition> | null = null;

  constructor(
    readonly name: string,
    private readonly steps: readonly TransitionStep[],
    private readonly owner: Component,
    private readonly places: Places,
  ) {
    this.duration = Math.max(0, ...steps.map(lengthOf));
  }

  get playing(): boolean {
    return this.run !== null;
  }

  play(options: PlayOptions | (() => void) = {}): void {
    const how = typeof options === "function" ? { done: options } : options;
    const { times = 1, delay = 0, from = 0, to = this.duration, backwards, done } = how;
    const [start, end] = backwards ? [to, from] : [from, to];
    this.stop();
    let round = 0;
    const begin = () => {
      this.time = start;
      this.run = tween<Transition>(this, Math.max(times, 0))
        .set({ time: start })
        .to({ time: end }, Math.abs(end - start))
        .call(() => {
          if (++round !== times) return;
          this.run = null;
          done?.();
        });
    };
    if (delay) this.run = tween<Transition>(this).wait(delay).call(begin);
    else begin();
  }

  /** Stops and leaves everything as it is now, or as it would be at the end. */
  stop(toEnd = false): void {
    this.run?.stop();
    this.run = null;
    if (toEnd) this.time = this.duration;
  }

  get paused(): boolean {
    return this.run?.paused ?? false;
  }
  set paused(value: boolean) {
    if (this.run) this.run.paused = value;
  }

  get time(): number {
    return this.current;
  }
  set time(time: number) {
    this.current = time;
    for (const step of this.steps) this.show(step, time);
  }

  private show(step: TransitionStep, time: number): void {
    const { at = 0, from, to } = step;
    const target = step.child ? this.owner.child(step.child) : this.owner;
    if (!target || (time < at && !from)) return;
    const progress = progressAt(step, time - at);
    const eased = progress <= 0 ? 0 : progress >= 1 ? 1 : ease[step.ease ?? "quadOut"](progress);
    for (const name in to) {
      const key = name as keyof TransitionValues;
      const goal = to[key]!;
      const start = from?.[key] ?? neutral[key] ?? goal;
      const value = start + (goal - start) * eased;
      if (key === "x" || key === "y") this.places.shift(target, key, value);
      else if (key === "scale") target.setScale(value);
      else target[key] = value;
    }
  }
}

interface Place {
  /** Where the object would stand without transitions. */
  own: number;
  /** Where a transition has put it. */
  shown: number;
}

/** Remembers where the objects that a component's transitions move would stand without them. */
export class Places {
  private readonly known = new Map<DisplayObject, { x?: Place; y?: Place }>();

  /**
   * Puts an object at a distance from its own place. If somebody else has moved it since the last call, its own place
   * is where it stands now.
   */
  shift(target: DisplayObject, axis: "x" | "y", distance: number): void {
    let places = this.known.get(target);
    if (!places) this.known.set(target, (places = {}));
    const before = places[axis];
    const own = before && before.shown === target[axis] ? before.own : target[axis];
    const shown = own + distance;
    places[axis] = { own, shown };
    target[axis] = shown;
  }

  forget(target: DisplayObject): void {
    this.known.delete(target);
  }
}

/** The values of an object that no transition has changed. */
const neutral: TransitionValues = { x: 0, y: 0, scale: 1, scaleX: 1, scaleY: 1, rotation: 0, alpha: 1 };

function lengthOf({ at = 0, for: length = 0, again = 0 }: TransitionStep): number {
  return at + length * (again + 1);
}

/** The progress of a step, from 0 to 1, at some milliseconds after its beginning; includes repetitions. */
function progressAt({ for: length = 0, again = 0, mirrored }: TransitionStep, time: number): number {
  if (time < 0) return 0;
  if (!length) return 1;
  const runs = time / length;
  if (runs >= again + 1) return mirrored && again % 2 ? 0 : 1;
  const round = Math.floor(runs);
  const progress = runs - round;
  return mirrored && round % 2 ? 1 - progress : progress;
}
