import type { PassEnemy } from "#battle/lineups/records.ts";
import { MyData } from "#shell/start/MyData.ts";

/** An expedition along the old road, as the server tells it. */
export interface Expedition {
  /** The passes that were won: their number is the place of the next one. */
  battleIndex: number;
  difficulty: number;
  enemyArr: readonly PassEnemy[];
  /** The boxes that were taken, by their passes. */
  passRewardMap: Record<number, number>;
  /** The life of the heroes who were hurt, by id. */
  battleCardMap: Readonly<Record<string, number>>;
  /** The most passes that were ever won, for tasks. */
  battleMaxCount?: number;
}

export const expedition = (): Expedition | undefined => MyData.user.json.remoteBattle;

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    remoteBattle?: Expedition;
  }
}
