import type { Point } from "#engine/geometry.ts";

const degree = Math.PI / 180;

/** A vector in a plane. Its operations change the vector itself and return it. Only `invert` returns a new one. */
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

  /** Becomes the vector of length 1 in a direction, in degrees. */
  setFromAngle(angle: number): this {
    return this.set(Math.cos(angle * degree), Math.sin(angle * degree));
  }

  off(x: number, y: number): this {
    return this.set(this.x + x, this.y + y);
  }

  mul(factor: number): this {
    return this.set(this.x * factor, this.y * factor);
  }

  /** Sets its length to 1. A vector without length stays as it is. */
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

  /** Its direction from 0 to 360 degrees: 0 points right, 90 down. */
  vector2Angle(): number {
    return (Math.atan2(this.y, this.x) / degree + 360) % 360;
  }
}
