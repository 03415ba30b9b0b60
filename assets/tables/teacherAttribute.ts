import { table } from "#declarations/tables.ts";
import { type InstructorPlan, instructors } from "./heroes/instructors.ts";

/** A talent or a medal of an instructor, with the values of its levels. */
export interface TeacherAttributeRow {
  id: number;
  name: string;
  ico: string;
  /** The camps whose heroes become stronger. An empty list means all camps. */
  race: number[];
  /** The attributes, for example "201:0". The levels determine the values. */
  attr: string;
  /** The level L adds a × L² + b × L + c, in hundredths of a percent. */
  param: [a: number, b: number, c: number];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    teacherAttribute: TeacherAttributeRow;
  }
}

type Kind = keyof typeof kinds;

/** The attribute, the name of the lesson and of the medal, and the growth. */
const kinds = {
  attack: [201, "强攻", "利刃徽章", 4, 16],
  life: [202, "体魄", "磐石徽章", 4, 16],
  defence: [203, "坚盾", "坚盾徽章", 4, 16],
  speed: [204, "身法", "疾风徽章", 2, 6],
  crit: [213, "要害", "鹰眼徽章", 2, 8],
  calm: [225, "沉着", "静水徽章", 2, 8],
  damage: [217, "杀招", "雷霆徽章", 2, 8],
  guard: [218, "护身", "守护徽章", 2, 8],
} as const;

/** Lessons for all heroes add half as much as lessons for a single camp. */
const forAll = 0.5;

const icon = (kind: Kind) => `ui://Teacher/lesson_${kind}`;

/** The ids of an instructor's talents begin with 101, 201 …, and those of his medals with 191, 291 …. */
const idOf = (instructor: number, place: number) => 100 * instructor + place;

const talentsOfCamp: readonly Kind[] = ["attack", "life", "defence", "crit", "guard"];
const talentsOfAll: readonly Kind[] = ["attack", "life", "damage"];
const everything = Object.keys(kinds) as Kind[];
const medals: readonly Kind[] = ["attack", "life", "guard"];

function talentsOf({ id, camp }: InstructorPlan): TeacherAttributeRow[] {
  const plans = camp
    ? [...talentsOfCamp.map((kind) => ({ kind, camp })), ...talentsOfAll.map((kind) => ({ kind, camp: 0 }))]
    : everything.map((kind) => ({ kind, camp: 0 }));
  return plans.map(({ kind, camp: only }, index) => {
    const [attribute, name, , b, c] = kinds[kind];
    const share = only ? 1 : forAll;
    return {
      id: idOf(id, index + 1),
      name: only ? name : `全军${name}`,
      ico: icon(kind),
      race: only ? [only] : [],
      attr: `${attribute}:0`,
      param: [0, share * b, share * c],
    };
  });
}

const medalsOf = ({ id }: InstructorPlan) =>
  medals.map((kind, index): TeacherAttributeRow => {
    const [attribute, , name, b, c] = kinds[kind];
    return {
      id: idOf(id, 91 + index),
      name,
      ico: icon(kind),
      race: [],
      attr: `${attribute}:0`,
      param: [0, b, c],
    };
  });

export const talentIds = (instructor: InstructorPlan) => talentsOf(instructor).map(({ id }) => id);
export const medalIds = (instructor: InstructorPlan) => medalsOf(instructor).map(({ id }) => id);

export const teacherAttribute = table(
  "teacherAttribute",
  ["id"],
  instructors.flatMap((instructor) => [...talentsOf(instructor), ...medalsOf(instructor)]),
);
