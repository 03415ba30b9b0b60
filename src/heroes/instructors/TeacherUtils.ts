import { ConfigType } from "#declarations/ConfigType.ts";
import { CardRaceType } from "#declarations/heroes.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { parseCardRace } from "#shell/ui/addresses/races.ts";
import { Formula } from "#shell/util/Formula.ts";

/** What an instructor has come to with the player. */
export interface Instructor {
  level: number;
  exp: number;
  /** The stage of the instructor's development, from 1. */
  talentLevel: number;
  talentMap: Record<number, number | undefined>;
  skillMap: Record<number, number | undefined>;
  /** Medal points to spend. */
  skillPoint: number;
  graduateCount: number;
  satisfaction: number;
  /** The player has to choose a talent before the lessons go on. */
  talentNeedUp?: boolean | number;
}

export type Instructors = Readonly<Record<number, Instructor | undefined>>;

export enum TeacherStatus {
  locked = -1,
  canStudy,
  /** Another instructor has to catch up first. */
  waiting,
  /** All talents have reached the cap of the stage. */
  learnedOut,
  canGraduate,
  /** There is no further stage. */
  perfect,
}

const rowOf = (id: number) => JsonTableMgr.getByKey(ConfigType.teacherTal, id);

/** The cap of each talent of a stage. */
const capOf = (id: number, stage: number) => {
  const row = rowOf(id);
  return (row && row.levelmax[stage] / row.talentID.length) || 0;
};

/** The rules of the instructors over their tables, the same for the game and for the trial server. */
export const TeacherUtils = {
  getTeacherLearnCost: (id: number, stage?: number) => rowOf(id)?.cost[stage || 1],
  getTeacherPhoto: (photo: number) => `teacher_${photo}_png`,
  getTeacherSumLevel: capOf,
  getTeacherSingleTalentNextLevel: capOf,

  /** The level at which an instructor graduates, −1 after that. */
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

  /** The other instructor who has to catch up before the lessons of the stage, with the level that is asked for. */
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

  /** How good the cards of a visit are: 2 the best. */
  getVisitColor(id: number, satisfaction: number | undefined): number {
    const row = JsonTableMgr.getByKey(ConfigType.teacherVisit, id);
    if (!row || satisfaction === undefined) return 0;
    const isIn = ([lowest, highest]: readonly number[]) => satisfaction >= lowest && satisfaction <= highest;
    if (isIn(row.Satisfaction1)) return 2;
    return isIn(row.Satisfaction2) ? 1 : 0;
  },

  // What talents and medals are worth

  /** The camp whose heroes a talent makes stronger, or the number that stands for all. */
  getCamp: (talent: number) =>
    parseCardRace(JsonTableMgr.getByKey(ConfigType.teacherAttribute, talent)?.race ?? []),

  isForAll: (talent: number) => TeacherUtils.getCamp(talent) === CardRaceType.RACE_FULL,

  /** What the last level of a talent or medal has brought. */
  getGain(talent: number, level: number): Attribute[] {
    const row = JsonTableMgr.getByKey(ConfigType.teacherAttribute, talent);
    return row ? (Formula.parseTeacherTalentAttr(row.attr, level, row.param) as Attribute[]) : [];
  },

  /** What all its levels bring together. */
  getTotal(talent: number, level = 0, keepsBase = false): Attribute[] {
    const row = JsonTableMgr.getByKey(ConfigType.teacherAttribute, talent);
    return row
      ? (Formula.parseTeacherTalentSumAttr(row.attr, level, row.param, keepsBase) as Attribute[])
      : [];
  },
};

/** One attribute of each kind with the sum of its values. */
export function summed(attributes: readonly Attribute[]): Attribute[] {
  const sums = new Map<number, Attribute>();
  for (const attribute of attributes) {
    const sum = sums.get(attribute.id);
    if (sum) sum.value += attribute.value;
    else sums.set(attribute.id, Attribute.create(attribute.id, attribute.value));
  }
  return [...sums.values()];
}
