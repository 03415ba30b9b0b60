/*
 * Builds the league's rewards from the grades in `guildGradingIntegral`, where id 1 is the
 * highest. Three blocks follow each other: reaching a grade for the first time, holding a grade at
 * the end, and places within a group of grades. The ids run on through the blocks, so a further
 * grade or place shifts the later ids.
 */
import { LeagueAward } from "#declarations/guildLeague.ts";
import { table } from "#declarations/tables.ts";
import { gradeGroups, guildGradingIntegral } from "./guildGradingIntegral.ts";

/** A reward of the guild league. */
export interface GuildGradingAwardRow {
  id: number;
  /** The grade. For places, it is the group of grades. */
  grading: number;
  type: LeagueAward;
  /** A place, or the first and the last one joined by "_". */
  params: string;
  award: string;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildGradingAward: GuildGradingAwardRow;
  }
}

const grades = guildGradingIntegral.rows;
const lowest = grades.length;
const rounded = (value: number, unit: number) => unit * Math.round(value / unit);

/** The lowest grade has no reward, because every guild begins there. */
function firstReach(grade: number): string {
  // Counts the steps up from the second lowest grade. With 20 grades, grade 19 gives 0 and
  // 1,000,000 gold, and grade 1 gives 18 and 3,000,000.
  const above = lowest - 1 - grade;
  if (above < 0) return "0";
  const gold = rounded(1_000_000 + (2_000_000 * above) / (lowest - 2), 50_000);
  return `10000_1001_${50 + 25 * above},10000_1002_${gold},10000_1042_${300 + 50 * above}`;
}

function atEnd(grade: number, group: number): string {
  const coins = `10000_1042_${rounded(2000 + (10_000 * (lowest - grade)) / (lowest - 1), 100)}`;
  // Groups 1001 to 1004 get 4 boxes down to 1; lower groups get only coins.
  const boxes = 1005 - group;
  return boxes > 0 ? `${coins},30000_20060_${boxes}` : coins;
}

/**
 * Each later entry pays 100 coins less. The last one in the lowest group still gets 1800 − 900 −
 * 600 = 300.
 */
const places = ["1", "2", "3", "4", "5_11", "12_21", "22_51"];

const awards: Omit<GuildGradingAwardRow, "id">[] = [
  ...grades.map(({ id, name }) => ({
    grading: id,
    type: LeagueAward.firstReach,
    params: "0",
    award: firstReach(id),
    name,
  })),
  ...grades.map(({ id, group, name }) => ({
    grading: id,
    type: LeagueAward.grade,
    params: "0",
    award: atEnd(id, group),
    name,
  })),
  ...gradeGroups.flatMap(([name], group) =>
    places.map((params, place) => ({
      grading: 1001 + group,
      type: LeagueAward.place,
      params,
      name,
      award: `10000_1042_${1800 - 150 * group - 100 * place},10000_1002_${570_000 - 50_000 * group - 30_000 * place}`,
    })),
  ),
];

export const guildGradingAward = table(
  "guildGradingAward",
  ["id"],
  awards.map((award, index) => ({ id: index + 1, ...award })),
);
