import { NumDataType } from "./player.ts";

/** Something that a player can do a few times a day for free, and a few more times for a price. */
export interface DailyDeed {
  /** The counters of the free and of the bought times. */
  counters: readonly [free: NumDataType, bought: NumDataType];
  /** The privileges that set the limits for both. */
  rights: readonly [free: number, bought: number];
  /** The row of `vipRight` with the list of prices. */
  prices: number;
}

const copy = (...counters: DailyDeed["counters"]): DailyDeed => ({
  counters,
  rights: [105, 106],
  prices: 516,
});

export const guildBossAttack: DailyDeed = {
  counters: [NumDataType.GUILD_FB, NumDataType.GUILD_FB_BUY],
  rights: [111, 112],
  prices: 534,
};

export const towerSweep: DailyDeed = {
  counters: [NumDataType.TRIAL_TOWER, NumDataType.TRIAL_TOWER_BUY],
  rights: [107, 108],
  prices: 522,
};

export const quickExploration: DailyDeed = {
  counters: [NumDataType.MAIN_FB_QUICK, NumDataType.MAIN_FB_QUICK_BUY],
  rights: [109, 110],
  prices: 528,
};

/** The daily copies by type. */
export const dailyCopies: Readonly<Record<number, DailyDeed>> = {
  1: copy(NumDataType.DAILY_FB_GOLD, NumDataType.DAILY_FB_GOLD_BUY),
  2: copy(NumDataType.DAILY_FB_EXP, NumDataType.DAILY_FB_EXP_BUY),
  3: copy(NumDataType.DAILY_FB_HERO, NumDataType.DAILY_FB_HERO_BUY),
  4: copy(NumDataType.DAILY_FB_GOD, NumDataType.DAILY_FB_GOD_BUY),
  5: copy(NumDataType.DAILY_FB_EGG, NumDataType.DAILY_FB_EGG_BUY),
  6: copy(NumDataType.DAILY_FB_RUNE, NumDataType.DAILY_FB_RUNE_BUY),
};
