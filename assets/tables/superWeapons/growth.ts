/** Values that grow from `first` at step 1 to `last` at step `steps`, ever faster. */
export function growing(first: number, last: number, steps: number): (step: number) => number {
  const exponent = Math.log(last / first) / Math.log(steps);
  return (step) => first * step ** exponent;
}

/** A whole number with so many digits that matter, as prices are written. */
export const rounded = (value: number, digits = 3) => Math.round(Number(value.toPrecision(digits)));

/** The numbers of the super weapons. The keys of their rows begin with them. */
export const weaponNumbers = [1, 2, 3, 4, 5];
