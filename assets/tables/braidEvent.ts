import { table } from "#declarations/tables.ts";

/** A possible event after a victory over a monster in the space copy. */
export interface BraidEventRow {
  id: number;
  weight: number;
  /** The effect of a potion in thousandths: of a hero's life, of a full charge, or of an enemy's life. */
  value: number;
  /** How often the player can use it until the copy begins again. 0 means without limit. */
  limitNum: number;
  desc: string;
  icon: string;
  /** The highest number that the player can carry. */
  maxNum: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    braidEvent: BraidEventRow;
  }
}

const rows: [weight: number, value: number, limitNum: number, desc: string, icon: string, maxNum: number][] =
  [
    [5000, 0, 0, "无事件", "item_101", 0],
    [1000, 500, 10, "获得生命药剂", "item_102", 99],
    [500, 2000, 10, "获得怒气药剂", "item_103", 99],
    [500, 1000, 10, "获得致命药剂", "", 99],
    [1500, 1, 0, "获得幻境商店次数", "", 99],
    [1500, 1, 0, "答题事件", "item_1098", 0],
    [1000, 1, 0, "发宝箱奖励", "", 0],
  ];

export const braidEvent = table(
  "braidEvent",
  ["id"],
  rows.map(([weight, value, limitNum, desc, icon, maxNum], index) => {
    return { id: index + 1, weight, value, limitNum, desc, icon, maxNum };
  }),
);
