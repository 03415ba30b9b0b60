import { FogTowerData } from "../FogTowerData.ts";
import { Link } from "./Link.ts";

/** The marks of tiles that are shown faintly. */
const faint = [1, 3];

/** A tile of the maze. Its column and row count from 0. */
export class AstarNode {
  /** The whole way over this tile, as far as it is known: what lies behind it, and what is still ahead. */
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

  /** The tile is asked whenever a search comes by, so it always finds the maze as it is. */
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
