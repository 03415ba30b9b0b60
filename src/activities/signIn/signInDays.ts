import { SignInStatus } from "#declarations/activities.ts";
import { midnight } from "#declarations/days.ts";
import type { HPSigninInfo } from "#schema/Activity_proto.ts";

/** The state of a day's second reward, which requires a payment. */
export enum Second {
  missing,
  open,
  taken,
}

/** The days are taken in order. So today's day is the one after the last that was taken, whatever the date is. */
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
