import { ConfigType } from "#declarations/ConfigType.ts";
import { CardRaceType } from "#declarations/heroes.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { parseCardRace } from "#shell/ui/addresses/races.ts";
import { Formula } from "#shell/util/Formula.ts";

/** The player's progress with an instructor. */
export interface Instructor {
  level: number;
  exp: number;
  /** The stage of the instructor. Starts at 1. */
  talentLevel: number;
  talentMap: Record<number, number | undefined>;
  skillMap: Record<number, number | undefined>;
  /** Medal points to spend. */
  skillPoint: number;
  graduateCount: number;
  satisfaction: number;
  /** Whether the player must choose a talent before the lessons continue. */
  talentNeedUp?: boolean | number;
}

export type Instructors = Readonly<Record<number, Instructor | undefined>>;

export enum TeacherStatus {
  locked = -1,
  canStudy,
  /** Another instructor must reach a certain level first. */
  waiting,
  /** All talents have reached the limit of the stage. */
  learnedOut,
  canGraduate,
  /** There is no further stage. */
  perfect,
}

const rowOf = (id: number) => JsonTableMgr.getByKey(ConfigType.teacherTal, id);

/** The highest level of each talent in a stage. */
const capOf = (id: number, stage: number) => {
  const row = rowOf(id);
  return (row && row.levelmax[stage] / row.talentID.length) || 0;
};

/** The rules of the instructors, computed from the tables. The game and the trial server both use them. */
export const TeacherUtils = {
  getTeacherLearnCost: (id: number, stage?: number) => rowOf(id)?.cost[stage || 1],
  getTeacherPhoto: (photo: number) => `teacher_${photo}_png`,
  getTeacherSumLevel: capOf,
  getTeacherSingleTalentNextLevel: capOf,

  /** The level at which an instructor graduates, or −1 if that has already happened. */
  getTeacherLeanedLevel(id: number, graduations: number): number {
    const row = rowOf(id);
    if (!row) return 0;
    return graduations === 0 ? row.complete : -1;
  },

  getTeacherNextExp: (id: number, stage: number) => rowOf(id)?.expmax[stage] ?? 0,

  isLearnedOut(id: number, { talentLevel, talentMap }: Instructor): boolean {
    const cap = capOf(id, talentLevel);
    return !!rowOf(id)?.talentID.every((talent) => (talentMap[talent] ?? 0) >= cap);
  },

  /** Returns another instructor that must reach a certain level before the lessons of this stage, or undefined. */
  getHindrance(id: number, instructors: Instructors): readonly [id: number, level: number] | undefined {
    const [other, level] = rowOf(id)?.cond[instructors[id]?.talentLevel ?? 0] ?? [0, 0];
    return other && (instructors[other]?.level ?? -1) < level ? [other, level] : undefined;
  },

  getStatus(id: number, instructors: Instructors): TeacherStatus {
    const instructor = instructors[id];
    if (!instructor) return TeacherStatus.locked;
    const { level, talentLevel, graduateCount } = instructor;
    if (!rowOf(id)?.cond[talentLevel]) return TeacherStatus.perfect;
    if (this.isLearnedOut(id, instructor)) return TeacherStatus.learnedOut;
    if (level === this.getTeacherLeanedLevel(id, graduateCount)) return TeacherStatus.canGraduate;
    return this.getHindrance(id, instructors) ? TeacherStatus.waiting : TeacherStatus.canStudy;
  },

  /** The quality of the cards of a visit. 2 is the best. */
  getVisitColor(id: number, satisfaction: number | undefined): number {
    const row = JsonTableMgr.getByKey(ConfigType.teacherVisit, id);
    if (!row || satisfaction === undefined) return 0;
    const isIn = ([lowest, highest]: readonly number[]) => satisfaction >= lowest && satisfaction <= highest;
    if (isIn(row.Satisfaction1)) return 2;
    return isIn(row.Satisfaction2) ? 1 : 0;
  },

  // The attributes of talents and medals

  /** The camp whose heroes a talent strengthens, or the number for all camps. */
  getCamp: (talent: number) =>
    parseCardRace(JsonTableMgr.getByKey(ConfigType.teacherAttribute, talent)?.race ?? []),

  isForAll: (talent: number) => TeacherUtils.getCamp(talent) === CardRaceType.RACE_FULL,

  /** The attributes that the last level of a talent or medal has added. */
  getGain(talent: number, level: number): Attribute[] {
    const row = JsonTableMgr.getByKey(ConfigType.teacherAttribute, talent);
    return row ? (Formula.parseTeacherTalentAttr(row.attr, level, row.param) as Attribute[]) : [];
  },

  /** The attributes of all levels together. */
  getTotal(talent: number, level = 0, keepsBase = false): Attribute[] {
    const row = JsonTableMgr.getByKey(ConfigType.teacherAttribute, talent);
    return row
      ? (Formula.parseTeacherTalentSumAttr(row.attr, level, row.param, keepsBase) as Attribute[])
      : [];
  },
};

/** Adds up attributes of the same kind. */
export function summed(attributes: readonly Attribute[]): Attribute[] {
  const sums = new Map<number, Attribute>();
  for (const attribute of attributes) {
    const sum = sums.get(attribute.id);
    if (sum) sum.value += attribute.value;
    else sums.set(attribute.id, Attribute.create(attribute.id, attribute.value));
  }
  return [...sums.values()];
}
