import { FindTreasureEvent } from "#declarations/boards.ts";
import { table } from "#declarations/tables.ts";

/** The rules of the treasure board. The code reads them by their position. */
export interface TreasureRuleRow {
  id: number;
  value: string;
  info: string;
}

/**
 * An event on a cell. The id is its `FindTreasureEvent`; `reward` is the reward of the event itself, and `weight` its
 * frequency.
 */
export interface TreasureEventRow {
  id: number;
  reward: string;
  weight: number;
}

/** A prize from a cell, a chest or the lucky draw. */
export interface TreasureItemRow {
  id: number;
  eventType: FindTreasureEvent;
  item: string;
  /** One weight for each level of the board. */
  weight: string;
}

export interface TreasureLevelRow {
  id: number;
  /** The experience for the next level. */
  exp: number;
  awardRate: number;
  /** The number of dice that the player can buy per day. */
  buyNum: number;
}

/** A possible result of the lucky compass. */
export interface TreasureRewardRow {
  id: number;
  item: string;
  weight: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    findTreasureBase: TreasureRuleRow;
    findTreasureEvent: TreasureEventRow;
    findTreasureItems: TreasureItemRow;
    findTreasureLv: TreasureLevelRow;
    findTreasureReward: TreasureRewardRow;
  }
}

const rules: readonly [value: string, info: string][] = [
  ["30", "ordinary dice at which no more come by themselves"],
  ["0,12", "when dice come, by the hours of a day"],
  ["5", "how many come"],
  ["5", "experience for each die thrown, remote ones too"],
  ["10000_1001_20", "price of a die"],
  ["20", "cells kept before and behind the hero"],
  ["5", "dice at the beginning"],
  ["50", "throws that make a lucky compass"],
];

export const findTreasureBase = table(
  "findTreasureBase",
  ["id"],
  rules.map(([value, info], index) => ({ id: index + 1, value, info })),
);

const { EMPTY, HERO_EXP, ITEMS, DRAW_AWARD, REWARD_BOX1, REWARD_BOX2, FORK_ROAD } = FindTreasureEvent;

const lying: Partial<Record<FindTreasureEvent, string>> = {
  [EMPTY]: "10000_1002_500",
  [HERO_EXP]: "10000_1014_50000",
};

export const findTreasureEvent = table(
  "findTreasureEvent",
  ["id"],
  Array.from({ length: FORK_ROAD }, (_, index) => {
    const id: FindTreasureEvent = index + 1;
    return { id, reward: lying[id] ?? "0", weight: id === FORK_ROAD ? 20 : 100 };
  }),
);

/** The experience for each level. */
const experience = [
  50, 150, 300, 550, 950, 1600, 2650, 4350, 7100, 11_550, 18_750, 30_450, 49_350, 79_950, 129_450, 209_550,
  339_150, 548_850, 888_150, 1_437_150,
];

export const findTreasureLv = table(
  "findTreasureLv",
  ["id"],
  experience.map((exp, index) => {
    const id = index + 1;
    return { id, exp, awardRate: 1, buyNum: 4 + Math.ceil(id / 2) };
  }),
);

/** A prize with its weight on the first and on the last level. Better prizes become more likely with the level. */
type Prize = readonly [item: string, first: number, last: number];

const prizes: readonly (readonly [FindTreasureEvent, ...Prize[]])[] = [
  [
    ITEMS,
    ["10000_1002_20000", 100, 40],
    ["30000_2004_8", 100, 60],
    ["30000_2024_2", 100, 80],
    ["30000_20001_2", 100, 80],
    ["30000_2021_1", 60, 100],
    ["30000_2022_1", 60, 100],
    ["30000_20043_4", 60, 100],
    ["30000_20003_1", 20, 80],
    ["30000_20011_1", 20, 80],
  ],
  [
    DRAW_AWARD,
    ["10000_1002_60000", 100, 60],
    ["10000_1014_60000", 100, 60],
    ["30000_2004_20", 100, 80],
    ["30000_20001_4", 100, 100],
    ["30000_2024_5", 80, 100],
    ["30000_20011_1", 80, 100],
    ["30000_20004_1", 40, 80],
    ["30000_2070_1", 30, 60],
    ["30000_20012_1", 20, 50],
    ["10000_1001_50", 10, 30],
    ["30000_20002_1", 8, 30],
    ["30000_20005_1", 4, 16],
  ],
  [
    REWARD_BOX1,
    ["10000_1002_60000,30000_2004_5", 100, 60],
    ["30000_2021_2,30000_2022_1", 100, 100],
    ["30000_2024_5,30000_20001_2", 100, 100],
    ["30000_20004_1", 40, 80],
    ["30000_20012_1", 15, 40],
    ["30000_20002_1", 5, 25],
  ],
  [
    REWARD_BOX2,
    ["10000_1014_80000,30000_20001_2", 100, 60],
    ["30000_20043_8,30000_2024_3", 100, 100],
    ["30000_20003_1,30000_20011_1", 80, 100],
    ["30000_2071_1", 40, 70],
    ["10000_1001_60", 15, 40],
    ["30000_20005_1", 4, 16],
  ],
];

const levels = experience.length;
const weightsOf = (first: number, last: number) =>
  experience.map((_, index) => Math.round(first + ((last - first) * index) / (levels - 1))).join();

export const findTreasureItems = table(
  "findTreasureItems",
  ["id"],
  prizes.flatMap(([eventType, ...all]) =>
    all.map(([item, first, last], index) => {
      return { id: 100 * eventType + index + 1, eventType, item, weight: weightsOf(first, last) };
    }),
  ),
);

const compass: readonly [item: string, weight: number][] = [
  ["30000_20004_5", 100],
  ["30000_20001_40", 100],
  ["30000_2004_200", 100],
  ["10000_1014_600000", 100],
  ["30000_20012_4", 80],
  ["30000_20005_1", 80],
  ["30000_20002_4", 60],
  ["10000_1001_200", 30],
];

export const findTreasureReward = table(
  "findTreasureReward",
  ["id"],
  compass.map(([item, weight], index) => ({ id: index + 1, item, weight })),
);
