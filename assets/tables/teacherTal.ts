import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { type InstructorPlan, instructors, instructorSkeleton } from "./heroes/instructors.ts";
import { medalIds, talentIds } from "./teacherAttribute.ts";

type Price = [kind: number, id: number, count: number];

/** An instructor with his stages. The lists have one entry for each stage; the first stage is 1. */
export interface TeacherTalRow {
  id: number;
  teacherName: string;
  from: string;
  /** The page of the window's controller "cSpe": the camp, or 0 for all. */
  show: number;
  dragonBones: string;
  talentID: number[];
  bonusID: number[];
  /** The price of a lesson. */
  cost: Price[][];
  /** The required level of another instructor; 0 for none. There is no entry after the last stage. */
  cond: [instructor: number, level: number][];
  /** The highest total level of all talents. */
  levelmax: number[];
  /** The number of lessons for a level. */
  expmax: number[];
  /** The level at which the instructor has finished his lessons. Then the next instructor comes. */
  complete: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    teacherTal: TeacherTalRow;
  }
}

const talents = 8;
/** For each stage: the highest level of a talent, and the number of lessons for a level. */
const stages = [
  { cap: 1, lessons: 3 },
  { cap: 2, lessons: 4 },
  { cap: 4, lessons: 5 },
  { cap: 6, lessons: 6 },
  { cap: 8, lessons: 8 },
];
/**
 * The level that the next instructor must have before a stage begins. It is reached half-way through his previous
 * stage.
 */
const demands = [0, 5, 13, 25, 41];

/** Adds an entry for stage 0, which does not exist. */
const byStage = <Value>(none: Value, values: readonly Value[]) => [none, ...values];

/** The lessons of later instructors cost more. */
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
    // The end of the first stage: the player has raised every talent once.
    complete: talents + 1,
  };
}

export const teacherTal = table("teacherTal", ["id"], instructors.map(road));
