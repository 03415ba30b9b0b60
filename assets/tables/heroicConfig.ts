import { table } from "#declarations/tables.ts";

/** The rules of the hero spirits' battlefield. */
export interface HeroicConfigRow {
  id: number;
  /** The attacks that a player holds at first and at most, and the seconds in which one comes back. */
  beginTimes: number;
  maxTimes: number;
  recoveryCd: number;
  /** When it opens and closes on each of the server's days: hours, minutes and seconds. */
  openTime: string;
  closeTime: string;
  /** The drops of each attack and of the lucky places. */
  rewardDrop: number;
  luckyDrop: number;
  /** The player level and the server day from which it is there. */
  needLv: number;
  openDays: number;
  /** The damage that the show behind the screen tells of, from and to. */
  randomDamage: readonly [number, number];
  /** What a day's spirit can be weak against: the camps (the last two as one) and the jobs, in their order. */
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
