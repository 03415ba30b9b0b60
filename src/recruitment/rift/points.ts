/** Converts points to a value on a bar with boxes. The distances between the boxes are all equal. */
export function pointsOnBar(points: number, needed: readonly number[]): number {
  const full = needed.at(-1) ?? 0;
  const next = needed.findIndex((value) => value >= points);
  if (next < 0) return full;
  const last = needed[next - 1] ?? 0;
  const part = (points - last) / (needed[next]! - last);
  return Math.floor((full * (next + part)) / needed.length);
}

/** Converts hundredths of a percent to a text like "16.6" for 1667. Further digits are cut off. */
export const chanceText = (hundredths: number): string => (Math.floor(hundredths / 10) / 10).toFixed(1);
