import { day, midnight } from "#declarations/days.ts";
import { MyData } from "#shell/start/MyData.ts";
import { strtotime } from "./dates.ts";
import { time } from "./serverTime.ts";

const now = () => time() + MyData.timeBase;

/** The server's present day; 1 is the day of its opening. */
export function getBeginDays(): number {
  return Math.floor((now() - MyData.beginTime) / day + 1);
}

/** The role's present day; 1 is the day on which it was created. */
export function getCreateUserDays(): number {
  return daysSince(MyData.user.genTime);
}

/** How many days ago the player joined, counting the first day. */
export function getJoinDays(): number {
  return daysSince(strtotime(MyData.joinDate));
}

function daysSince(seconds: number): number {
  return (midnight(now()) - midnight(seconds)) / day + 1;
}

/** The days left in the server's present week of 7 days, and in its month of 30. */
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
