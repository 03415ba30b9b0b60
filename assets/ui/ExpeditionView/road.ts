/** The old road with its passes, over two pages of the map. */

export const pageWidth = 640;
export const mapSize = [2 * pageWidth, 1330] as const;

type Point = readonly [x: number, y: number];

export const passes: readonly Point[] = [
  [96, 874],
  [262, 906],
  [430, 847],
  [546, 703],
  [388, 596],
  [212, 545],
  [106, 384],
  [268, 269],
  [736, 254],
  [904, 206],
  [1080, 250],
  [1176, 411],
  [1022, 538],
  [838, 642],
  [992, 808],
];

/** The places of the boxes beside their passes. */
export const boxes: readonly Point[] = [
  [540, 896],
  [308, 462],
  [806, 352],
  [1062, 390],
  [1120, 790],
];
