import { table } from "#declarations/tables.ts";

/** A level of a member's activity. */
export interface MemberActivityRow {
  /** The level plus 1. */
  id: number;
  lv: number;
  /** 0 at the last level. */
  nextId: number;
  /** The reward for reaching the level. */
  award: string;
  /** The attributes for all heroes of the member. */
  attr: string;
  desc1: string;
  desc2: string;
  /** The activity that leads from this level to the next. */
  exp: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildMemberActive: MemberActivityRow;
  }
}

const highest = 50;
/** The number of coins grows every ten levels. */
const coinsAt = (lv: number) => 50 + 50 * Math.ceil(lv / 10);

export const guildMemberActive = table(
  "guildMemberActive",
  ["id"],
  Array.from({ length: highest + 1 }, (_, lv) => ({
    id: lv + 1,
    lv,
    nextId: lv === highest ? 0 : lv + 2,
    award: lv ? `10000_1042_${coinsAt(lv)},10000_1002_${10_000 * lv}` : "0",
    attr: `201_1_${10 * lv},202_1_${50 * lv}`,
    desc1: `活跃等级${lv}`,
    desc2: lv ? `活跃等级${lv}级可领` : "0",
    exp: lv === highest ? 0 : 5 * lv ** 2 + 35 * lv + 30,
  })),
);
