/**
 * Returns a function for values that grow faster and faster. The value is `first` at step 1 and `last` at step
 * `steps`.
 */
export function growing(first: number, last: number, steps: number): (step: number) => number {
  const exponent = Math.log(last / first) / Math.log(steps);
  return (step) => first * step ** exponent;
}

/** Rounds to a whole number with this number of significant digits. Prices are written like that. */
export const rounded = (value: number, digits = 3) => Math.round(Number(value.toPrecision(digits)));

/** The numbers of the super weapons. The ids of their rows begin with them. */
export const weaponNumbers = [1, 2, 3, 4, 5];
