import { Easing } from "@tweenjs/tween.js";
import { guarded, nameOf } from "./errors.ts";
import { frames } from "./frames.ts";

export type EaseFunction = (progress: number) => number;

const { Linear, Sinusoidal, Quadratic, Cubic, Quartic, Quintic, Circular, Back, Bounce } = Easing;

export const ease = {
  linear: Linear.None,
  sineIn: Sinusoidal.In,
  sineOut: Sinusoidal.Out,
  sineInOut: Sinusoidal.InOut,
  quadIn: Quadratic.In,
  quadOut: Quadratic.Out,
  quadInOut: Quadratic.InOut,
  cubicIn: Cubic.In,
  cubicOut: Cubic.Out,
  cubicInOut: Cubic.InOut,
  quartIn: Quartic.In,
  quartOut: Quartic.Out,
  quartInOut: Quartic.InOut,
  quintIn: Quintic.In,
  quintOut: Quintic.Out,
  quintInOut: Quintic.InOut,
  circIn: Circular.In,
  circOut: Circular.Out,
  circInOut: Circular.InOut,
  backIn: Back.In,
  backOut: Back.Out,
  backInOut: Back.InOut,
  bounceIn: Bounce.In,
  bounceOut: Bounce.Out,
  bounceInOut: Bounce.InOut,
} satisfies Record<string, EaseFunction>;

interface Step {
  duration: number;
  start?(): void;
  update?(progress: number): void;
  end?(): void;
}

type Numbers<Target> = { [Name in keyof Target]?: Target[Name] extends number ? number : never };

/**
 * Changes properties of an object in steps, one after the other: `tween(door).to({ x: 0 }, 400,
 * ease.cubicOut).wait(500)`. Several tweens of one object run side by side.
 */
export class Tween<Target extends object> {
  paused = false;
  private readonly steps: Step[] = [];
  private index = 0;
  private elapsed = 0;
  private started = false;
  private round = 0;

  constructor(
    readonly target: Target,
    private readonly loops: number,
  ) {}

  /** Moves from the values at the beginning of this step to the given ones. */
  to(values: Numbers<Target>, duration: number, easing: EaseFunction = ease.linear): this {
    const target = this.target as Record<string, number>;
    const names = Object.keys(values);
    const goals = Object.values(values) as number[];
    let from: number[] = [];
    this.steps.push({
      duration,
      start: () => (from = names.map((name) => target[name])),
      update: (progress) => {
        const eased = progress === 1 ? 1 : easing(progress);
        for (let index = 0; index < names.length; index++) {
          target[names[index]] =
            eased === 1 ? goals[index] : from[index] + (goals[index] - from[index]) * eased;
        }
      },
    });
    return this;
  }

  wait(duration: number): this {
    this.steps.push({ duration });
    return this;
  }

  set(values: Partial<Target>): this {
    return this.call(() => Object.assign(this.target, values));
  }

  call(callback: (...args: any[]) => void, owner?: unknown, ...args: unknown[]): this {
    this.steps.push({ duration: 0, end: () => callback.apply(owner, args) });
    return this;
  }

  stop(): void {
    running.delete(this);
  }

  /** Lets the tween go on by some milliseconds. All steps that end in that time are run. */
  advance(time: number): void {
    if (this.paused) return;
    this.elapsed += time;
    while (running.has(this)) {
      const step = this.steps[this.index];
      if (!step) {
        this.round++;
        // A chain without any duration would repeat for ever within one frame.
        const instant = this.steps.every((other) => !other.duration);
        if (instant || this.round === this.loops) return this.stop();
        this.index = 0;
        continue;
      }
      if (!this.started) {
        this.started = true;
        step.start?.();
      }
      const done = this.elapsed >= step.duration;
      step.update?.(done ? 1 : this.elapsed / step.duration);
      if (!done) return;
      this.elapsed -= step.duration;
      this.index++;
      this.started = false;
      step.end?.();
    }
  }
}

const running = new Set<Tween<any>>();

frames.tick((elapsed) => {
  // Goes through a copy: tweens that are started here begin with the next frame.
  for (const tween of Array.from(running)) {
    guarded(`A tween of ${nameOf(tween.target)}`, () => {
      try {
        tween.advance(elapsed);
      } catch (error) {
        tween.stop();
        throw error;
      }
    });
  }
});

/** Starts a tween. `loops` tells how often the whole chain runs; 0 repeats it without end. */
export function tween<Target extends object>(target: Target, loops = 1): Tween<Target> {
  const made = new Tween(target, loops);
  running.add(made);
  return made;
}

export function stopTweens(target: object): void {
  for (const tween of running) if (tween.target === target) tween.stop();
}

export function hasTweens(target: object): boolean {
  for (const tween of running) if (tween.target === target) return true;
  return false;
}
