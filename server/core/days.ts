import { day, midnight } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { everybody } from "./everybody.ts";
import { perPlayer, type Player } from "./Player.ts";
import { now } from "./time.ts";

/** State of a feature for each player, as `perPlayer` keeps it, that begins anew with each day. */
export function perDay<State extends object>(make: (player: Player) => State): (player: Player) => State {
  const known = perPlayer((): { today: number; state?: State } => ({ today: 0 }));
  return (player) => {
    const kept = known(player);
    const today = midnight(now());
    if (kept.today !== today) Object.assign(kept, { today, state: make(player) });
    return kept.state!;
  };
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

function waitForMidnight(): void {
  const begin = () => {
    beginDay();
    waitForMidnight();
  };
  setTimeout(begin, 1000 * (midnight(now()) + day - now())).unref();
}
waitForMidnight();
