import { table } from "#declarations/tables.ts";
import { RankType } from "#declarations/social.ts";

/** A ranking. The first two rows are different: they list the rankings on each page of the window. */
export interface RankListBaseRow {
  id: number;
  /** The number of the ranking in requests to the server. */
  type: number;
  name: string;
  /** The value that it compares. */
  desc: string;
  /** The rankings of a page, joined by ",". */
  subType: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    rankListBase: RankListBaseRow;
  }
}

const pages = ["8,9,10,20", "12,13,14,15,16,19"];

const camps: [type: number, camp: string][] = [
  [12, "现代"],
  [13, "征服"],
  [14, "帝国"],
  [15, "上古"],
  [16, "史前"],
  [19, "未来"],
];

const rankings: [type: number, name: string, desc: string][] = [
  [RankType.RANK_TYPE_STAGE, "关卡排行", "层数"],
  [RankType.RANK_TYPE_FRIEND_BOSS, "好友首领", "积分"],
  [RankType.RANK_TYPE_MIRAGE, "时空幻境", "层数"],
  [RankType.RANK_TYPE_BATTLEPOWER, "总战力", "总战力"],
  [RankType.RANK_TYPE_BARRIER, "主线关卡", "主线关卡"],
  [RankType.RANK_TYPE_TOWER, "神秘基地", "神秘基地关卡"],
  [RankType.RANK_TYPE_VACANT_1, "虚空战舰", "虚空战舰关卡"],
  ...camps.map(([type, camp]): [number, string, string] => [type, `${camp}英雄`, `${camp}英雄战力`]),
  [20, "好友排行", "总战力"],
  [RankType.RANK_TYPE_ASSAULT_HURT, "伤害排行", "总伤害"],
  [RankType.GROUP_RANK_TYPE_LEGION_WAR_DAILY, "军团战今日排行", "军团积分"],
  [RankType.GROUP_RANK_TYPE_LEGION_WAR_TOTAL, "军团战总排行", "军团积分"],
  [RankType.GROUP_RANK_TYPE_LEGION_WAR_TOTAL_HIST, "军团战历届排行", "军团积分"],
];

export const rankListBase = table(
  "rankListBase",
  ["id"],
  [
    ...pages.map((subType, index) => ({ id: index + 1, type: 0, name: "", desc: "", subType })),
    ...rankings.map(([type, name, desc], index) => ({
      id: pages.length + index + 1,
      type,
      name,
      desc,
      subType: "",
    })),
  ],
);
