import { table } from "#declarations/tables.ts";

/** The reward for a number of days with a payment. */
export interface RechargeDaysRow {
  /** The number of days. */
  id: number;
  /** In yuan: the payment that a day requires. */
  limitPrice: number;
  param: number;
  award: string;
  /** It contains the number of days. */
  name: string;
}

/** The gift for everybody when the whole server has bought a certain amount. */
export interface AllGiftRow {
  id: number;
  param: number;
  /** The gift for everybody, and the one for players who have bought something. */
  reward1: string;
  reward2: string;
}

/** A period with a great reward for payments on enough days. */
export interface DailyRechargeRow {
  nper: number;
  /** In fen: the payment that a day requires. */
  pay: number;
  drop: number;
  /** The length of the period in days, and the required number of days with a payment. */
  Day: number;
  continuedDay: number;
  finalDrop: number;
  /** 1 if the great reward is a hero. */
  type: number;
}

/** The reward for a total amount of payments. */
export interface RechargeTotalRow {
  id: number;
  /** In yuan. */
  param: number;
  award: string;
  name: string;
}

/** A day of the rewards for the first payments. */
export interface FirstRechargeRow {
  id: number;
  /** The number of the tier. */
  type: number;
  day: number;
  /** In yuan: the payment that the tier requires. */
  minRmb: number;
  award: string;
}

/** The reward for one more day with a payment. */
export interface ContinuousRechargeRow {
  id: number;
  day: number;
  /** In yuan: the payment that a day requires. */
  minRmb: number;
  award: string;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity312: RechargeTotalRow;
    activity314: FirstRechargeRow;
    activity315: ContinuousRechargeRow;
    activity311: RechargeDaysRow;
    activity212: AllGiftRow;
    fristRechargeDaily: DailyRechargeRow;
  }
}

const goods = (bars: number, item: number, count: number) => `10000_1001_${bars},30000_${item}_${count}`;
const [contracts, better, aces, stars, chooseFour, chooseFive] = [
  20_004, 20_005, 20_009, 2065, 22_208, 22_212,
];

const days = [
  goods(60, contracts, 3),
  goods(80, contracts, 5),
  goods(100, better, 1),
  goods(120, stars, 10),
  goods(150, better, 3),
  goods(180, chooseFour, 1),
  goods(300, aces, 5),
];

export const activity311 = table(
  "activity311",
  ["id"],
  days.map((award, index) => ({
    id: index + 1,
    limitPrice: 6,
    param: index + 1,
    award,
    name: `累计充值${index + 1}天`,
  })),
);

const gifts: readonly [param: number, free: string, more: string][] = [
  [3, "30000_20004_1", goods(30, contracts, 2)],
  [6, "30000_20004_1", goods(40, contracts, 3)],
  [10, "30000_20004_2", goods(50, stars, 3)],
  [15, "10000_1001_30", goods(60, better, 1)],
  [20, "30000_20004_3", goods(80, stars, 8)],
  [30, "10000_1001_50", goods(100, better, 2)],
  [50, "30000_20005_1", goods(200, chooseFour, 1)],
];

export const activity212 = table(
  "activity212",
  ["id"],
  gifts.map(([param, reward1, reward2], index) => ({ id: index + 1, param, reward1, reward2 })),
);

const periods = 5;

export const fristRechargeDaily = table(
  "fristRechargeDaily",
  ["nper"],
  Array.from({ length: periods }, (_, index) => ({
    nper: index + 1,
    pay: 3000,
    Day: 7,
    continuedDay: 5,
    type: index % 2 ? 0 : 1,
    drop: 313_001 + index,
    finalDrop: 313_101 + index,
  })),
);

const totals: readonly [param: number, award: string][] = [
  [50, goods(100, contracts, 3)],
  [100, goods(200, contracts, 6)],
  [200, goods(300, better, 2)],
  [500, goods(600, stars, 20)],
  [800, goods(800, better, 5)],
  [1000, goods(1000, chooseFour, 1)],
  [2000, goods(2000, aces, 8)],
  [5000, goods(4000, chooseFive, 1)],
  [7000, goods(5000, stars, 100)],
  [10_000, goods(8000, chooseFive, 2)],
];

export const activity312 = table(
  "activity312",
  ["id"],
  totals.map(([param, award], index) => ({ id: index + 1, param, award, name: `累计充值${param}元` })),
);

/** The first payment brings a hero, and the second tier a better one. */
const tiers: readonly [minRmb: number, awards: string[]][] = [
  [
    6,
    [
      `60000_10505_1,30000_${contracts}_5`,
      `30000_${contracts}_5,10000_1002_100000`,
      `30000_${better}_1,10000_1002_150000`,
    ],
  ],
  [
    100,
    [
      `60000_10510_1,30000_${better}_2`,
      goods(100, contracts, 10),
      goods(100, stars, 10),
      goods(150, better, 2),
      goods(150, contracts, 15),
      goods(200, stars, 20),
      goods(300, aces, 3),
    ],
  ],
];

export const activity314 = table(
  "activity314",
  ["id"],
  tiers
    .flatMap(([minRmb, awards], tier) =>
      awards.map((award, place) => ({ type: tier + 1, day: place + 1, minRmb, award })),
    )
    .map((row, index) => ({ id: index + 1, ...row })),
);

export const activity315 = table(
  "activity315",
  ["id"],
  [
    goods(60, contracts, 3),
    goods(60, stars, 5),
    goods(100, contracts, 5),
    goods(100, better, 2),
    goods(120, stars, 15),
    goods(150, better, 3),
    goods(300, chooseFour, 1),
  ].map((award, index) => {
    return { id: index + 1, day: index + 1, minRmb: 6, award, name: `累计充值${index + 1}天` };
  }),
);
