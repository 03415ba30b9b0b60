import { table } from "#declarations/tables.ts";
import { cardStar, type CardStarRow } from "./cardStar.ts";
import { heroes } from "./heroes/roster.ts";

/**
 * The heroes that are needed to compose a hero, in the older form: the hero itself and up to three others. −3, −4 and
 * −5 stand for any hero of the same camp with that star; 0 means none.
 */
export interface HeroComposeRow {
  id: number;
  mainHero: number;
  mainHeroNum: number;
  delHero1: number;
  delHeroNum1: number;
  delHero2: number;
  delHeroNum2: number;
  delHero3: number;
  delHeroNum3: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroCompose: HeroComposeRow;
  }
}

const none = [0, 0];

/** Takes the required heroes from `cardStar`. */
function rowOf({ cardId, cardTarget, cardCost, otherCostSame }: CardStarRow): HeroComposeRow {
  const counts = new Map<number, number>();
  for (const entry of [cardTarget, cardCost, otherCostSame].join().split(",")) {
    const [who, star, count] = entry.split("_").map(Number) as [number, number, number];
    const hero = who > 10_000 ? who : -star;
    counts.set(hero, (counts.get(hero) ?? 0) + count);
  }
  const mainHeroNum = counts.get(cardId)!;
  counts.delete(cardId);
  const [first = none, second = none, third = none] = counts;
  return {
    id: cardId,
    mainHero: cardId,
    mainHeroNum,
    delHero1: first[0]!,
    delHeroNum1: first[1]!,
    delHero2: second[0]!,
    delHeroNum2: second[1]!,
    delHero3: third[0]!,
    delHeroNum3: third[1]!,
  };
}

/**
 * The first stars above a hero's initial star are reached by composing him. Later stars require any heroes, so they
 * are not composed.
 */
const firstRises = heroes
  .map(({ id, star }) => cardStar.rows.find((row) => row.cardId === id && row.star === star + 1))
  .filter((row) => row?.otherCostUnSame === "0");

export const heroCompose = table(
  "heroCompose",
  ["id"],
  firstRises.map((row) => rowOf(row!)),
);
