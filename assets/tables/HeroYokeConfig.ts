import { table } from "#declarations/tables.ts";

declare module "#declarations/tables.ts" {
  interface TableRows {
    HeroYokeConfig: { id: number; star: number[] };
  }
}

/** The star at which each level of a bond opens. */
export const bondStars = [5, 6, 8, 9, 10];

export const HeroYokeConfig = table("HeroYokeConfig", ["id"], [{ id: 1, star: bondStars }]);
