import type { Point } from "#engine/geometry.ts";

const degree = Math.PI / 180;

/** A vector in a plane. Its operations change it and return it; only `invert` makes a new one. */
export class Vector2D implements Point {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  set(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  setFromPos({ x, y }: Point): this {
    return this.set(x, y);
  }

  /** The vector of length 1 in a direction, in degrees. */
  setFromAngle(angle: number): this {
    return this.set(Math.cos(angle * degree), Math.sin(angle * degree));
  }

  off(x: number, y: number): this {
    return this.set(this.x + x, this.y + y);
  }

  mul(factor: number): this {
    return this.set(this.x * factor, this.y * factor);
  }

  /** Brings it to length 1; one without length stays. */
  normalized(): this {
    const length = Math.hypot(this.x, this.y);
    return length ? this.mul(1 / length) : this;
  }

  invert(): Vector2D {
    return new Vector2D(-this.x, -this.y);
  }

  getLengthWhitPos({ x, y }: Point): number {
    return Math.hypot(x - this.x, y - this.y);
  }

  /** Its direction from 0 to 360 degrees, from right to down. */
  vector2Angle(): number {
    return (Math.atan2(this.y, this.x) / degree + 360) % 360;
  }
}
