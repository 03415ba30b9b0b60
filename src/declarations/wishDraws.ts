/** The price in gold bars of draws for a wished hero. */
interface BarPrices {
  one: number;
  ten: number;
}

/** How some draws are paid. */
interface WishPrice {
  tokens: number;
  bars: number;
  /** How many of these draws are paid in gold bars. The number of such draws per day is limited. */
  forBars: number;
}

/** Tokens are used first. Missing tokens are paid in gold bars. Ten draws never cost more than their fixed price. */
export function wishPrice(draws: number, tokens: number, prices: BarPrices): WishPrice {
  const paid = Math.min(draws, tokens);
  const forBars = draws - paid;
  const bars = forBars * prices.one;
  return { tokens: paid, bars: draws === 10 ? Math.min(bars, prices.ten) : bars, forBars };
}
