import { day, midnight, monday } from "#declarations/days.ts";
import { guarded } from "#engine/errors.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { everybody, visitors } from "./everybody.ts";
import { perPlayer, type Player } from "./Player.ts";
import { at, justBefore, now } from "./time.ts";

/**
 * A feature's data for each player that begin again in each period. `begin` returns the start of the period that
 * contains a time.
 */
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

/** The same for days: like `perPlayer`, but the data begin again each day. */
export const perDay = perPeriod(midnight);
/** The same for weeks. */
export const perWeek = perPeriod(monday);

/** Calls a function for every player who has ever logged in, whether he is online or not. */
export function forVisitors(settle: (player: Player) => void): void {
  for (const player of visitors()) guarded(`The end of a period for ${player.account}`, () => settle(player));
}

const finishers: (() => void)[] = [];

/** Adds a function that is called before a period is settled, to finish what is still running and belongs to it. */
export function beforeEnds(finish: () => void): void {
  finishers.push(finish);
}

/**
 * For rewards that players have earned but not claimed by a certain time. `settle` is called for each player in the
 * last second before it, when everything is still unchanged.
 */
export function atEnd(end: number, settle: (player: Player) => void): void {
  justBefore(end, () => {
    for (const finish of finishers) finish();
    forVisitors(settle);
  });
}

/**
 * The same for periods that repeat. `endOf` returns the end of the period that contains a time.
 *
 *     atEndOf(endOfWeek, (player) => sendLeft(player, 312, dueOf(player)));
 */
export function atEndOf(endOf: (seconds: number) => number, settle: (player: Player) => void): void {
  const end = endOf(now());
  atEnd(end, settle);
  at(end, () => atEndOf(endOf, settle));
}

const renewals: ((player: Player) => void)[] = [];

/** Adds a function that is called at midnight for each player who is in the game. */
export function onNewDay(renew: (player: Player) => void): void {
  renewals.push(renew);
}

export function beginDay(): void {
  for (const player of everybody()) {
    for (const renew of renewals) renew(player);
    // Sent last, because clients request data again after this push.
    player.push(NetConst.CL_NEW_DAY, {});
  }
}

const beginNextDay = () =>
  at(midnight(now()) + day, () => {
    beginDay();
    beginNextDay();
  });
beginNextDay();
