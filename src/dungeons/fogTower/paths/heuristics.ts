/** The number of columns and rows between two tiles. */
type Steps = readonly [dx: number, dy: number];
type Heuristic = (steps: Steps) => number;

const { abs, hypot, min, PI, SQRT2 } = Math;
/** For a grid in which every other row is shifted. */
const rowWidth = 2 * Math.cos(PI / 3);

/** Different estimates of the distance to the end. */
export const heuristics = {
  manhattan: ([dx, dy]) => abs(dx) + abs(dy),
  /** Prefers the diagonal among paths of equal length. */
  manhattan2: ([dx, dy]) => abs(dx) + abs(dy) + abs(abs(dx) - abs(dy)) / 1000,
  euclidian: ([dx, dy]) => hypot(dx, dy),
  /** Overestimates the distance, so that the search goes straight towards the end. */
  euclidian2: ([dx, dy]) => dx * dx + dy * dy,
  diagonal([dx, dy]) {
    const slanting = min(abs(dx), abs(dy));
    return SQRT2 * slanting + abs(dx) + abs(dy) - 2 * slanting;
  },
  chineseCheckersEuclidian2: ([dx, dy]) => hypot(dx + dy / 2, dy / rowWidth),
} satisfies Record<string, Heuristic>;
