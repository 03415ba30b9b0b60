import type { NewCardData } from "#declarations/NewCardData.ts";
import type { MedalPlace } from "../detail/MedalSlot.ts";

/** The level of a hero that opens its first place for a medal, and the star that opens the second. */
export const [medalLevel, medalStar] = [100, 7];

/** The two places of a hero. The level that a cell lends him counts. */
export function medalPlacesOf(hero: NewCardData): [MedalPlace, MedalPlace] {
  const { level, resonancelevel, star, rune1, rune2 } = hero;
  return [
    { isLock: Math.max(level, resonancelevel) < medalLevel, runeData: rune1 },
    { isLock: star < medalStar, runeData: rune2 },
  ];
}
