/** The positions of the ten stages on the map of a chapter. */

type Point = readonly [x: number, y: number];

export const mapSize: Point = [640, 438];

const river: readonly Point[] = [
  [64, 368],
  [190, 386],
  [318, 362],
  [446, 384],
  [570, 336],
  [486, 228],
  [354, 246],
  [222, 222],
  [92, 190],
  [250, 84],
];
const waves: readonly Point[] = [
  [74, 92],
  [66, 228],
  [92, 368],
  [222, 384],
  [216, 246],
  [232, 106],
  [366, 88],
  [378, 226],
  [372, 368],
  [530, 246],
];

/** The key is the formation of a chapter. */
export const paths = [river, river.map(([x, y]): Point => [mapSize[0] - x, y]), waves];
