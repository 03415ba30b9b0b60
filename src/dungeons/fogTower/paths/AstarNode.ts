import { FogTowerData } from "../FogTowerData.ts";
import { Link } from "./Link.ts";

/** The signs of tiles that are drawn half transparent. */
const faint = [1, 3];

/** A tile of the maze. Its column and row start at 0. */
export class AstarNode {
  /**
   * `f` is the estimated length of the whole path over this tile: `g` from the start to here, and `h` from here to the
   * end.
   */
  f = 0;
  g = 0;
  h = 0;
  parent: AstarNode | null = null;
  links: Link<AstarNode>[] = [];

  sign = 0;
  alpha = 1;
  version = 1;
  jumpState = 0;
  isSafe = false;

  constructor(
    public x = 0,
    public y = 0,
  ) {}

  /** Computed on every access, so that a search always sees the present maze. */
  get walkable(): boolean {
    return FogTowerData.getEnable(`${this.x + 1},${this.y + 1}`);
  }

  get state(): number {
    return this.sign;
  }

  set state(sign: number) {
    this.sign = sign;
    this.alpha = faint.includes(sign) ? 0.5 : 1;
  }

  checkin(): void {
    this.recycle();
  }

  checkout(): void {
    this.recycle();
  }

  recycle(): void {
    this.x = this.y = this.sign = 0;
    for (const link of this.links) link.recycle();
    this.links = [];
  }

  toString(): string {
    return `x:${this.x} y:${this.y}`;
  }
}
