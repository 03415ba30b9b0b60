import { table } from "#declarations/tables.ts";

/** A kind of intelligence task. The player sends heroes from the tavern to do it. */
export interface ExpeditionRow {
  id: number;
  name: string;
  /** 1 to 6. */
  quality: number;
  /** The required number of heroes, and the star that one of them must have. */
  cardNum: number;
  star: number;
  /** In seconds. */
  time: number;
  reward: string;
  /** The weight when tasks are drawn. */
  rate: number;
  /** In intelligence points: the price for sending heroes. */
  cost: string;
  /** In gold bars: the price for each remaining hour. */
  speedUpCost: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    expedition: ExpeditionRow;
  }
}

type Rewards = readonly [name: string, ...rewards: string[]][];

const [seeds, relics, road, match, desert] = [
  "守卫全球种子库",
  "调查史前遗迹",
  "重走英雄路",
  "对战共享AI",
  "治理沙漠",
];
const [pirates, beast, recruits] = ["消灭海盗团", "安顿狂暴巨兽", "新兵生存训练"];

/** Pieces of heroes of any camp and of single camps. The order is that of the tasks. */
const pieces = (star: number, count: number, camps: readonly number[]) =>
  camps.map((camp) => `30000_1${camp}0${star}00_${count}`);
const lost = (count: number): Rewards[number] => ["失踪的讨伐队", ...pieces(4, count, [9, 3, 1, 5, 4, 2, 6])];
const legacy = (count: number): Rewards[number] => ["英雄遗产", ...pieces(5, count, [9, 1, 2, 3, 5, 6, 4])];

interface Quality {
  /** The id of its first row. */
  first: number;
  cardNum: number;
  star: number;
  hours: number;
  rate: number;
  rewards: Rewards;
}

const qualities: readonly Quality[] = [
  {
    first: 1001,
    cardNum: 1,
    star: 2,
    hours: 2,
    rate: 4560,
    rewards: [
      [recruits, "30000_190300_20"],
      [seeds, "30000_20004_2"],
      [road, "30000_20012_1"],
      [match, "30000_20011_1"],
      [desert, "10000_1001_20"],
    ],
  },
  {
    first: 2002,
    cardNum: 2,
    star: 3,
    hours: 4,
    rate: 7000,
    rewards: [
      [recruits, "30000_190300_40"],
      [seeds, "30000_20004_5"],
      [road, "30000_20012_2"],
      [match, "30000_20011_3"],
      [desert, "10000_1001_30"],
    ],
  },
  {
    first: 3001,
    cardNum: 3,
    star: 3,
    hours: 6,
    rate: 2272,
    rewards: [
      [seeds, "30000_20004_7"],
      [road, "30000_20012_3"],
      [match, "30000_20011_5"],
      [desert, "10000_1001_80"],
      lost(10),
    ],
  },
  {
    first: 4001,
    cardNum: 3,
    star: 4,
    hours: 8,
    rate: 1363,
    rewards: [
      [seeds, "30000_20004_10"],
      [relics, "30000_20005_1"],
      [road, "30000_20012_6"],
      [desert, "10000_1001_150"],
      lost(30),
    ],
  },
  {
    first: 5001,
    cardNum: 4,
    star: 5,
    hours: 12,
    rate: 181,
    rewards: [
      [relics, "30000_20005_2"],
      [pirates, "30000_20009_1"],
      [beast, "30000_20013_1"],
      [desert, "10000_1001_300"],
      legacy(20),
    ],
  },
  {
    first: 6001,
    cardNum: 4,
    star: 5,
    hours: 16,
    rate: 18,
    rewards: [
      [relics, "30000_20005_5"],
      [pirates, "30000_20009_2"],
      [beast, "30000_20013_2"],
      [desert, "10000_1001_500"],
      legacy(40),
    ],
  },
];

export const expedition = table(
  "expedition",
  ["id"],
  qualities.flatMap(({ first, cardNum, star, hours, rate, rewards }, index) =>
    rewards
      .flatMap(([name, ...texts]) => texts.map((reward) => ({ name, reward })))
      .map(({ name, reward }, place) => ({
        id: first + place,
        name,
        quality: index + 1,
        cardNum,
        star,
        time: 3600 * hours,
        reward,
        rate,
        cost: "10000_1015_2000",
        speedUpCost: "10000_1001_10",
      })),
  ),
);
