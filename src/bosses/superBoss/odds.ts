/** How likely a reward is, in ten thousandths: what seldom comes has its rate raised. The rule is a row of `common`. */
export const oddsOf = (rate: number, [factor, threshold]: readonly [number, number]): number =>
  rate < threshold ? rate * factor : rate;
