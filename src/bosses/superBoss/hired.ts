import { getCardMaxLevel, getConfigByDefId } from "#services/heroes/heroTables.ts";

/** How a hired hero fights at the level that all of them share: with the star that it needs, or its highest. */
export function grownTo(hero: number, wanted: number): { star: number; level: number } {
  const { initStar = 1, maxStar = 1 } = getConfigByDefId(hero) ?? {};
  let star = initStar;
  while (star < maxStar && getCardMaxLevel(hero, star) < wanted) star++;
  return { star, level: Math.max(1, Math.min(wanted, getCardMaxLevel(hero, star))) };
}
