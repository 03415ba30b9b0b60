import type { GivenHero } from "#battle/lineups/records.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Who was found to hold a pass. */
export interface PassEnemy {
  monsterInfo?: readonly Readonly<Record<number, GivenHero>>[];
  cardArr?: Readonly<Record<number, GivenHero>>;
}

/** An expedition along the old road, as the server tells it. */
export interface Expedition {
  /** The passes that were won: their number is the place of the next one. */
  battleIndex: number;
  difficulty: number;
  enemyArr: readonly PassEnemy[];
  /** The boxes that were taken, by their passes. */
  passRewardMap: Readonly<Record<number, number>>;
  /** The life of the heroes who were hurt, by id. */
  battleCardMap: Readonly<Record<string, number>>;
}

export const expedition = (): Expedition | undefined => MyData.user.json.remoteBattle;
