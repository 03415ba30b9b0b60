import type { Earnings, LegionWarStrongholdRow as Hold } from "#assets/tables/legionWarStronghold.ts";

/** What teams earn on a hold, as the game shows it and the server pays it. */

/** A period counts when the second after it has begun. */
const earned = (seconds: number, [period, , count]: Earnings): number =>
  count * Math.max(0, Math.floor((seconds - 1) / period));

export const earnedByOwner = (hold: Hold, seconds: number): number => earned(seconds, hold.mainEarnings);

/** Helpers earn more with more stars among their heroes. */
export function earnedByHelper(hold: Hold, seconds: number, stars: number): number {
  const tier = hold.alcorStar.findLastIndex((least) => stars >= least);
  return earned(seconds, hold.alcorEarnings[Math.max(0, tier)]!);
}
