import { table } from "#declarations/tables.ts";

/**
 * The two halves of the names that the game suggests to new players. Each list is joined by ",". Together, two halves
 * have four characters.
 */
export interface NameRow {
  id: number;
  name1: string;
  name2: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    name1: NameRow;
  }
}

/** Combines each character of the first text with each of the second. */
const pairs = (first: string, second: string) =>
  [...first].flatMap((one) => [...second].map((other) => one + other)).join();

// There are a million possible names. With fewer, the game would often suggest a name that is already taken.
const name1Row: NameRow = {
  id: 1,
  name1: pairs(
    "银赤苍玄白青金紫墨碧寒烈夜星霜雪风雷火云月影幻天海山铁玉古孤极晨",
    "狼鹰虎龙狐鹿鹤豹熊翼羽焰刃剑枪弓盾甲锋光辉岚潮岩松枫莲鸦雀鲸狮蛟",
  ),
  name2: pairs(
    "剑刀枪弓盾拳琴棋书画诗酒茶花药箭锤斧竹墨笛鼓月云霜梦星风雷火冰影",
    "客侠师王圣仙将士侍童魂心迷神尊主使徒灵豪皇帝君姬生翁郎星公卫友手",
  ),
};

export const name1 = table("name1", ["id"], [name1Row]);
