import { table } from "#declarations/tables.ts";

/** A ranking in the races, in the order of the page. */
export interface RaceRow {
  id: number;
  /** The number of the ranking in requests to the server. */
  type: number;
  name: string;
  /** The rewards for its places: a `type` of `awardBase`. */
  awardBaseType: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity109: RaceRow;
    activity112: RaceRow;
  }
}

const boards = (list: readonly (readonly [name: string, type: number, awardBaseType: number])[]): RaceRow[] =>
  list.map(([name, type, awardBaseType], index) => ({ id: index + 1, type, name, awardBaseType }));

/** These compare how strong players and guilds are. */
export const activity109 = table(
  "activity109",
  ["id"],
  boards([
    ["总战力榜", 8, 20],
    ["军团战力榜", 18, 30],
    ["现代养成榜", 12, 21],
    ["征服养成榜", 13, 22],
    ["帝国养成榜", 14, 23],
    ["上古养成榜", 15, 24],
    ["史前养成榜", 16, 25],
    ["未来养成榜", 17, 26],
  ]),
);

/** These compare what they have done since the race began. */
export const activity112 = table(
  "activity112",
  ["id"],
  boards([
    ["高级招募榜", 53, 31],
    ["快速战斗榜", 54, 32],
    ["情报任务榜", 55, 33],
  ]),
);
