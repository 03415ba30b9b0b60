import { day, midnight } from "#declarations/days.ts";
import { everybody } from "./everybody.ts";
import type { Player } from "./Player.ts";
import { now } from "./time.ts";

const renewals: ((player: Player) => void)[] = [];

/** For what comes back with each new day, also for players who are in the game at midnight. */
export function onNewDay(renew: (player: Player) => void): void {
  renewals.push(renew);
}

export function beginDay(): void {
  for (const player of everybody()) for (const renew of renewals) renew(player);
}

function waitForMidnight(): void {
  const begin = () => {
    beginDay();
    waitForMidnight();
  };
  setTimeout(begin, 1000 * (midnight(now()) + day - now())).unref();
}
waitForMidnight();
