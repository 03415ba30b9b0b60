import type { Signal } from "#declarations/signals.ts";

/** Heroes with at least this many stars get a scene of their own. */
export const goodStar = 4;
const rareStar = 5;

/** The sound for a drawn card. It depends on how rare the card is. */
export function soundOfStar(star: number): Signal {
  if (star >= rareStar) return "draw_legend";
  return star >= goodStar ? "draw_hero" : "draw_card";
}
