import { frames } from "#engine/frames.ts";
import { signal } from "#shell/sound/signal.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

interface Course {
  /** The number of places in the circle. */
  places: number;
  /** The number of lit places: the present one and those behind it. */
  length: number;
  /**
   * The milliseconds of a step, depending on the number of steps left. For 0, how long the light stays before it calls
   * back.
   */
  pace(left: number): number;
  /** Lights only these places: first the present one, then its tail. */
  show(lit: readonly number[]): void;
}

/**
 * The moving light of a draw. It moves along places, which are counted from 0, and calls back where it stops:
 *
 *     const light = new RunningLight({ places: 8, length: 1, pace: () => 80, show: ([place]) => … });
 *     light.run(8 + prize + 1, () => this.showResult());
 */
export class RunningLight {
  private lit: readonly number[] = [];
  private left = 0;
  private nextStep = 0;
  private whenThere?: () => void;

  constructor(private readonly course: Course) {}

  /** Moves this many steps from its present place. If the light is off, the first step leads to the first place. */
  run(steps: number, whenThere: () => void): void {
    this.lit = this.lit.slice(0, 1);
    this.left = steps;
    this.whenThere = whenThere;
    this.nextStep = frames.now + this.course.pace(steps);
    TimerManager.ins().doFrame(1, 0, this.onFrame, this);
  }

  /** Ends a run without a call, and puts the light on a place, or out. */
  stop(place?: number): void {
    TimerManager.ins().remove(this.onFrame, this);
    this.lit = place === undefined ? [] : [place];
    this.course.show(this.lit);
  }

  /** A quick step is shorter than a frame, and a phone may have slept: whatever is due happens at once. */
  private onFrame(): void {
    const { places, length, pace, show } = this.course;
    if (frames.now < this.nextStep) return;
    while (this.left > 0 && frames.now >= this.nextStep) {
      const next = ((this.lit[0] ?? -1) + 1) % places;
      this.lit = [next, ...this.lit].slice(0, length);
      this.nextStep += pace(--this.left);
      signal("light");
    }
    show(this.lit);
    if (this.left > 0 || frames.now < this.nextStep) return;
    TimerManager.ins().remove(this.onFrame, this);
    this.whenThere?.();
  }
}
