import type { Deed } from "#assets/tables/taskType.ts";
import { midnight, monday } from "#declarations/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";

/** The times from which actions count: from the beginning, from today or from this week. */
export const begins = {
  ever: () => 0,
  today: () => midnight(now()),
  thisWeek: () => monday(now()),
};
export type Since = keyof typeof begins;

const countsBy = perPlayer(() => {
  const fresh = () => ({ begin: 0, counts: new Map<Deed, number>() });
  return { ever: fresh(), today: fresh(), thisWeek: fresh() };
});

/** A number that rises with each change of something that tasks count. */
const changesBy = perPlayer(() => ({ count: 0 }));

/** What a player has done since some time. */
export function countsOf(player: Player, since: Since): Map<Deed, number> {
  const period = countsBy(player)[since];
  const begin = begins[since]();
  if (period.begin !== begin) {
    Object.assign(period, { begin, counts: new Map() });
    changesBy(player).count++;
  }
  return period.counts;
}

type Counts = (player: Player) => Map<Deed, number>;
const ownCounts: Counts[] = [];

/**
 * Adds a separate count for a time of its own, for example for an activity. Returns a function with the player's
 * progress.
 */
export function countIn(counts: Counts): (player: Player, deed: Deed) => number {
  ownCounts.push(counts);
  return (player, deed) => (readers.has(deed) ? progressOf(player, deed) : (counts(player).get(deed) ?? 0));
}

/** Counts something that a player has just done, for all tasks. */
export function did(player: Player, deed: Deed, times = 1): void {
  const periods = (["ever", "today", "thisWeek"] as const).map((since) => countsOf(player, since));
  for (const counts of [...periods, ...ownCounts.map((read) => read(player))])
    counts.set(deed, (counts.get(deed) ?? 0) + times);
  changesBy(player).count++;
}

type Reader = (player: Player) => number;
const readers = new Map<Deed, Reader>();

/** Adds something that is not counted but computed from the player's state. */
export function onProgress(deed: Deed, read: Reader): void {
  readers.set(deed, read);
}

/** The highest value that was ever computed for each player. */
const bestBy = perPlayer(() => new Map<Deed, number>());

/** The player's progress for something that tasks count. It never falls, even if the player loses something. */
export function progressOf(player: Player, deed: Deed, since: Since = "ever"): number {
  const read = readers.get(deed);
  if (!read) return countsOf(player, since).get(deed) ?? 0;
  const best = bestBy(player);
  const known = best.get(deed) ?? 0;
  const reached = read(player);
  if (reached <= known) return known;
  best.set(deed, reached);
  changesBy(player).count++;
  return reached;
}

/**
 * A number that rises whenever something that tasks count may have changed: by an action, by the player's state or by
 * a new day. While it is the same, the counts don't have to be read again.
 */
export function changesOf(player: Player): number {
  countsOf(player, "today");
  for (const deed of readers.keys()) progressOf(player, deed);
  return changesBy(player).count;
}
