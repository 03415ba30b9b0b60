import type { PassEnemy } from "#battle/lineups/records.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The server's data about an expedition along the old road. */
export interface Expedition {
  /** The number of passes that were won. It is also the index of the next one. */
  battleIndex: number;
  difficulty: number;
  enemyArr: readonly PassEnemy[];
  /** The boxes that were taken, by their passes. */
  passRewardMap: Record<number, number>;
  /** The remaining life of injured heroes, by their ids. */
  battleCardMap: Readonly<Record<string, number>>;
  /** The highest number of passes ever won. Tasks use it. */
  battleMaxCount?: number;
}

export const expedition = (): Expedition | undefined => MyData.user.json.remoteBattle;

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    remoteBattle?: Expedition;
  }
}
