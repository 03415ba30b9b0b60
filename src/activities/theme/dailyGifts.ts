import type { Triple } from "./ActivityThemeData.ts";

/** The daily gifts of a theme, as the server tells them. */
export interface DailyGiftRules {
  /** How often a day the gifts can be had again. */
  common: { updateNum: number };
  /** Gifts by VIP level; the last level of a band belongs to the next one. */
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
  /** How often it can be had in a day. */
  repeatTimes: number;
  /** What is ordered; nothing for a free gift. */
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
