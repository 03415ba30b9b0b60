import type { ShowItem } from "#services/lookups/dropTexts.ts";

/**
 * Returns the price of some draws for a player with this number of tokens. Tokens are used first, and money pays for
 * the missing ones.
 */
export function costOfDraws([token, money]: readonly ShowItem[], draws: number, tokens: number): ShowItem[] {
  if (!token || !money) return [];
  const covered = Math.min(draws, Math.floor(tokens / token.count));
  const cost = [
    { ...token, count: covered * token.count },
    { ...money, count: (draws - covered) * money.count },
  ];
  return cost.filter(({ count }) => count > 0);
}
