import type { Point, Rect } from "#engine/geometry.ts";

/**
 * How far a number can move away from its fighter to find a free place: in lines up or down, and in shares of its
 * width sideways.
 */
const lines = [0, -1, 1, -2, 2, -3];
const parts = [0, -0.35, 0.35, -0.7, 0.7];
/** Covering other numbers is worse than any distance. */
const overlapWeight = 2000;

const overlap = (a: Rect, b: Rect): number => {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  return width > 0 && height > 0 ? width * height : 0;
};

/**
 * Finds the centre for something of this size. It covers as little as possible and is as close as possible to the
 * wanted place. If the edges are known, it stays between them.
 */
export function freePlace(
  wanted: Point,
  { width, height }: { width: number; height: number },
  taken: readonly Rect[],
  room: number,
): Point {
  const inside = (x: number) => (room ? Math.min(Math.max(x, width / 2), room - width / 2) : x);
  let best = wanted;
  let least = Infinity;
  for (const line of lines) {
    for (const part of parts) {
      const place = { x: inside(wanted.x + part * width), y: wanted.y + line * height };
      const box = { x: place.x - width / 2, y: place.y - height / 2, width, height };
      const covered = taken.reduce((sum, other) => sum + overlap(box, other), 0) / (width * height);
      const cost = covered * overlapWeight + Math.hypot(place.x - wanted.x, place.y - wanted.y);
      if (cost < least) [best, least] = [place, cost];
    }
  }
  return best;
}
