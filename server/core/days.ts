import { day, midnight, monday } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { everybody } from "./everybody.ts";
import { perPlayer, type Player } from "./Player.ts";
import { at, now } from "./time.ts";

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
