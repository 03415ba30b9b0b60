import { table } from "#declarations/tables.ts";

/** The rules of the hero spirits' battlefield. */
export interface HeroicConfigRow {
  id: number;
  /** The initial and the highest number of attacks, and the seconds until one is restored. */
  beginTimes: number;
  maxTimes: number;
  recoveryCd: number;
  /** The daily opening hours in the server's time: hours, minutes and seconds. */
  openTime: string;
  closeTime: string;
  /** The drop of each attack, and that of the lucky places. */
  rewardDrop: number;
  luckyDrop: number;
  /** The required player level, and the first day of the server on which the battlefield is open. */
  needLv: number;
  openDays: number;
  /** The range of the damage in the background show. */
  randomDamage: readonly [number, number];
  /**
   * The possible weaknesses of a day's spirit: the camps (the last two count as one) and the jobs. The numbers follow
   * their order.
   */
  race: readonly number[];
  occupation: readonly number[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroicConfig: HeroicConfigRow;
  }
}

export const heroicRules: HeroicConfigRow = {
  id: 1,
  beginTimes: 3,
  maxTimes: 6,
  recoveryCd: 7200,
  openTime: "10,00,00",
  closeTime: "23,59,59",
  rewardDrop: 10_040_200,
  luckyDrop: 10_040_207,
  needLv: 54,
  openDays: 4,
  randomDamage: [100_000, 999_999],
  race: [1_001_011, 1_001_021, 1_001_031, 1_001_041, 1_001_051],
  occupation: [1_001_111, 1_001_121, 1_001_131, 1_001_141, 1_001_151],
};

export const heroicConfig = table("heroicConfig", ["id"], [heroicRules]);
