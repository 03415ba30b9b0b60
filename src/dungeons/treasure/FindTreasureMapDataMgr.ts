import { register } from "#declarations/classes.ts";
import { Mathf } from "#shell/util/Mathf.ts";

/** A cell of the path. `x` is its column, counted from the middle; `y` is its row, counted upwards from the start. */
export interface PathCell {
  id: number;
  x: number;
  y: number;
}

enum Direction {
  up = 1,
  left,
  right,
}

interface Run {
  direction: Direction;
  length: number;
}

const steps = {
  [Direction.up]: [0, 1],
  [Direction.left]: [-1, 0],
  [Direction.right]: [1, 0],
} as const;

/** Lays out the path of the treasure board. The server only knows the order of the cells. */
export class FindTreasureMapDataMgr {
  private static _instance?: FindTreasureMapDataMgr;

  static get instance(): FindTreasureMapDataMgr {
    return (this._instance ??= new FindTreasureMapDataMgr());
  }

  /** How many columns there are on each side of the middle. */
  readonly MAX_X = 5;

  /**
   * Chooses the next direction and length of the path after a run that has ended in column `x`. After each run to a
   * side, the path goes upwards.
   */
  setOne(previous: Direction, x: number): Run {
    const direction: Direction = previous === Direction.up ? Mathf.random(1, 3) : Direction.up;
    const length = Mathf.random(2, 5);
    const room = direction === Direction.left ? this.MAX_X + x : this.MAX_X - x;
    return { direction, length: direction === Direction.up ? length : Math.min(length, room) };
  }

  /** Makes a path with this many cells. It starts with the given cell and goes upwards from there. */
  setData(start: PathCell, count: number): PathCell[] {
    const path = [start];
    let previous = Direction.left;
    while (path.length < count) {
      const from = path.at(-1)!;
      const { direction, length } = this.setOne(previous, from.x);
      const [right, up] = steps[direction];
      for (let step = 1; step <= length && path.length < count; step++)
        path.push({ id: from.id + step, x: from.x + step * right, y: from.y + step * up });
      previous = direction;
    }
    return path;
  }

  /** Returns the path for the server's cells. The saved part stays as it is, and the rest is newly laid out. */
  addMap(cells: readonly { id: number }[], saved?: readonly PathCell[] | null): PathCell[] {
    const first = saved ? cells.find(({ id }) => this.checkIdInMap(id, saved))?.id : 0;
    const next = cells.findIndex(
      ({ id }) => first !== undefined && id > first && !this.checkIdInMap(id, saved),
    );
    if (saved && next < 0) return [...saved];
    const cut = saved ? cells[next - 1]!.id : 0;
    const start = this.getMapViewById(cut, saved) ?? { id: 0, x: 0, y: 0 };
    const kept = saved?.filter(({ id }) => id >= first! && id < cut) ?? [];
    return [...kept, ...this.setData(start, cells.at(-1)!.id - cut + 1)];
  }

  checkIdInMap(id: number, path?: readonly PathCell[] | null): boolean {
    return this.getMapViewById(id, path) !== undefined;
  }

  getMapViewById(id: number, path?: readonly PathCell[] | null): PathCell | undefined {
    return path?.find((cell) => cell.id === id);
  }
}
register("FindTreasureMapDataMgr", FindTreasureMapDataMgr);
