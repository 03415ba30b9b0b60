import { table } from "#declarations/tables.ts";

/**
 * A throne: the attributes that it gives to its holder's heroes, and the monsters that guard it while it has no
 * holder.
 */
export interface ThroneRankRow {
  id: number;
  ThroneName: string;
  /** Attributes as id, kind and value: kind 2 is in thousandths. */
  SkillId: string;
  PerpetualTitle: number;
  Throneicon: string;
  /** 1 is the highest rank. */
  Quality: number;
  /** In minutes: how long nobody can challenge a new holder. */
  Guardtime: string;
  /** The monster group. */
  Monster: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    ThroneRank: ThroneRankRow;
  }
}

const thrones: [name: string, share: number, quality: number][] = [
  ["至尊王者", 150, 1],
  ["天之骄子", 120, 2],
  ["勇者无敌", 100, 2],
  ["威震寰宇", 80, 3],
  ["战无不胜", 50, 3],
  ["神兵天降", 30, 3],
  ["孤胆英雄", 20, 4],
  ["战场精英", 20, 4],
  ["战地号角", 10, 4],
  ["突击先锋", 10, 4],
];

export const ThroneRank = table(
  "ThroneRank",
  ["id"],
  thrones.map(([ThroneName, share, Quality], index) => ({
    id: index + 1,
    SkillId: `201_2_${share},202_2_${share}`,
    PerpetualTitle: 0,
    Throneicon: `trone_${String(index + 1).padStart(2, "0")}`,
    Guardtime: "60",
    ThroneName,
    Quality,
    Monster: 20_010 - index,
  })),
);
