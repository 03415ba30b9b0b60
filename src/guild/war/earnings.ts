import type { Earnings, LegionWarStrongholdRow as Hold } from "#assets/tables/legionWarStronghold.ts";

/** What teams earn at a hold. The game shows it, and the trial server pays it. */

/** A period is paid one second after its end. */
const earned = (seconds: number, [period, , count]: Earnings): number =>
  count * Math.max(0, Math.floor((seconds - 1) / period));

export const earnedByOwner = (hold: Hold, seconds: number): number => earned(seconds, hold.mainEarnings);

/** The more stars the heroes of a helping team have, the more it earns. */
export function earnedByHelper(hold: Hold, seconds: number, stars: number): number {
  const tier = hold.alcorStar.findLastIndex((least) => stars >= least);
  return earned(seconds, hold.alcorEarnings[Math.max(0, tier)]!);
}
