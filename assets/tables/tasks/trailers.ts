import type { Deed } from "../taskType.ts";

/** The rewards for a new module: one immediately, then one for each of the first tasks in it. */
interface Trailer {
  module: number;
  text: string;
  drop: string;
  tasks: readonly (readonly [deed: Deed, aim: number, drop: string])[];
}

/**
 * In the order in which the modules open. A trailer stays until its tasks are done or their time is over. So the tasks
 * take only a few minutes and require nothing but what the module offers from the start.
 */
const plans: readonly Trailer[] = [
  {
    module: 32,
    text: "消耗一次机会，立刻获得两小时的挂机收益",
    drop: "30000_20004_3",
    tasks: [["quickExploration", 1, "10000_1014_10000"]],
  },
  {
    module: 80,
    text: "把多余的装备合成更强的装备",
    drop: "10000_1002_20000",
    tasks: [["forged", 2, "10000_1001_30"]],
  },
  {
    module: 140,
    text: "晋升强者，解雇不再需要的英雄并取回材料",
    drop: "10000_1014_20000",
    tasks: [["dismissals", 1, "30000_2004_50"]],
  },
  {
    module: 170,
    text: "派英雄外出执行任务，几小时后带着奖励回来",
    drop: "10000_1015_4000",
    tasks: [["tavernTasks", 1, "30000_20003_1"]],
  },
  {
    module: 180,
    text: "解锁超级武器，让它在战斗中助你一臂之力",
    drop: "30000_20021_20",
    tasks: [["weaponLevels", 1, "10000_1001_50"]],
  },
  {
    module: 130,
    text: "选定一个阵营，招募你最想要的英雄",
    drop: "30000_20009_1",
    tasks: [["campDraws", 1, "10000_1001_100"]],
  },
  {
    module: 220,
    text: "让新英雄继承守护者的等级，立刻成为主力",
    drop: "10000_1014_200000",
    tasks: [],
  },
  {
    // These are the cards of the lowest seats. A new player can beat their guardians
    module: 212,
    text: "激活军魂，挑战守护者，登上属于你的王位",
    drop: "30000_5230_1,30000_5229_1,30000_5000_30",
    tasks: [
      ["soulLevels", 1, "30000_5228_1,30000_5000_30"],
      ["seats", 1, "30000_5011_10,30000_5000_60"],
    ],
  },
];

const firstText = 24_200;

/** The id 17001 is the first task of the module 170. */
export const trailers = plans.map(({ module, text, drop, tasks }, place) => ({
  module,
  drop,
  text: { id: firstText + place, text },
  tasks: tasks.map(([deed, aim, gift], index) => ({ id: 100 * module + index + 1, deed, aim, drop: gift })),
}));

export const trailerTexts: Readonly<Record<number, string>> = Object.fromEntries(
  trailers.map(({ text: { id, text } }) => [id, text]),
);
