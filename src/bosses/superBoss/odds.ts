/**
 * The chance of a reward in ten-thousandths. Rates below a threshold are multiplied. The rule is a row of `common`.
 */
export const oddsOf = (rate: number, [factor, threshold]: readonly [number, number]): number =>
  rate < threshold ? rate * factor : rate;
