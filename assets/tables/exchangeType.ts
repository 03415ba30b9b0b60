import { table } from "#declarations/tables.ts";

/** A shop that the server manages. */
export interface ExchangeTypeRow {
  id: number;
  name: string;
  /**
   * For shops with a tab on the shop screen: its position there (0 for none), its picture, and the module that unlocks
   * it.
   */
  sort: number;
  icon: string;
  openID: number;
  /** The currency of the shop, and the price of a refresh when no free one is left. "0" means none. */
  refreshCost: string;
  /**
   * The number of free refreshes, and the times of day at which they are restored. At these times, the goods also
   * change by themselves.
   */
  refreshTimes: number;
  refreshTime: string;
  /** The number of drawn articles. The goods that are always there come in addition. */
  randomSlot: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    exchangeType: ExchangeTypeRow;
  }
}

type Shop = [id: number, name: string, terms?: Partial<ExchangeTypeRow>];

const money = (currency: number, count = 0) => ({ refreshCost: `10000_${currency}_${count}` });
const item = (id: number, count = 0) => ({ refreshCost: `30000_${id}_${count}` });
const tab = (sort: number, openID: number, picture: number) => ({
  sort,
  openID,
  icon: `yeqian_0${picture}_png`,
});

/** Shops without a tab have their own screens. */
const shops: Shop[] = [
  [1, "军需商店", { ...tab(2, 103, 18), ...money(1001) }],
  [2, "英雄商店", { ...tab(6, 105, 15), ...item(1018, 5000), randomSlot: 12 }],
  [3, "积分"],
  [
    4,
    "后勤商店",
    {
      ...tab(1, 101, 11),
      ...money(1001, 20),
      refreshTimes: 2,
      randomSlot: 12,
      refreshTime: "00:00,3:00,6:00,9:00,12:00,15:00,18:00,21:00",
    },
  ],
  [5, "军团商店", { ...tab(8, 102, 12), ...money(1042) }],
  [6, "竞技商店", { ...tab(5, 104, 14), ...money(1010) }],
  [8, "星球商店", { ...tab(4, 153, 16), ...money(1026) }],
  [9, "技能", { ...item(10_450, 200), refreshTimes: 1 }],
  [16, "黑市商店", { ...tab(7, 120, 13), ...money(1020, 50), refreshTimes: 1, randomSlot: 8 }],
  [17, "段位", money(1028)],
  [18, "跨服"],
  [28, "幻境商店", { randomSlot: 1 }],
  [30, "跨服天梯", money(1023)],
  [31, "招募商店", { ...tab(3, 107, 17), ...item(1025) }],
  [34, "跨服竞技", { ...money(1031, 100), refreshTimes: 1 }],
  [36, "冠军商店", money(1035)],
  [37, "巅峰商店", money(1039)],
  [40, "宅室"],
  [41, "家具"],
  [42, "出行"],
  [43, "随机商店", money(1032, 300)],
  [50, "荣耀商店", money(1036)],
  [51, "金币商店", { refreshTime: "00:00,12:00,19:00" }],
  [52, "血脉商店"],
  [53, "英魂商店"],
  [61, "限时兑换商店"],
  [80, "圣夜奇境商店"],
  [99, "活动商店", { randomSlot: 12 }],
];

const usual = {
  sort: 0,
  icon: "",
  openID: 0,
  refreshCost: "0",
  refreshTimes: 0,
  refreshTime: "00:00",
  randomSlot: 0,
};

export const exchangeType = table(
  "exchangeType",
  ["id"],
  shops.map(([id, name, terms]) => ({ id, name, ...usual, ...terms })),
);
