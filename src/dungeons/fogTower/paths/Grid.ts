import { MAZE_COLUMNS, MAZE_ROWS } from "../records.ts";
import { AstarNode } from "./AstarNode.ts";
import { Link } from "./Link.ts";

/** Left, up, down, right. The order decides between equally good paths. */
const beside = [
  [-1, 0],
  [0, -1],
  [0, 1],
  [1, 0],
] as const;

const straightCost = 1;

/** The tiles of the maze, stored by column. Each is linked to its neighbours. */
export class Grid {
  readonly numCols = MAZE_COLUMNS;
  readonly numRows = MAZE_ROWS;
  readonly type: 0 | 1;
  startNode?: AstarNode;
  endNode?: AstarNode;
  private nodes: AstarNode[][] = [];

  constructor(workMode: number) {
    this.type = workMode === 4 ? 0 : 1;
    this.makeGrid();
  }

  private makeGrid(): void {
    this.nodes = Array.from({ length: this.numCols }, (_column, x) =>
      Array.from({ length: this.numRows }, (_row, y) => new AstarNode(x, y)),
    );
    for (const node of this.nodes.flat()) this.calculateLinks(node);
  }

  private calculateLinks(node: AstarNode): void {
    for (const [x, y] of beside) {
      const neighbour = this.getNode(node.x + x, node.y + y);
      if (!neighbour) continue;
      const link = new Link<AstarNode>();
      link.updateData(neighbour, straightCost);
      node.links.push(link);
    }
  }

  getType(): 0 | 1 {
    return this.type;
  }

  getNode(x: number, y: number): AstarNode | undefined {
    return this.nodes[x]?.[y];
  }

  hasNode(x: number, y: number): boolean {
    return !!this.getNode(x, y)?.walkable;
  }

  setStartNode(x: number, y: number): void {
    this.startNode = this.getNode(x, y);
  }

  setEndNode(x: number, y: number): void {
    this.endNode = this.getNode(x, y);
  }

  /**
   * Finds a free tile near a blocked one. It looks below, right, above and left, at growing distances in steps of two.
   */
  getWalkableNode(x: number, y: number): AstarNode | null {
    const reach = Math.max(x, this.numCols - x, y, this.numRows - y);
    for (let d = 0; d <= reach; d += 2) {
      const places = [
        [x, y + d],
        [x + d, y],
        [x, y - d],
        [x - d, y],
      ] as const;
      const found = places.find((place) => this.hasNode(...place));
      if (found) return this.getNode(...found)!;
    }
    return null;
  }

  disposeNode(): void {
    for (const node of this.nodes.flat()) node.recycle();
    this.nodes = [];
  }
}
