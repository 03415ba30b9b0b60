import { getCardMaxLevel, getConfigByDefId } from "#services/heroes/heroTables.ts";

/**
 * The star and level of a hired hero, if all should have the level `wanted`. The hero gets the lowest star that allows
 * this level, or its highest one.
 */
export function grownTo(hero: number, wanted: number): { star: number; level: number } {
  const { initStar = 1, maxStar = 1 } = getConfigByDefId(hero) ?? {};
  let star = initStar;
  while (star < maxStar && getCardMaxLevel(hero, star) < wanted) star++;
  return { star, level: Math.max(1, Math.min(wanted, getCardMaxLevel(hero, star))) };
}
