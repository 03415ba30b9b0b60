import { table } from "#declarations/tables.ts";
import { activityDropGiftI, rightsOfGifts } from "./activityDropGiftI.ts";

/** A privilege that is sold separately. */
export interface RechargeRightRow {
  id: number;
  name: string;
  /** The goods in the order, 0 for privileges that cost gold bars. */
  pay: number;
  /** The price in gold bars ("0" if it costs money), and the price in yuan. */
  zs: string;
  rmb: number;
  /** The things that come with it. */
  drop: string;
  /** In days: how long it lasts. 0 means forever. */
  reset: number;
  /** The text that describes its benefits. */
  text: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    rechargeRight: RechargeRightRow;
  }
}

/** This one also appears below the dialog for quick explorations. */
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
