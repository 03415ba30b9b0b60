import type { Triple } from "./ActivityThemeData.ts";

/** The daily gifts of a theme, as the server sends them. */
export interface DailyGiftRules {
  /** How often a day the gifts can be renewed. */
  common: { updateNum: number };
  /** The gifts by VIP level. The last level of a range already belongs to the next range. */
  lvLimit: Record<string, Band>;
  gift: Record<number, DailyGift>;
  /** The texts of each gift. */
  languageConfig: { gift: Record<number, readonly [title: number, tip: number]> };
}

interface Band {
  lvMin: number;
  lvMax: number;
  giftID: number[];
}

export interface DailyGift {
  /** How often it can be taken in a day. */
  repeatTimes: number;
  /** The id of the goods to order; undefined for a free gift. */
  score?: number;
  prize: Triple[];
  /** In yuan. */
  Price: number;
}

export interface DailyGiftProgress {
  data: { resetTimes: number; repeatTimes: Record<number, number> };
  gift: unknown;
}

export const bandOf = ({ lvLimit }: DailyGiftRules, vip: number): Band | undefined =>
  Object.values(lvLimit).find(({ lvMin, lvMax }) => lvMin <= vip && vip < lvMax);
