import { Astar } from "./Astar.ts";
import { AstarData } from "./AstarData.ts";
import type { AstarNode } from "./AstarNode.ts";
import { Grid } from "./Grid.ts";

type Place = readonly [column: number, row: number];

const lastColumn = () => AstarData.TILE_COLS - 1;
const lastRow = () => AstarData.TILE_ROWS - 1;

const tileAt = (px: number, py: number): Place => [
  Math.floor(px / AstarData.TILE_W),
  Math.floor(py / AstarData.TILE_H),
];

/** Finds paths in one grid. */
export class SilzAstar {
  static WorkMode = 8;
  readonly grid: Grid;
  private readonly astar: Astar;

  constructor(mode = 8) {
    this.setWorkMode(mode);
    this.grid = new Grid(mode);
    this.astar = new Astar(this.grid);
  }

  setWorkMode(mode: number): void {
    if (mode !== 4 && mode !== 8) throw new Error("仅支持8方向或4方向寻路");
    SilzAstar.WorkMode = mode;
  }

  /**
   * Returns the tiles of the path including start and end, or null if there is none. A target outside the grid is
   * moved to its edge.
   */
  find(x: number, y: number, tx: number, ty: number): AstarNode[] | null {
    this.grid.setEndNode(Math.min(tx, lastColumn()), Math.min(ty, lastRow()));
    this.grid.setStartNode(x, y);
    return this.astar.findPath() ? this.astar.path : null;
  }

  /** Returns the first and the last step of a straight line, or null if something is in the way. */
  findLine(x: number, y: number, tx: number, ty: number, byPixel = true): AstarNode[] | null {
    if (!byPixel) return this.getLineList(x, y, tx, ty);
    const [column, row] = tileAt(tx, ty);
    return this.getLineList(...tileAt(x, y), Math.min(column, lastColumn()), Math.min(row, lastRow()));
  }

  getLineList(x: number, y: number, tx: number, ty: number): AstarNode[] | null {
    const [dx, dy] = [tx - x, ty - y];
    const steps = Math.max(Math.abs(dx), Math.abs(dy));
    const line: AstarNode[] = [];
    for (let step = 1; step <= steps; step++) {
      const node = this.grid.getNode(
        Math.trunc(x + (dx * step) / steps),
        Math.trunc(y + (dy * step) / steps),
      );
      if (!node?.walkable) return null;
      if (step === 1 || step === steps) line.push(node);
    }
    return line;
  }

  /** Returns a free tile near a blocked one, or null if the tile is not blocked. */
  getWalkAbleNode(px: number, py: number): AstarNode | null {
    const tile = tileAt(px, py);
    return this.grid.hasNode(...tile) ? null : this.grid.getWalkableNode(...tile);
  }

  dispose(): void {
    this.grid.disposeNode();
  }
}
