/** How far the points have come on a bar with boxes: each box has an equal stretch of it. */
export function pointsOnBar(points: number, needed: readonly number[]): number {
  const full = needed.at(-1) ?? 0;
  const next = needed.findIndex((value) => value >= points);
  if (next < 0) return full;
  const last = needed[next - 1] ?? 0;
  const part = (points - last) / (needed[next]! - last);
  return Math.floor((full * (next + part)) / needed.length);
}

/** "16.6" for 1667 hundredths: one decimal, cut off. */
export const chanceText = (hundredths: number): string => (Math.floor(hundredths / 10) / 10).toFixed(1);
