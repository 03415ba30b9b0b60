/** The fields of the player's record about the super boss. */

export interface StageRecord {
  /** How many difficulties are done, from 0 to 3. */
  star: number;
  /** Today's attacks, and the resets bought today. */
  challengeCount: number;
  resetCount: number;
}

export interface MapInfo {
  /** By the ids of map and stage. */
  mapInfo: Record<number, Record<number, StageRecord>>;
  /** The claimed rewards, by their stars. */
  rewardMap: Record<number, 1>;
  /** May also be a text. */
  totalStar: number | string;
  actionPower: number;
  /** The time of the next action point, in seconds. */
  nextAddTime: number;
  /** How often action points were bought today. */
  buyPower: number;
}

export interface HiredHero {
  heroID: number;
  /** The blood suit that the hero wears, or 0. */
  BlSkill: number;
}

/** The mercenary camp of today. */
export interface HireInfo {
  arrHero: HiredHero[];
  /** How many free refreshes are left. */
  refreshTimes: number;
  /** The heroes that can be hired. */
  refreshHero: (number | string)[];
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    superBossMapInfo?: Partial<MapInfo>;
    superBossHireInfo?: HireInfo;
  }
}
