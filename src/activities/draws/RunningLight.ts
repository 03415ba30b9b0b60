import { frames } from "#engine/frames.ts";
import { signal } from "#shell/sound/signal.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

interface Course {
  /** How many places it passes, round and round. */
  places: number;
  /** How many of them shine: the one where the light stands, and those that it has just left. */
  length: number;
  /** Milliseconds that a step takes, by how many are left with it; for 0 how long it stands before it calls back. */
  pace(left: number): number;
  /** Lights these places and no others: first the one where the light stands, then its tail. */
  show(lit: readonly number[]): void;
}

/**
 * The light of a draw. It runs along places, counted from 0, and calls back where it stops:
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

  /** Runs so many steps from where it stands; the first one of a light that is out leads to the first place. */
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
