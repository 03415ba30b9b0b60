import type { Signal } from "#declarations/signals.ts";

/** From so many stars on a hero has the whole screen for itself. */
export const goodStar = 4;
const rareStar = 5;

/** How what was drawn comes to light: the rarer, the brighter. */
export function soundOfStar(star: number): Signal {
  if (star >= rareStar) return "draw_legend";
  return star >= goodStar ? "draw_hero" : "draw_card";
}
