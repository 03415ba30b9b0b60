import type { NewCardData } from "#declarations/NewCardData.ts";
import type { MedalPlace } from "../detail/MedalSlot.ts";

/** The hero's level that opens the first place for a medal, and the star that opens the second. */
export const [medalLevel, medalStar] = [100, 7];

/** The two places of a hero. If a resonance cell lends the hero a level, that level counts. */
export function medalPlacesOf(hero: NewCardData): [MedalPlace, MedalPlace] {
  const { level, resonancelevel, star, rune1, rune2 } = hero;
  return [
    { isLock: Math.max(level, resonancelevel) < medalLevel, runeData: rune1 },
    { isLock: star < medalStar, runeData: rune2 },
  ];
}
