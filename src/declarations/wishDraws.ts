/** What draws for a wished hero cost in gold bars. */
interface BarPrices {
  one: number;
  ten: number;
}

/** What some draws are paid with. */
interface WishPrice {
  tokens: number;
  bars: number;
  /** How many of them are paid in gold bars, of which only some a day may be. */
  forBars: number;
}

/** Tokens are used up first, and gold bars make up for the missing ones: never for more than all ten cost. */
export function wishPrice(draws: number, tokens: number, prices: BarPrices): WishPrice {
  const paid = Math.min(draws, tokens);
  const forBars = draws - paid;
  const bars = forBars * prices.one;
  return { tokens: paid, bars: draws === 10 ? Math.min(bars, prices.ten) : bars, forBars };
}
