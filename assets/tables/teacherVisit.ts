import { table } from "#declarations/tables.ts";
import { instructors } from "./heroes/instructors.ts";

type Band = [lowest: number, highest: number];

/** An instructor on the page of visits. The happier he is, the better his cards are. */
export interface TeacherVisitRow {
  id: number;
  /** The number of the portrait. */
  photo: number;
  Satisfaction1: Band;
  Satisfaction2: Band;
  Satisfaction3: Band;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    teacherVisit: TeacherVisitRow;
  }
}

export const teacherVisit = table(
  "teacherVisit",
  ["id"],
  instructors.map(({ id }) => ({
    id,
    photo: id,
    Satisfaction1: [30, 1_000_000],
    Satisfaction2: [10, 29],
    Satisfaction3: [0, 9],
  })),
);
