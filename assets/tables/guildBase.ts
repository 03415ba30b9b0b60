/*
 * Holds the rules of the guild as numbered texts, so that prices, limits, times and lists fit into
 * one table. The entries are written as tuples and become rows in the last statement. Entry 46 is
 * joined from the computed list of guardians, so that list must exist before the tuples.
 */
import { table } from "#declarations/tables.ts";

/** A constant of the guild as text. It contains a number, a list, or goods. */
export interface GuildBaseRow {
  id: number;
  /**
   * The id decides how the text must be read: 10 holds a plain number, 29 an hour and a minute,
   * and 42 three prices separated by ";".
   */
  value: string;
  /** A note for people who tune the game. */
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildBase: GuildBaseRow;
  }
}

/**
 * Each text joins a guardian's number and its first row. Pages lie 1000 apart and the guardians of
 * a page 100 apart: index 7 is the third on the second page, which gives 2000 + 200 and the text
 * "8_2200".
 */
const guardians = Array.from({ length: 15 }, (_, index) => {
  // Each page has five of them.
  const first = 1000 * (Math.floor(index / 5) + 1) + 100 * (index % 5);
  return `${index + 1}_${first}`;
});

/**
 * The ids are written out, so moving an entry does not change its id. Units differ between
 * entries: 13 counts hours but 21 seconds, and 26 is in percent while 48 is in thousandths, so
 * 1200 means 1.2 times. Entries 42 to 44 list the three gifts in the same order, so a gift must
 * keep its position in each.
 */
const constants: readonly [id: number, value: string, desc: string][] = [
  [1, "10000_1002_20000", "price of the first donation"],
  [2, "10000_1001_100", "price of the second"],
  [3, "10000_1001_300", "price of the third"],
  [4, "10000_1042_100,80000_8001_50", "what the first donation brings: coins, and experience of the guild"],
  [5, "10000_1042_250,80000_8001_100", "the second"],
  [6, "10000_1042_800,80000_8001_200", "the third"],
  [7, "10000_1001_100", "price of a new guild"],
  [8, "1", "VIP level that may found one"],
  [9, "10000_1001_500", "price of an impeachment"],
  [10, "7", "days without the leader before it"],
  [11, "24", "hours in which members vote"],
  [12, "10000_1001_500", "price of another name"],
  [13, "24", "hours before the next one"],
  [14, "10", "red packets that a member sends a day"],
  [15, "10", "red packets that he opens"],
  [16, "18", "player level that opens the guild"],
  [17, "5", "members that may be sent away a day"],
  [18, "0,10000,50000,100000,500000", "powers that a guild may ask of applicants"],
  [19, "24", "hours after the founding before another leads"],
  [20, "0", "hours after leaving before founding"],
  [21, "1800", "seconds after leaving before joining or founding"],
  [22, "10000_1001_50", "price of an inspiration against the guild's boss"],
  [23, "100", "thousandths of damage that it adds"],
  [24, "5", "inspirations at a time"],
  [25, "3600", "seconds for which they last"],
  [26, "50", "votes in a hundred that end a leadership"],
  [27, "5", "members who must vote"],
  [28, "1_3_5", "days of the week with a league match"],
  [29, "12,0", "when it begins: hour and minute"],
  [30, "20,0", "when it ends"],
  [31, "3,2,5", "guild level, days of activity and active members that it takes"],
  [32, "10", "groups of the matches"],
  [33, "2", "attacks of each member"],
  [34, "10000_1042_120,10000_1002_50000|10000_1042_50,10000_1002_20000", "for an attack won, and lost"],
  [35, "80_110_140,20,40_55_70", "score of a win by difficulty, of a win on ruins, of a defeat"],
  [36, "15", "most strengthenings of a side"],
  [37, "201_2_10,202_2_10", "what each gives"],
  [38, "10062001", "drop of a box after a match won"],
  [39, "10062002", "after a match lost"],
  [40, "20_25,16_22", "score of the guild for a match won, and lost"],
  [41, "1", "day of the month on which a season ends"],
  [42, "10000_1002_20000;10000_1001_100;30000_20061_100", "prices of the gifts to a guardian"],
  [43, "10000_1042_100;10000_1042_200;10000_1042_300", "what they pay the member"],
  [44, "10;20;30", "experience of the guardian"],
  [45, "0", "seconds before another gift"],
  [46, guardians.join(), "the guardians, each with its first row"],
  [47, "1,-1,-1", "gifts of each kind a day; -1 for any number"],
  [48, "1200", "wage of the leader in thousandths"],
  [49, "1100", "wage of his deputies"],
];

export const guildBase = table(
  "guildBase",
  ["id"],
  constants.map(([id, value, desc]) => ({ id, value, desc })),
);
