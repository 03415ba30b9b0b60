import { day, monday } from "#declarations/days.ts";
import { GuildWarType as Phase } from "#declarations/sharedWorlds.ts";
import { at, now } from "#server/core/time.ts";
import { constant } from "#server/services/constants.ts";

/**
 * When the guilds are at war. A war begins on every second Monday at three in the afternoon and goes through its phases
 * one after the other: the guilds fight on Saturday, from nine in the morning to ten in the evening.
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

/** When the latest war began. */
function beginOfWar(time: number): number {
  const thisWeek = monday(time);
  const begin = thisWeek - (thisWeek % cycle < cycle / 2 ? 0 : cycle / 2) + firstHour;
  return begin > time ? begin - cycle : begin;
}

const length = Object.values(lengths).reduce((sum, seconds) => sum + seconds);

/** When the last phase of the war of a time ends, or of the next one. */
export function endOfWar(time: number): number {
  const end = beginOfWar(time) + length;
  return end > time ? end : end + cycle;
}

/** The phase at a time. Between two wars there is none. */
export function periodAt(time = now()): Period | undefined {
  let began = beginOfWar(time);
  for (const phase of phases) {
    const ends = began + lengths[phase];
    if (time < ends) return { phase, began, ends };
    began = ends;
  }
  return undefined;
}

/** The phase in which the war is. A server that starts in the middle of one goes through those before at once. */
let present: Phase | undefined;

export const isIn = (...wanted: Phase[]): boolean => wanted.includes(present!);

const beginnings = new Map<Phase, (() => void)[]>();

/** For what happens when a phase begins, in the order in which it is said. */
export function onPhase(phase: Phase, begin: () => void): void {
  beginnings.set(phase, [...(beginnings.get(phase) ?? []), begin]);
}

const changes: (() => void)[] = [];

/** Hears of every new phase when it stands, and of the end of a war. */
export function onPhaseChanged(hear: () => void): void {
  changes.push(hear);
}

function begin(phase: Phase | undefined): void {
  present = phase;
  for (const call of beginnings.get(phase!) ?? []) call();
}

function planNext(): void {
  at(periodAt()?.ends ?? beginOfWar(now()) + cycle, () => {
    // What comes later must not be missed, whatever fails here.
    planNext();
    begin(periodAt()?.phase);
    for (const hear of changes) hear();
  });
}

/** Brings a server that starts to where the war is. */
export function catchUp(): void {
  const period = periodAt();
  for (const phase of phases) if (period && phase <= period.phase) begin(phase);
  planNext();
}
