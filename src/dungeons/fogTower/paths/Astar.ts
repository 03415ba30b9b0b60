import type { AstarNode } from "./AstarNode.ts";
import type { Grid } from "./Grid.ts";
import { heuristics } from "./heuristics.ts";

/**
 * Searches a path through a grid. It prefers tiles near the end, so the path around an obstacle may be a little longer
 * than necessary.
 */
export class Astar {
  path: AstarNode[] = [];
  private open: AstarNode[] = [];
  private closed: AstarNode[] = [];

  constructor(private readonly grid: Grid) {}

  /** Returns whether there is a path. `path` then contains its tiles, from the start to the end. */
  findPath(): boolean {
    const { startNode: start, endNode: end } = this.grid;
    if (!start) return false;
    start.g = 0;
    this.open = [start];
    this.closed = [];
    let current: AstarNode | undefined;
    while (current !== end) {
      const index = this.nearest();
      current = this.open[index];
      if (current === end) break;
      const last = this.open.pop()!;
      if (last !== current) this.open[index] = last;
      this.closed.push(current);
      this.visitNeighbours(current, end!);
      if (!this.open.length) return false;
    }
    this.path = end ? wayTo(end, start) : [];
    return true;
  }

  /** The index of the open tile with the lowest cost. If several are equal, the first one wins, then the latest. */
  private nearest(): number {
    let best = 0;
    for (let index = this.open.length - 1; index > 0; index--) {
      if (this.open[index].f < this.open[best].f) best = index;
    }
    return best;
  }

  private visitNeighbours(current: AstarNode, end: AstarNode): void {
    for (const { node, cost } of current.links) {
      if (!node?.walkable) continue;
      const g = current.g + cost;
      const h = heuristics.euclidian2([node.x - end.x, node.y - end.y]);
      const isKnown = this.open.includes(node) || this.closed.includes(node);
      if (isKnown && g + h >= node.f) continue;
      Object.assign(node, { f: g + h, g, h, parent: current });
      if (!isKnown) this.open.push(node);
    }
  }
}

function wayTo(end: AstarNode, start: AstarNode): AstarNode[] {
  const way = [end];
  while (way[0] !== start) way.unshift(way[0].parent!);
  return way;
}
