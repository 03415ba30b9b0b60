import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { textOf } from "./item.ts";
import { priceIn } from "./shops/worth.ts";

/** A prize on the black market. */
export interface MarketPrizeRow {
  id: number;
  /** 1 for silver coins, 2 for gold coins. */
  type: number;
  /** The displayed prize, and the things that come with it. */
  items: string;
  weightValue: number;
  /** 1 for prizes that can be won only once until the prizes are renewed, otherwise 0. */
  limitNum: number;
  /** The price of a draw. */
  cost: string;
}

/** The price in gold bars for renewing the prizes. */
export interface MarketRenewalRow {
  id: number;
  zs: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity201: MarketPrizeRow;
    wishPoor: MarketRenewalRow;
  }
}

const { DIADOM: bars, GOLD: diamonds, CARD_EXP: experience, BLACK_MARKET_HB: points, BADGE } = MoneyType;
const { putongheyue: contract, gaojiheyue: better, wangpaiheyue: ace, JinShenLing: order } = MoneyType;
const { JinShenZhenming: certificate, gongjidanbai: attack, shengmingdanbai: life } = MoneyType;
const { LUCKY_HB_1: silver, LUCKY_HB_2: gold, TEACHER_LEARN_TICKET: lesson } = MoneyType;
const [medalStone, medalBox, core, battery, bloodCore, bloodRelic] = [
  20_031, 20_117, 20_023, 20_022, 20_044, 20_045,
];
const [veteranGear, generalGear, chosenFour, chosenFive] = [20_122, 20_123, 22_208, 20_208];
const [anyFive, best] = [190_500, 180_500];

type Prize = readonly [item: number, count: number];

interface Pool {
  coin: number;
  /** The points that every draw brings in addition. The shop of the market accepts them. */
  points: number;
  /** Two of these are on display. Each can be won once. */
  rare: readonly Prize[];
  /** Six of these are on display. */
  common: readonly Prize[];
}

const pools: readonly Pool[] = [
  {
    coin: silver,
    points: 10,
    rare: [
      [chosenFour, 1],
      [better, 2],
      [generalGear, 1],
      [ace, 1],
      [medalBox, 1],
      [gold, 2],
    ],
    common: [
      [bars, 40],
      [diamonds, 120_000],
      [experience, 120_000],
      [contract, 1],
      [certificate, 8],
      [BADGE, 40],
      [medalStone, 4],
      [attack, 4],
      [life, 4],
      [battery, 8],
      [bloodCore, 4],
      [silver, 1],
    ],
  },
  {
    coin: gold,
    points: 40,
    rare: [
      [chosenFive, 1],
      [ace, 5],
      [best, 15],
      [generalGear, 4],
      [medalBox, 6],
      [order, 30],
    ],
    common: [
      [bars, 140],
      [diamonds, 420_000],
      [experience, 420_000],
      [better, 1],
      [anyFive, 2],
      [order, 2],
      [core, 5],
      [medalStone, 14],
      [bloodRelic, 1],
      [veteranGear, 1],
      [lesson, 3],
      [gold, 1],
    ],
  },
];

/**
 * The more valuable a prize is, the rarer it is. So a draw is always worth about the price of its coin, no matter
 * which prizes are on display.
 */
const weightOf = ([item, count]: Prize) => Math.round(100_000 / priceIn(bars, item, count, false));

export const activity201 = table(
  "activity201",
  ["id"],
  pools.flatMap(({ coin, points: extra, rare, common }, index) => {
    const row = ([item, count]: Prize, limitNum: number, place: number): MarketPrizeRow => ({
      id: 100 * (index + 1) + place,
      type: index + 1,
      items: `${textOf(item, count)},${textOf(points, extra)}`,
      weightValue: weightOf([item, count]),
      limitNum,
      cost: textOf(coin, 1),
    });
    return [
      ...rare.map((prize, place) => row(prize, 1, place + 1)),
      ...common.map((prize, place) => row(prize, 0, place + 51)),
    ];
  }),
);

export const wishPoor = table(
  "wishPoor",
  ["id"],
  [
    { id: 1, zs: 20 },
    { id: 2, zs: 50 },
  ],
);
