import { day, midnight, monday } from "#declarations/days.ts";
import { guarded } from "#engine/errors.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { everybody, visitors } from "./everybody.ts";
import { perPlayer, type Player } from "./Player.ts";
import { at, justBefore, now } from "./time.ts";

/** State of a feature for each player that begins anew with each period: `begin` says when that of a time began. */
export const perPeriod =
  (begin: (seconds: number) => number) =>
  <State extends object>(make: (player: Player) => State): ((player: Player) => State) => {
    const known = perPlayer((): { began?: number; state?: State } => ({}));
    return (player) => {
      const kept = known(player);
      const began = begin(now());
      if (!kept.state || kept.began !== began) Object.assign(kept, { began, state: make(player) });
      return kept.state!;
    };
  };

/** State of a feature for each player, as `perPlayer` keeps it, that begins anew with each day. */
export const perDay = perPeriod(midnight);
/** The same with each week. */
export const perWeek = perPeriod(monday);

/** Does something for everybody who has ever come, whether he is here now or not. */
export function forVisitors(settle: (player: Player) => void): void {
  for (const player of visitors()) guarded(`The end of a period for ${player.account}`, () => settle(player));
}

const finishers: (() => void)[] = [];

/** For what is under way when something ends, and belongs to it. */
export function beforeEnds(finish: () => void): void {
  finishers.push(finish);
}

/**
 * For what players have earned until a time and not fetched: it hears of each of them in the last second, while everything is
 * still as it was.
 */
export function atEnd(end: number, settle: (player: Player) => void): void {
  justBefore(end, () => {
    for (const finish of finishers) finish();
    forVisitors(settle);
  });
}

/**
 * The same for what comes back: `endOf` says when the period of a time ends.
 *
 *     atEndOf(endOfWeek, (player) => sendLeft(player, 312, dueOf(player)));
 */
export function atEndOf(endOf: (seconds: number) => number, settle: (player: Player) => void): void {
  const end = endOf(now());
  atEnd(end, settle);
  at(end, () => atEndOf(endOf, settle));
}

const renewals: ((player: Player) => void)[] = [];

/** For what comes back with each new day, also for players who are in the game at midnight. */
export function onNewDay(renew: (player: Player) => void): void {
  renewals.push(renew);
}

export function beginDay(): void {
  for (const player of everybody()) {
    for (const renew of renewals) renew(player);
    // Whoever asks anew when he hears of the day gets what is true from now on.
    player.push(NetConst.CL_NEW_DAY, {});
  }
}

const beginNextDay = () =>
  at(midnight(now()) + day, () => {
    beginDay();
    beginNextDay();
  });
beginNextDay();
