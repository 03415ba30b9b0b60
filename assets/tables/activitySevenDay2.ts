import { table } from "#declarations/tables.ts";
import { giftsOf, loginReward, rewardsOf } from "./newServer/gifts.ts";

/** A task or gift of a server's second week. */
export interface SecondWeekRow {
  id: number;
  /** From 1 to 7. */
  day: number;
  /** The kind of task. The client and the server know the kinds by these numbers; 3 is a gift. */
  type: number;
  /** The number of the tab, beginning with 1. */
  page: number;
  name: string;
  /** The required number, and a second value for some kinds, for example a level. */
  value: number;
  value2: number;
  /** The row of `Jump` that leads to the place of the task, 0 for none. */
  jump: number;
  /** For gifts: the full price in gold bars, the discounted price in tenths of that, and the required VIP level. */
  zs: number;
  sales: number;
  vip: number;
  drop: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activitySevenDay2: SecondWeekRow;
  }
}

/**
 * "%0" stands for the required number. If an aim is a list of two, its second value is the level, which stands for
 * "%1".
 */
type Kind = readonly [
  type: number,
  name: string,
  jump: number,
  aims: readonly (number | readonly [number, number])[],
];

const of = (value2: number, aims: readonly number[]) => aims.map((aim) => [aim, value2] as const);
const levels = (count: number, list: readonly number[]) => list.map((level) => [count, level] as const);

/** The tasks on the second and the third page. Each has an aim for each of the seven days. */
const growth: readonly Kind[] = [
  [24, "指挥官等级达到%0级", 30, [20, 26, 32, 36, 40, 44, 48]],
  [11, "通关主线%0关", 30, [60, 75, 90, 105, 115, 122, 128]],
  [13, "通过神秘基地%0层", 152, [20, 35, 50, 60, 70, 80, 90]],
  [16, "%0名英雄达到%1级", 20, levels(6, [30, 40, 50, 55, 60, 70, 80])],
  [16, "%0名英雄达到%1级", 20, levels(3, [40, 50, 55, 60, 70, 80, 90])],
  [20, "获得%0名%1星英雄", 70, of(4, [8, 12, 16, 20, 23, 26, 28])],
  [20, "获得%0名%1星英雄", 70, of(5, [1, 2, 4, 5, 6, 7, 8])],
];
const deeds: readonly Kind[] = [
  [14, "高级招募%0次", 70, [10, 20, 35, 50, 60, 75, 90]],
  [25, "完成情报任务%0次", 170, [2, 5, 8, 12, 16, 20, 25]],
  [12, "赠送友情点%0次", 203, [3, 6, 10, 15, 20, 25, 30]],
  [18, "刷新情报任务%0次", 170, [1, 3, 5, 7, 9, 11, 13]],
  [17, "完成%0次蓝色以上情报任务", 170, of(3, [1, 2, 4, 6, 8, 10, 13])],
  [17, "完成%0次紫色以上情报任务", 170, of(4, [1, 1, 2, 2, 3, 3, 4])],
];

const noGift = { zs: 0, sales: 0, vip: 0 };

function rowsOf(day: number): Omit<SecondWeekRow, "id">[] {
  const rewards = rewardsOf(day);
  const tasksOf = (page: number, kinds: readonly Kind[]) =>
    kinds.map(([type, name, jump, aims], place) => {
      const [value, value2] = [aims[day - 1]!, 0].flat() as [number, number];
      const text = name.replace("%0", String(value)).replace("%1", String(value2));
      return {
        ...noGift,
        day,
        page,
        type,
        name: text,
        value,
        value2,
        jump,
        drop: rewards[place % rewards.length]!,
      };
    });
  const alone = { day, value: 1, value2: 0, jump: 0 };
  return [
    { ...noGift, ...alone, page: 1, type: 1, name: "登录游戏", drop: loginReward(day) },
    ...tasksOf(2, growth),
    ...tasksOf(3, deeds),
    ...giftsOf(day, day).map(({ desc: name, reward: drop, fullPrice: zs, limitVip: vip }) => {
      return { ...alone, page: 4, type: 3, name, drop, zs, sales: zs ? 5 : 0, vip };
    }),
  ];
}

export const activitySevenDay2 = table(
  "activitySevenDay2",
  ["id"],
  [1, 2, 3, 4, 5, 6, 7].flatMap(rowsOf).map((row, index): SecondWeekRow => ({ id: 20_001 + index, ...row })),
);
