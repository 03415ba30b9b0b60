import { table } from "#declarations/tables.ts";

/** The rewards for places in the damage ranking of the hero spirits. */
export interface HeroicRankingRewardRow {
  id: number;
  rankMin: number;
  rankMax: number;
  drop: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroicRankingReward: HeroicRankingRewardRow;
  }
}

const lastPlaces = [1, 2, 3, 10, 50, 200, 9999];

export const heroicRankingReward = table(
  "heroicRankingReward",
  ["id"],
  lastPlaces.map((rankMax, index) => {
    const id = index + 1;
    return { id, rankMin: (lastPlaces[index - 1] ?? 0) + 1, rankMax, drop: 10_040_200 + id };
  }),
);
