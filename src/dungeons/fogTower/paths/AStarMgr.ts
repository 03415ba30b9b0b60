/*
 * Answers path queries for the maze through one shared `SilzAstar`, which `inst` creates at the
 * first access. Some methods take tiles and others pixels, so check the unit before calling. The
 * jump data is only kept here for lookups; the search does not read it.
 */
import { register } from "#declarations/classes.ts";
import { Utils } from "#shell/util/Utils.ts";
import { MAZE_COLUMNS, MAZE_ROWS } from "../records.ts";
import { AstarData } from "./AstarData.ts";
import type { AstarNode } from "./AstarNode.ts";
import { SilzAstar } from "./SilzAstar.ts";

/** Finds paths for the hero through the maze. */
export class AStarMgr {
  private static instance?: AStarMgr;
  static int = Utils.int;

  private readonly astar = new SilzAstar(4);
  private jumps: Record<string, unknown> | null = {};

  static get inst(): AStarMgr {
    return (this.instance ??= new AStarMgr());
  }

  /**
   * Sets the limits to which the search clamps its targets. The grid takes its size from the same
   * constants.
   */
  static updateMap(): void {
    AstarData.TILE_COLS = MAZE_COLUMNS;
    AstarData.TILE_ROWS = MAZE_ROWS;
  }

  /**
   * Takes columns and rows that start at 0, whereas `findLine` and `getNode` take pixels.
   */
  find(x: number, y: number, tx: number, ty: number): AstarNode[] | null {
    return this.astar.find(x, y, tx, ty);
  }

  findLine(x: number, y: number, tx: number, ty: number): AstarNode[] | null {
    return this.astar.findLine(x, y, tx, ty);
  }

  getNode(px: number, py: number): AstarNode | undefined {
    return this.astar.grid.getNode(Math.floor(px / AstarData.TILE_W), Math.floor(py / AstarData.TILE_H));
  }

  /** Always false, because no tile is marked as safe. */
  nodeSafe(px: number, py: number): boolean {
    return !!this.getNode(px, py)?.isSafe;
  }

  upPointInfo(jumps: Record<string, unknown>): void {
    this.jumps = jumps;
  }

  /**
   * The key has the form "3_5", unlike the "column,row" keys of the maze.
   */
  getJumpList(x: number, y: number): unknown {
    return this.jumps?.[`${x}_${y}`];
  }

  dispose(): void {
    this.astar.dispose();
    this.jumps = null;
  }
}
register("AStarMgr", AStarMgr);
