import { table } from "#declarations/tables.ts";

/** A box that opens at a certain number of points. */
export interface AwardBaseRow {
  id: number;
  /** The kind of points. */
  type: number;
  /** The required number of points. */
  params: string;
  awards: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    awardBase: AwardBaseRow;
  }
}

type Box = readonly [points: number, awards: string];

const steps = (count: number, first: number, step: number) =>
  Array.from({ length: count }, (_, index) => first + step * index);

/** The rewards for everybody when a player is the first to reach a target. After every fifth target, they grow. */
const firsts = (targets: readonly number[]): Box[] =>
  targets.map((target, index) => {
    const worth = 1 + Math.floor(index / 5);
    return [target, `10000_1001_${10 + 10 * worth},30000_20001_${10 * worth}`];
  });

/** The targets for the power of a player's best hero. */
const heroPowers = steps(30, 100_000, 100_000);

/** The rewards for the places in a race. Each bound is the last place of its range. */
const places = (bounds: readonly number[], prizes: readonly string[]): Box[] =>
  bounds.map((bound, index) => [bound, prizes[index]!]);

const greatRace = [
  "10000_1001_500,30000_20009_4",
  "10000_1001_400,30000_20009_3",
  "10000_1001_300,30000_20009_2",
  "10000_1001_200,30000_20009_1",
  "10000_1001_100,30000_20005_1",
  "10000_1001_50,30000_20004_2",
];
const smallRace = [
  "10000_1001_200,30000_20009_1",
  "10000_1001_160,30000_20005_2",
  "10000_1001_120,30000_20005_1",
  "10000_1001_80,30000_20004_4",
  "10000_1001_60,30000_20004_3",
  "10000_1001_40,30000_20004_2",
];

/** By type. */
const boxes: Record<number, readonly Box[]> = {
  // The tasks of a day
  1: [
    [25, "10000_1001_20"],
    [50, "30000_20004_2"],
    [75, "10000_1001_30,10000_1014_10000"],
    [100, "30000_20005_1,30000_20012_1"],
  ],
  // The tasks of a week
  2: [
    [25, "10000_1001_50"],
    [50, "30000_20004_5"],
    [75, "10000_1001_100,10000_1002_50000"],
    [100, "30000_20005_3,30000_20013_1"],
  ],
  // The two events in a player's first seven days
  3: [
    [20, "30000_20004_3"],
    [50, "10000_1001_100"],
    [70, "30000_20004_5"],
    [100, "30000_20005_5"],
  ],
  8: [
    [20, "30000_20004_3"],
    [50, "10000_1001_100"],
    [70, "30000_20004_5"],
    [100, "30000_20005_5"],
  ],
  // The number of challenges in a round of the arena
  4: [
    [10, "30000_20003_5"],
    [20, "30000_20005_1"],
    [35, "30000_20005_1"],
    [50, "30000_20013_1"],
    [70, "30000_20013_1"],
    [90, "30000_20009_1"],
    [120, "30000_20009_1"],
  ],
  // Records: total power, chapters, tower, and the best hero of each camp
  9: firsts([
    ...steps(8, 300_000, 100_000),
    ...steps(5, 1_200_000, 200_000),
    ...steps(28, 2_500_000, 500_000),
  ]),
  10: firsts(steps(16, 30, 40)),
  11: firsts([...steps(15, 100, 50), 900]),
  ...Object.fromEntries([12, 13, 14, 15, 16, 19].map((type) => [type, firsts(heroPowers)])),
  // The draws on the black market, for silver and for gold coins
  5: [
    [100, "10000_1001_50"],
    [300, "30000_20012_2"],
    [500, "30000_20005_1"],
    [700, "30000_20009_1"],
    [1000, "30000_22208_2"],
  ],
  6: [
    [100, "10000_1001_200"],
    [300, "30000_20013_2"],
    [500, "30000_20009_2"],
    [700, "30000_20002_30"],
    [1000, "30000_20208_1"],
  ],
  // Races for total power, for the heroes of each camp, and between guilds. Then follow those for recruitment and
  // other deeds
  20: places([1, 3, 5, 10, 20, 100], greatRace),
  ...Object.fromEntries(
    [21, 22, 23, 24, 25, 26].map((type) => [type, places([1, 2, 3, 4, 5, 10], smallRace)]),
  ),
  30: places([1, 2, 3, 5, 10, 20], smallRace),
  ...Object.fromEntries([31, 32, 33].map((type) => [type, places([1, 3, 5, 10, 20, 100], greatRace)])),
  // Summoning blood weapons
  27: [
    [40, "30000_20043_80"],
    [80, "30000_20043_80"],
    [140, "30000_20043_120"],
    [200, "30000_20301_1"],
  ],
  // Places in the endless tower, by the last place of each range
  28: [
    [1, "10000_1001_80,30000_2078_12"],
    [2, "10000_1001_70,30000_2078_10"],
    [3, "10000_1001_60,30000_2078_8"],
    [10, "10000_1001_50,30000_2078_6"],
    [20, "10000_1001_40,30000_2078_4"],
    [50, "10000_1001_30,30000_2077_60"],
    [100, "10000_1001_25,30000_2077_40"],
    [9999, "10000_1001_20,30000_2077_20"],
  ],
  // The time-and-space rift
  29: [
    [3, "30000_200500_5,30000_20001_200,30000_22208_1"],
    [5, "30000_200500_5,30000_20001_300,30000_22212_1"],
    [10, "30000_200500_5,30000_20001_500,30000_22224_1"],
    [15, "30000_200500_5,30000_20001_1000,30000_22226_1"],
    [20, "30000_200500_5,30000_20001_1500,30000_22228_1"],
  ],
};

export const awardBase = table(
  "awardBase",
  ["id"],
  Object.entries(boxes).flatMap(([type, list]) =>
    list.map(([points, awards], index) => ({
      id: 10_000 * Number(type) + index + 1,
      type: Number(type),
      params: String(points),
      awards,
    })),
  ),
);
