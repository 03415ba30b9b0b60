/** Random numbers, and a test whether a line meets a rectangle. */
export const Mathf = {
  /** Shuffles a list in place. */
  randomArray<Item>(list: Item[]): Item[] {
    for (let index = 0; index < list.length; index++) {
      const other = Math.floor(Math.random() * list.length);
      [list[index], list[other]] = [list[other], list[index]];
    }
    return list;
  },

  /** A random real number between two bounds, which may be in any order. */
  randomRange(from: number, to = 0): number {
    return to + Math.random() * (from - to);
  },

  /** A random whole number between two bounds, including both. */
  random(lower: number, upper: number): number {
    return Math.floor(Math.random() * (upper - lower + 1)) + lower;
  },

  /** A random index, with the given weights; −1 for an empty list. */
  randomWeight(weights: readonly (number | string)[]): number {
    let rest = Math.random() * weights.reduce<number>((sum, weight) => sum + Number(weight), 0);
    for (const [index, weight] of weights.entries()) {
      if (Number(weight) >= rest) return index;
      rest -= Number(weight);
    }
    // Rounding errors can leave a tiny rest after the last weight.
    return weights.length - 1;
  },

  /** Whether the line from one point to another meets a rectangle or touches it. */
  isLineIntersectRectangle(
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    left: number,
    top: number,
    right: number,
    bottom: number,
  ): boolean {
    const side = (x: number, y: number) => (y1 - y2) * x + (x2 - x1) * y + (x1 * y2 - x2 * y1);
    if (!crosses(side(left, top), side(right, bottom)) && !crosses(side(left, bottom), side(right, top))) {
      return false;
    }
    return meet([x1, x2], [left, right]) && meet([y1, y2], [top, bottom]);
  },
};

/** Whether two points lie on different sides of a line, or on it. */
const crosses = (a: number, b: number) => (a >= 0 && b <= 0) || (a <= 0 && b >= 0);

/** Whether two stretches of one axis have a point in common. */
function meet(a: [number, number], b: [number, number]): boolean {
  return Math.max(...a) >= Math.min(...b) && Math.min(...a) <= Math.max(...b);
}
