/*
 * Builds the four comparators for the bag from lists of keys, where the first key that differs
 * decides.
 */
import type { OwnedBloodEquip } from "#declarations/BloodEquipData.ts";

type Key = "isNew" | "suitId" | "part" | "star" | "quality";
type Order = (a: OwnedBloodEquip, b: OwnedBloodEquip) => number;

/** New weapons come first, then those with more stars, then those of higher quality. */
const falling: readonly Key[] = ["isNew", "star", "quality"];

const by =
  (...keys: Key[]): Order =>
  (a, b) => {
    for (const key of ["isNew", ...keys] as const) {
      // Star 5 against star 3 gives 3 - 5 = -2, so five stars come first; suit 101 against 105
      // gives -4, so the lower number does.
      const difference = falling.includes(key) ? b[key] - a[key] : a[key] - b[key];
      if (difference) return difference;
    }
    return 0;
  };

export const sortSuit = by("suitId", "part", "star", "quality");
export const sortPos = by("part", "suitId", "star", "quality");
export const sortStar = by("star", "part", "suitId", "quality");
export const sortQuality = by("quality", "part", "suitId", "star");
