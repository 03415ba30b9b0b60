import { day, monday } from "#declarations/days.ts";
import { GuildWarType as Phase } from "#declarations/sharedWorlds.ts";
import { at, now } from "#server/core/time.ts";
import { constant } from "#server/services/constants.ts";

/**
 * The times of the guild wars. A war starts on every second Monday at three in the afternoon and has several phases.
 * The battle is on Saturday from nine in the morning to ten in the evening.
 */

const cycle = 14 * day;
const firstHour = 15 * 3600;

const lengths = constant<Record<Phase, number>>(5601);
const phases = Object.keys(lengths).map(Number) as Phase[];

export interface Period {
  phase: Phase;
  began: number;
  ends: number;
}

/** The start of the latest war. */
function beginOfWar(time: number): number {
  const thisWeek = monday(time);
  const begin = thisWeek - (thisWeek % cycle < cycle / 2 ? 0 : cycle / 2) + firstHour;
  return begin > time ? begin - cycle : begin;
}

const length = Object.values(lengths).reduce((sum, seconds) => sum + seconds);

/** The end of the last phase of the present war, or of the next one. */
export function endOfWar(time: number): number {
  const end = beginOfWar(time) + length;
  return end > time ? end : end + cycle;
}

/** The phase at a given time. Undefined between two wars. */
export function periodAt(time = now()): Period | undefined {
  let began = beginOfWar(time);
  for (const phase of phases) {
    const ends = began + lengths[phase];
    if (time < ends) return { phase, began, ends };
    began = ends;
  }
  return undefined;
}

/** The present phase. If the server starts during a war, it goes through all phases until now at once. */
let present: Phase | undefined;

export const isIn = (...wanted: Phase[]): boolean => wanted.includes(present!);

const beginnings = new Map<Phase, (() => void)[]>();

/** The functions for the start of a phase. They are called in the order in which they were added. */
export function onPhase(phase: Phase, begin: () => void): void {
  beginnings.set(phase, [...(beginnings.get(phase) ?? []), begin]);
}

const changes: (() => void)[] = [];

/** Calls a function after each change of the phase, including the end of a war. */
export function onPhaseChanged(hear: () => void): void {
  changes.push(hear);
}

function begin(phase: Phase | undefined): void {
  present = phase;
  for (const call of beginnings.get(phase!) ?? []) call();
}

function planNext(): void {
  at(periodAt()?.ends ?? beginOfWar(now()) + cycle, () => {
    // The next phase must be planned even if a function fails.
    planNext();
    begin(periodAt()?.phase);
    for (const hear of changes) hear();
  });
}

/** Brings the war to its present phase when the server starts. */
export function catchUp(): void {
  const period = periodAt();
  for (const phase of phases) if (period && phase <= period.phase) begin(phase);
  planNext();
}
