import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { type InstructorPlan, instructors, instructorSkeleton } from "./heroes/instructors.ts";
import { medalIds, talentIds } from "./teacherAttribute.ts";

type Price = [kind: number, id: number, count: number];

/** An instructor and the road through the stages. The lists have an entry for each stage, which are numbered from 1. */
export interface TeacherTalRow {
  id: number;
  teacherName: string;
  from: string;
  /** The page of the window's controller "cSpe": the camp, or 0 for all. */
  show: number;
  dragonBones: string;
  talentID: number[];
  bonusID: number[];
  /** What a lesson costs. */
  cost: Price[][];
  /** Another instructor and the level that it must have; 0 for nobody. Behind the last stage there is none. */
  cond: [instructor: number, level: number][];
  /** How high all talents together can rise. */
  levelmax: number[];
  /** How many lessons make a level. */
  expmax: number[];
  /** The level at which the instructor graduates, and the next one comes. */
  complete: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    teacherTal: TeacherTalRow;
  }
}

const talents = 8;
/** Each stage with the level that a talent can reach, and the lessons that a level takes. */
const stages = [
  { cap: 1, lessons: 3 },
  { cap: 2, lessons: 4 },
  { cap: 4, lessons: 5 },
  { cap: 6, lessons: 6 },
  { cap: 8, lessons: 8 },
];
/** How far the next instructor must have come before a stage begins: half-way through the stage before. */
const demands = [0, 5, 13, 25, 41];

/** There is no stage 0. */
const byStage = <Value>(none: Value, values: readonly Value[]) => [none, ...values];

/** Later instructors ask for more. */
function lessonPrice(id: number, stage: number): Price[] {
  const tickets = stage + Math.floor((id - 1) / 2);
  return [
    [30_000, MoneyType.TEACHER_LEARN_TICKET, tickets],
    [10_000, MoneyType.GOLD, 50_000 * tickets],
  ];
}

function road(instructor: InstructorPlan): TeacherTalRow {
  const { id, name, from, camp } = instructor;
  const next = id < instructors.length ? id + 1 : 0;
  return {
    id,
    teacherName: name,
    from,
    show: camp ?? 0,
    dragonBones: instructorSkeleton(id),
    talentID: talentIds(instructor),
    bonusID: medalIds(instructor),
    cost: byStage(
      [],
      stages.map((_, index) => lessonPrice(id, index + 1)),
    ),
    cond: byStage(
      [0, 0],
      demands.map((level) => (level && next ? [next, level] : [0, 0])),
    ),
    levelmax: byStage(
      0,
      stages.map(({ cap }) => talents * cap),
    ),
    expmax: byStage(
      0,
      stages.map(({ lessons }) => lessons),
    ),
    // The first stage is done: every talent has been raised once since level 1.
    complete: talents + 1,
  };
}

export const teacherTal = table("teacherTal", ["id"], instructors.map(road));
