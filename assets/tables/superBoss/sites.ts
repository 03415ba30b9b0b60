/** The positions of the super boss's stages on their map, and the lines between them. */

type Site = [x: number, y: number, line: number, lineX: number, lineY: number];

/** The possible steps from a stage to the next one: to the right, to the left, and straight up. */
export const steps = [
  [195, -55],
  [-195, -55],
  [0, -185],
] as const;
/** The margin around the pictures of the lines. */
export const lineMargin = 8;

/** The route up the map, by the numbers of the steps. Every second map has the mirrored route. */
const way = [1, 1, 3, 2, 2, 3, 1];
const start = { x: 50, y: 660 };
const [mapWidth, stageWidth] = [640, 150];
/** The middle of the picture with a stage. */
const middle = { x: 75, y: 50 };
const mirrored = [0, 2, 1, 3];

export function siteOf(index: number, isMirrored: boolean): Site {
  let { x, y } = start;
  for (const step of way.slice(0, index)) {
    const [right, down] = steps[step - 1]!;
    x += right;
    y += down;
  }
  const at = isMirrored ? mapWidth - stageWidth - x : x;
  const step = way[index];
  if (!step) return [at, y, 0, 0, 0];
  const line = isMirrored ? mirrored[step]! : step;
  const [right, down] = steps[line - 1]!;
  const [lineX, lineY] = [at + middle.x + Math.min(0, right), y + middle.y + down];
  return [at, y, line, lineX - lineMargin, lineY - lineMargin];
}
