import { table } from "#declarations/tables.ts";
import { chapterCount } from "./bloodDungeonGroup.ts";

/** A stage of the blood dungeon. */
export interface BloodDungeonRow {
  id: number;
  /** The monster group. */
  unitId: number;
  nextId: number;
  /** The chapter. */
  group: number;
  /** 1 for the last stage of a chapter. */
  type: number;
  passAward: string;
  /** The recommended fight power. */
  power: number;
  /** Its three stars, each with a row of `bloodContidtion`: "1_1001,2_2001,3_3101". */
  condition: string;
  map: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodDungeon: BloodDungeonRow;
  }
}

const stagesOfChapter = 10;
const stageCount = chapterCount * stagesOfChapter;
const [firstStage, firstGroup] = [10_001, 10_160];
const grounds = 12;

/** Slightly less than the enemies' power. It grows faster towards the end. */
const powerOf = (index: number) => 100 * Math.round((13_000 + 164 * index + 0.972 * index ** 2) / 100);

const [camps, jobs] = [6, 5];
/**
 * The conditions for the second star are about the player's lineup. Each chapter has several kinds, given by their
 * first condition and the number of choices.
 */
const lineups = [
  [
    [2001, camps],
    [2201, jobs],
    [2321, jobs],
  ],
  [
    [2011, camps],
    [2211, jobs],
    [2101, camps],
    [2311, jobs],
  ],
  [
    [2021, camps],
    [2211, jobs],
    [2111, camps],
    [2301, jobs],
  ],
  [
    [2031, camps],
    [2221, jobs],
    [2121, camps],
    [2301, jobs],
  ],
  [
    [2041, camps],
    [2221, jobs],
    [2121, camps],
    [2391, jobs],
  ],
] as const;
/** The conditions for the third star are about the course of the fight. */
const courses = [
  [3003, 3201, 3005],
  [3005, 3202, 3101],
  [3002, 3203, 3101],
  [3001, 3204, 3101],
  [3004, 3205, 3101],
] as const;

function conditionOf(index: number): string {
  const difficulty = Math.floor(index / stagesOfChapter / 10);
  const kinds = lineups[difficulty]!;
  const [first, choices] = kinds[index % kinds.length]!;
  const course = courses[difficulty]!;
  // The last stage of a chapter has the hardest of its three conditions.
  const isLast = index % stagesOfChapter === stagesOfChapter - 1;
  return `1_1001,2_${first + (index % choices)},3_${course[isLast ? 2 : index % 3]}`;
}

export const bloodDungeon = table(
  "bloodDungeon",
  ["id"],
  Array.from({ length: stageCount }, (_, index) => {
    const group = Math.floor(index / stagesOfChapter) + 1;
    const isLast = index === stageCount - 1;
    return {
      id: firstStage + index,
      unitId: firstGroup + index,
      nextId: isLast ? 0 : firstStage + index + 1,
      group,
      type: index % stagesOfChapter === stagesOfChapter - 1 ? 1 : 0,
      passAward: `30000_20043_${group},30000_20044_${Math.ceil(group / 10)}`,
      power: powerOf(index),
      condition: conditionOf(index),
      map: `battle_bg_${((group - 1) % grounds) + 1}.jpg`,
    };
  }),
);
