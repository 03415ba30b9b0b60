import { table } from "#declarations/tables.ts";

/** A notice that runs across the screen. `{0}` stands for the first value that the server sends with it. */
export interface NoticeRow {
  id: number;
  text: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    paomadeng: NoticeRow;
  }
}

/** The notice when somebody gets a hero that every player would like to have. */
export const heroNotice = 12_022;

const name = "[color=#4FD2FF]{0}[/color]";
const prize = "[color=#FFD36A]{1}[/color]";

const texts: Record<number, string> = {
  1: "{0}",
  2: "服务器将在{0}分钟后维护，请指挥官提前做好准备。",
  3: `恭喜${name}打开宝箱，获得${prize}！`,
  4: `${name}登上了竞技场第${prize}名，谁来挑战？`,
  5: `${name}击败了世界首领，全城都在庆祝！`,
  6: `军团${name}占领了${prize}，旗帜已经升起！`,
  7: `${name}登上王座，成为新的${prize}！`,
  [heroNotice]: `恭喜${name}招募到英雄${prize}，城中又添一员猛将！`,
};

export const paomadeng = table(
  "paomadeng",
  ["id"],
  Object.entries(texts).map(([id, text]) => ({ id: Number(id), text })),
);
