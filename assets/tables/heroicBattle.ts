import { table } from "#declarations/tables.ts";

/** A hero spirit. Each day has a different one. */
export interface HeroicBattleRow {
  id: number;
  /** A row of `monsterGroup`. */
  monster: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroicBattle: HeroicBattleRow;
  }
}

export const heroicBattle = table(
  "heroicBattle",
  ["id"],
  [1, 2, 3].map((id) => ({ id, monster: 51_000 + id })),
);
