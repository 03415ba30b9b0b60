import { SignInStatus } from "#declarations/activities.ts";
import { midnight } from "#declarations/days.ts";
import type { HPSigninInfo } from "#schema/Activity_proto.ts";

/** What becomes of a day's second reward, which comes after a payment. */
export enum Second {
  missing,
  open,
  taken,
}

/** Days are taken in their order: the one after those that were taken is today's, whatever the date is. */
export function statusOf(
  place: number,
  { lastSigninTime, monthTimes, isRecharge }: HPSigninInfo,
  now: number,
): SignInStatus {
  const isSigned = midnight(Number(lastSigninTime)) === midnight(now);
  const today = isSigned ? monthTimes - 1 : monthTimes;
  if (place !== today) return place < today ? SignInStatus.received : SignInStatus.cantReceive;
  if (!isSigned) return SignInStatus.canReceive;
  return isRecharge === Second.taken ? SignInStatus.received : SignInStatus.receiveAgain;
}
