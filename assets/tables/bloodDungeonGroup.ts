import { table } from "#declarations/tables.ts";

/** A chapter of the blood dungeon. */
export interface BloodDungeonGroupRow {
  id: number;
  nextId: number;
  /** The numbers of stars that open the three boxes. */
  star: string;
  /** The contents of the boxes, joined by ";". */
  drop: string;
  name: string;
  /** The arrangement of the stages on the map. */
  formation: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodDungeonGroup: BloodDungeonGroupRow;
  }
}

export const chapterCount = 48;
const maps = 3;

function boxesOf(chapter: number): string {
  const half = 5 * Math.ceil(chapter / 2);
  return [
    `30000_20044_5,30000_20043_${20 + half}`,
    `10000_1001_200,30000_20043_${45 + 5 * chapter}`,
    `30000_20045_3,10000_1001_300,30000_20043_${10 + half}`,
  ].join(";");
}

export const bloodDungeonGroup = table(
  "bloodDungeonGroup",
  ["id"],
  Array.from({ length: chapterCount }, (_, index) => ({
    id: index + 1,
    nextId: (index + 2) % (chapterCount + 1),
    star: "10,20,30",
    drop: boxesOf(index + 1),
    name: `第${index + 1}章`,
    formation: index % maps,
  })),
);
