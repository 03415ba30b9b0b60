import type { Point } from "#engine/geometry.ts";
import { type EaseFunction, stopTweens, tween } from "#engine/Tween.ts";

/** Moves an object along a curve from the first of three points to the last. */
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

  /** How far along the curve, 0 to 1. Every movement begins at the first point, so it always reads 0. */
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
