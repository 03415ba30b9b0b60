import { MyData } from "#shell/start/MyData.ts";
import { strtotime, timetodate } from "./dates.ts";
import { time } from "./serverTime.ts";

const secondsOfDay = 86_400;
const now = () => time() + MyData.timeBase;

/** The number of the server's present day, 1 on the day of its opening. */
export function getBeginDays(): number {
  return Math.floor((now() - MyData.beginTime) / secondsOfDay + 1);
}

/** The number of the role's present day, 1 on the day on which it was made. */
export function getCreateUserDays(): number {
  return daysSince(timetodate(MyData.user.genTime));
}

/** The number of days since the player joined, that day included. */
export function getJoinDays(): number {
  return daysSince(MyData.joinDate);
}

function daysSince(date: string): number {
  return (strtotime(timetodate(now())) - strtotime(date)) / secondsOfDay + 1;
}

/** The days that are left of the server's present week of 7 days, and of its month of 30. */
export function getWeekDays(): number {
  return 7 - (((getBeginDays() - 1) % 7) + 1);
}

export function getMonthDay(): number {
  return 30 - (((getBeginDays() - 1) % 30) + 1);
}

/** Seconds since the login. */
export function getOnlieSceond(): number {
  return now() - MyData.user.loginTime;
}
