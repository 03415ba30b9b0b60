import { table } from "#declarations/tables.ts";

declare module "#declarations/tables.ts" {
  interface TableRows {
    HeroYokeConfig: { id: number; star: number[] };
  }
}

/** The stars that open the levels of a bond. */
export const bondStars = [5, 6, 8, 9, 10];

export const HeroYokeConfig = table("HeroYokeConfig", ["id"], [{ id: 1, star: bondStars }]);
