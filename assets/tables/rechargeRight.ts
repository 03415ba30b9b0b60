import { table } from "#declarations/tables.ts";
import { activityDropGiftI, rightsOfGifts } from "./activityDropGiftI.ts";

/** A privilege that is bought by itself. */
export interface RechargeRightRow {
  id: number;
  name: string;
  /** The goods that are ordered for it, 0 for what gold bars buy. */
  pay: number;
  /** The price in gold bars, "0" for what costs money, and that in yuan. */
  zs: string;
  rmb: number;
  /** What comes with it. */
  drop: string;
  /** After how many days it ends, 0 for never. */
  reset: number;
  /** The text that tells what it is good for. */
  text: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    rechargeRight: RechargeRightRow;
  }
}

/** It also hangs below the dialog of quick explorations. */
const quick = activityDropGiftI.rows.find(({ id }) => rightsOfGifts[id] === 2)!;

const goldBars = (count: number) => `10000_1001_${count}`;

export const rechargeRight = table(
  "rechargeRight",
  ["id"],
  [
    {
      id: 1,
      name: "招募特权礼包",
      pay: 3001,
      zs: "0",
      rmb: 68,
      reset: 0,
      text: "861",
      drop: `${goldBars(680)},30000_20009_5`,
    },
    {
      id: 2,
      name: "快速决战礼包",
      pay: quick.pay,
      zs: "0",
      rmb: quick.price,
      reset: 30,
      text: "862",
      drop: quick.drop,
    },
    {
      id: 3,
      name: "情报特权",
      pay: 0,
      zs: goldBars(300),
      rmb: 0,
      reset: 0,
      text: "859",
      drop: "30000_20003_10,10000_1002_50000",
    },
    {
      id: 4,
      name: "高级情报特权",
      pay: 0,
      zs: goldBars(680),
      rmb: 0,
      reset: 0,
      text: "860",
      drop: "30000_20003_20,10000_1002_100000",
    },
  ],
);
