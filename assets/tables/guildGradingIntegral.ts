import { table } from "#declarations/tables.ts";

/** A grade in the guild league. The highest grade comes first. */
export interface GuildGradingIntegralRow {
  id: number;
  minIntegral: number;
  maxIntegral: number;
  group: number;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildGradingIntegral: GuildGradingIntegralRow;
  }
}

const highest = 9_999_999;

/** The lowest score of each grade, by group. The highest comes first. */
export const gradeGroups: readonly [name: string, scores: readonly number[]][] = [
  ["传奇", [2500, 2350, 2200, 2080, 1960]],
  ["尊师", [1860, 1760, 1660]],
  ["大师", [1580, 1500, 1420]],
  ["精英", [1350, 1300, 1250]],
  ["黄金", [1200, 1150, 1100]],
  ["白银", [1050, 1020]],
  ["黑铁", [0]],
];

const grades = gradeGroups.flatMap(([name, scores], index) =>
  scores.map((minIntegral, place) => ({
    minIntegral,
    group: 1001 + index,
    name: scores.length > 1 ? `${name}${scores.length - place}` : name,
  })),
);

export const guildGradingIntegral = table(
  "guildGradingIntegral",
  ["id"],
  grades.map((grade, index) => ({
    id: index + 1,
    maxIntegral: index ? grades[index - 1]!.minIntegral - 1 : highest,
    ...grade,
  })),
);
