import { table } from "#declarations/tables.ts";
import { bondStars } from "./HeroYokeConfig.ts";
import { maxStarOf } from "./heroes/growth.ts";
import { type HeroPlan, heroes } from "./heroes/roster.ts";

/**
 * The bonds of a hero. Each of the five levels has the heroes that it requires and the attributes that it adds. "0"
 * means none.
 */
export interface HeroYokeRow {
  id: number;
  idYoke1: string;
  idYoke2: string;
  idYoke3: string;
  idYoke4: string;
  idYoke5: string;
  attr1: string;
  attr2: string;
  attr3: string;
  attr4: string;
  attr5: string;
  /** One entry for each level. */
  reward: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    HeroYoke: HeroYokeRow;
  }
}

/** A hero bonds with the next heroes of his camp that can reach the required star. */
const bonding = heroes.filter(({ star }) => star >= 4);

function friendsOf(hero: HeroPlan, star: number, count: number): string {
  const able = bonding.filter(({ camp, id }) => camp === hero.camp && id !== hero.id);
  const next = [...able.filter(({ id }) => id > hero.id), ...able.filter(({ id }) => id < hero.id)];
  const friends = next.filter((friend) => maxStarOf(friend) >= star).slice(0, count);
  return friends.map(({ id }) => id).join() || "0";
}

/** For each level: the number of heroes, the increase of attack and life in thousandths, and the gold bars. */
const levels = [
  [1, 20, 50],
  [1, 30, 80],
  [2, 40, 120],
  [2, 50, 200],
  [2, 60, 300],
] as const;

export const HeroYoke = table(
  "HeroYoke",
  ["id"],
  bonding.map((hero) => {
    const columns = levels.map(([count, rate], index) => [
      [`idYoke${index + 1}`, friendsOf(hero, bondStars[index]!, count)],
      [`attr${index + 1}`, `201_2_${rate},202_2_${rate}`],
    ]);
    return {
      id: hero.id,
      ...Object.fromEntries(columns.flat()),
      reward: levels.map(([, , bars]) => `10000_1001_${bars}`).join(),
    } as HeroYokeRow;
  }),
);
