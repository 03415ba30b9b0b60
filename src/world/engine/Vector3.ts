export interface Position {
  x?: number;
  y?: number;
  z?: number;
}

/** A position in a world. `z` is the height above the ground. */
export class Vector3 {
  constructor(
    public x = 0,
    public y = 0,
    public z = 0,
  ) {}

  static create(x?: number, y?: number, z?: number): Vector3 {
    return new Vector3(x, y, z);
  }

  static distance(a: Vector3, b: Vector3): number {
    return Math.hypot(a.x - b.x, a.y - b.y, a.z - b.z);
  }

  clone(): Vector3 {
    return new Vector3(this.x, this.y, this.z);
  }
}
