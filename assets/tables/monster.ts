import { table } from "#declarations/tables.ts";
import { monsters } from "./monsters/armies.ts";
import { challengeBosses } from "./monsters/bossChallenge.ts";
import { superBosses } from "./monsters/superBoss.ts";

/** An enemy: a hero with a certain level and star. */
export interface MonsterRow {
  id: number;
  heroID: number;
  lv: number;
  star: number;
  /** 3 for a boss. */
  look: number;
  /** The typical passive skill of a boss, 0 for none. */
  features: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    monster: MonsterRow;
  }
}

export const monster = table("monster", ["id"], [...monsters, ...superBosses, ...challengeBosses]);
