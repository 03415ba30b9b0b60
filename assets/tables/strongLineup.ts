/*
 * Lists ready lineups of six heroes in two groups: mixed ones for beginners, and one for each
 * camp. `rowsOf` turns both into rows of the same form and derives the ids from the group and the
 * position in its list.
 */
import { table } from "#declarations/tables.ts";

/** A lineup that the game recommends. */
export interface StrongLineupRow {
  id: number;
  /** 1 for lineups for beginners, 0 for all others. */
  advice: 0 | 1;
  lineup: string;
  /** Rows of `card`. The first two stand in front, the others behind them. */
  hero: readonly number[];
  introduce: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    strongLineup: StrongLineupRow;
  }
}

type Lineup = [lineup: string, hero: StrongLineupRow["hero"], introduce: string];

/**
 * The texts mention heroes, their places and their roles, such as two shields and three healers.
 * Whoever changes or reorders the heroes has to adapt the text too.
 */
const recommended: Lineup[] = [
  [
    "开局班底",
    [20302, 30302, 10405, 40305, 50507, 60306],
    "第一天就能凑齐的六个人。铁锚和塞拉顶在前排，听雪负责治疗，其余的人只管输出。",
  ],
  [
    "铁壁持久",
    [50505, 10506, 10502, 40507, 30508, 10510],
    "两面盾墙加三位治疗，慢慢磨也能赢。适合总差一口气的关卡。",
  ],
  [
    "连环控制",
    [60502, 20506, 40511, 40406, 30511, 60505],
    "敌人不是停机就是沉默，轮不到他们出手。以弦在安静的战场上收尾。",
  ],
  [
    "群体爆发",
    [20505, 50404, 50506, 40503, 60504, 10511],
    "能量一满，五位爆破英雄轮流清场。对付人多的队伍最有效。",
  ],
  ["专收残血", [10506, 20506, 10505, 40509, 60509, 10502], "前排只需要站住，三位刺客专挑残血下手。"],
  [
    "六大传奇",
    [30511, 20510, 10511, 40511, 50506, 60509],
    "每个阵营的传奇英雄站在一起。凑齐不容易，凑齐之后就没有难关了。",
  ],
];

/**
 * All six heroes of a lineup share the first digit of their ids, and the lineups follow the order
 * of that digit, 1 to 6.
 */
const ofCamps: Lineup[] = [
  [
    "现代连队",
    [10506, 10303, 10510, 10511, 10505, 10502],
    "雷岳和安然守住阵线，温岚一声令下，赤锋和陆沉同时开火。同阵营还有额外加成。",
  ],
  [
    "征服舰队",
    [20506, 20505, 20509, 20510, 20401, 20301],
    "人人都想冲在最前面。希尔妲的战歌为全队疗伤，拖得越久越占便宜。",
  ],
  [
    "帝国骑士",
    [30511, 30504, 30509, 30505, 30508, 30405],
    "长枪越过前排，直刺后排，米洛在后面唱歌疗伤。专克站位靠后的队伍。",
  ],
  [
    "上古山门",
    [40201, 40304, 40511, 40503, 40509, 40507],
    "月衡冻住敌人，玄渊引来雷霆。前排稍弱，记得先培养石翁。",
  ],
  [
    "史前部落",
    [50505, 50404, 50504, 50506, 50507, 50402],
    "两位大个子一跺脚，敌人站都站不稳。血量最厚的阵容，新手也能用好。",
  ],
  [
    "未来编队",
    [60502, 60306, 60505, 60504, 60509, 60403],
    "先断电，再清场。琪拉的纳米虫能把受伤的队友修好。",
  ],
];

/**
 * Beginners' lineups get ids from 101 and the others from 201. An insertion in the middle of a
 * list shifts the ids of all later lineups, and a group can hold 100 before its ids run into the
 * next hundred's first id.
 */
const rowsOf = (lineups: readonly Lineup[], advice: 0 | 1) =>
  lineups.map(([lineup, hero, introduce], index) => ({
    id: (advice ? 100 : 200) + index + 1,
    advice,
    lineup,
    hero,
    introduce,
  }));

export const strongLineup = table("strongLineup", ["id"], [...rowsOf(recommended, 1), ...rowsOf(ofCamps, 0)]);
