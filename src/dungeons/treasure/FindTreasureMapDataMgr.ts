import { register } from "#declarations/classes.ts";
import { Mathf } from "#shell/util/Mathf.ts";

/** A cell of the path: its column from the middle, and its row from the start upwards. */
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

/** Lays out the path of the treasure board, of which the server knows only the order of the cells. */
export class FindTreasureMapDataMgr {
  private static _instance?: FindTreasureMapDataMgr;

  static get instance(): FindTreasureMapDataMgr {
    return (this._instance ??= new FindTreasureMapDataMgr());
  }

  /** The columns to both sides of the middle. */
  readonly MAX_X = 5;

  /** How the path goes on after a run that has ended in a column. Every run to a side is followed by one upwards. */
  setOne(previous: Direction, x: number): Run {
    const direction: Direction = previous === Direction.up ? Mathf.random(1, 3) : Direction.up;
    const length = Mathf.random(2, 5);
    const room = direction === Direction.left ? this.MAX_X + x : this.MAX_X - x;
    return { direction, length: direction === Direction.up ? length : Math.min(length, room) };
  }

  /** A path of so many cells, which begins with a given one and goes upwards from there. */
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

  /** The path of the server's cells: as it was saved as far as it goes, and newly laid beyond that. */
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
