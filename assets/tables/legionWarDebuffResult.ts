import { table } from "#declarations/tables.ts";

/** An effect on a hold. The types 1 and 2 come from helpers, the others from enemies. */
export interface LegionWarDebuffResultRow {
  debuffType: number;
  /** In hundredths of a percent. */
  effectiveness: number;
  /** How many of these effects a hold can have at the same time. */
  limitTimes: number;
  desc: string;
  icon: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    legionWarDebuffResult: LegionWarDebuffResultRow;
  }
}

const effects = [
  ["攻击+", 1000],
  ["血量+", 1500],
  ["血量-", 1500],
  ["攻击-", 1000],
  ["收益-", 1000],
] as const;

export const legionWarDebuffResult = table(
  "legionWarDebuffResult",
  ["debuffType"],
  effects.map(([desc, effectiveness], index) => ({
    debuffType: index + 1,
    effectiveness,
    limitTimes: 2,
    desc,
    icon: 101 + index,
  })),
);
