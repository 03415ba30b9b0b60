/** The columns and rows between two tiles. */
type Steps = readonly [dx: number, dy: number];
type Heuristic = (steps: Steps) => number;

const { abs, hypot, min, PI, SQRT2 } = Math;
/** In a grid whose rows are shifted against each other. */
const rowWidth = 2 * Math.cos(PI / 3);

/** Guesses of how far it still is to the end. */
export const heuristics = {
  manhattan: ([dx, dy]) => abs(dx) + abs(dy),
  /** Of equally long ways, the one along the diagonal. */
  manhattan2: ([dx, dy]) => abs(dx) + abs(dy) + abs(abs(dx) - abs(dy)) / 1000,
  euclidian: ([dx, dy]) => hypot(dx, dy),
  /** More than it is, which draws a search straight towards the end. */
  euclidian2: ([dx, dy]) => dx * dx + dy * dy,
  diagonal([dx, dy]) {
    const slanting = min(abs(dx), abs(dy));
    return SQRT2 * slanting + abs(dx) + abs(dy) - 2 * slanting;
  },
  chineseCheckersEuclidian2: ([dx, dy]) => hypot(dx + dy / 2, dy / rowWidth),
} satisfies Record<string, Heuristic>;
