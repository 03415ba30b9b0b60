/** What the player's record holds of the super boss. */

export interface StageRecord {
  /** 0 to 3: so many difficulties are done. */
  star: number;
  /** The attacks and the bought resets of the day. */
  challengeCount: number;
  resetCount: number;
}

export interface MapInfo {
  /** By map and stage. */
  mapInfo: Record<number, Record<number, StageRecord>>;
  /** The claimed rewards, by their stars. */
  rewardMap: Record<number, 1>;
  /** Comes as a text as well. */
  totalStar: number | string;
  actionPower: number;
  /** When the next action point comes, in seconds. */
  nextAddTime: number;
  /** The purchases of the day. */
  buyPower: number;
}

export interface HiredHero {
  heroID: number;
  /** The blood suit that it wears, 0 for none. */
  BlSkill: number;
}

/** The mercenary camp of the day. */
export interface HireInfo {
  arrHero: HiredHero[];
  /** The free refreshes that are left. */
  refreshTimes: number;
  /** Who is on offer. */
  refreshHero: (number | string)[];
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    superBossMapInfo?: Partial<MapInfo>;
    superBossHireInfo?: HireInfo;
  }
}
