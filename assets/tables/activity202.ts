import { table } from "#declarations/tables.ts";

/** A day of the sign-in. The player takes the days in order, no matter what the date is. */
export interface SignInRow {
  id: number;
  month: number;
  day: number;
  reward: string;
  /** The hero of the month. */
  dragonBones: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity202: SignInRow;
  }
}

/** A player who signs in on 28 days of a month gets all pieces of its hero. */
const heroes = [10506, 20505, 30508, 40503, 50505, 60502, 10502, 20506, 30505, 40507, 50507, 60505];
const daysOfPieces = [3, 7, 14, 21, 28];
const pieces = 10;

/** The rewards of the other days. They repeat. */
const small = [
  "10000_1001_60",
  "30000_20004_1",
  "10000_1002_100000",
  "30000_2004_20",
  "10000_1014_100000",
  "30000_20001_10",
];
const rewardOf = (day: number, hero: number) =>
  daysOfPieces.includes(day) ? `30000_${100_000 + hero}_${pieces}` : small[(day - 1) % small.length]!;

const leapYear = 2024;

export const activity202 = table(
  "activity202",
  ["id"],
  heroes.flatMap((hero, index) => {
    const month = index + 1;
    const length = new Date(leapYear, month, 0).getDate();
    return Array.from({ length }, (_, place) => {
      const day = place + 1;
      return { id: 1000 * month + day, month, day, reward: rewardOf(day, hero), dragonBones: hero };
    });
  }),
);
