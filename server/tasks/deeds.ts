import type { Deed } from "#assets/tables/taskType.ts";
import { midnight, monday } from "#declarations/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";

/** When that which counts now began, for what never ends and for what comes back. */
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

/** How often anything has changed that tasks ask for. */
const changesBy = perPlayer(() => ({ count: 0 }));

/** What a player has done since some time, for what is counted. */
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
 * For what counts in a time of its own, as an activity does while it runs: what players do is added to its counts as well.
 * What comes back tells how far somebody is.
 */
export function countIn(counts: Counts): (player: Player, deed: Deed) => number {
  ownCounts.push(counts);
  return (player, deed) => (readers.has(deed) ? progressOf(player, deed) : (counts(player).get(deed) ?? 0));
}

/** Counts what a player has done just now, for every task that asks for it. */
export function did(player: Player, deed: Deed, times = 1): void {
  const periods = (["ever", "today", "thisWeek"] as const).map((since) => countsOf(player, since));
  for (const counts of [...periods, ...ownCounts.map((read) => read(player))])
    counts.set(deed, (counts.get(deed) ?? 0) + times);
  changesBy(player).count++;
}

type Reader = (player: Player) => number;
const readers = new Map<Deed, Reader>();

/** For what needs no counting, because the player's state tells it: how far he is with it. */
export function onProgress(deed: Deed, read: Reader): void {
  readers.set(deed, read);
}

/** The best that the state of each player has told. */
const bestBy = perPlayer(() => new Map<Deed, number>());

/** How far a player is with what tasks ask for. What he has reached stays reached, whatever he loses or gives away. */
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
 * A number that rises when anything has changed that tasks ask for, whether it was counted, the player's state tells it or
 * a new day has begun. As long as it stays the same, nobody has to read all the counts.
 */
export function changesOf(player: Player): number {
  countsOf(player, "today");
  for (const deed of readers.keys()) progressOf(player, deed);
  return changesBy(player).count;
}
