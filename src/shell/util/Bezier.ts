import type { Point } from "#engine/geometry.ts";
import { type EaseFunction, stopTweens, tween } from "#engine/Tween.ts";

/** Moves an object along the curve that three points describe, from the first to the last. */
export class Bezier {
  objectTarget!: Point;
  private _points!: readonly Point[];

  create(target: Point, ...points: [readonly Point[]] | Point[]): void {
    this.objectTarget = target;
    this._points = points.flat();
  }

  startMove(duration = 1500, ease?: EaseFunction): void {
    stopTweens(this);
    this.factor = 0;
    tween<Bezier>(this).to({ factor: 1 }, duration, ease);
  }

  /** The position on the curve, from 0 to 1. Reading always gives 0, since each movement begins at the first point. */
  get factor(): number {
    return 0;
  }
  set factor(t: number) {
    const [a, b, c] = this._points;
    const at = (from: number, by: number, to: number) =>
      (1 - t) ** 2 * from + 2 * t * (1 - t) * by + t ** 2 * to;
    this.objectTarget.x = at(a.x, b.x, c.x);
    this.objectTarget.y = at(a.y, b.y, c.y);
  }
}
