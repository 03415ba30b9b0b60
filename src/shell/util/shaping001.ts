/** The value at x on the line that connects the given points. */
export function shaping001(x: number, xs: readonly number[], ys: readonly number[]): number {
  const end =
    xs.length === ys.length ? xs.findIndex((right, index) => index && xs[index - 1] <= x && x <= right) : -1;
  if (end < 1) throw new Error("shaping001 error");
  const share = (x - xs[end - 1]) / (xs[end] - xs[end - 1]);
  return ys[end - 1] + (ys[end] - ys[end - 1]) * share;
}
