import { serverDay } from "#declarations/days.ts";
import { MyData } from "#shell/start/MyData.ts";
import { time } from "./serverTime.ts";

/** The server has days of its own. Each begins at the time of day at which the server was opened. */
export const DayTimeConst = 86_400;

/** The device's time zone, in seconds behind UTC. */
export const BaseTime = 60 * new Date().getTimezoneOffset();

/** The beginning of the server's day that contains a time; nothing if the server was not open yet. */
export function getSinceOpenServerZeroHours(seconds: number): number | undefined {
  return seconds >= MyData.beginTime ? serverDay(seconds, MyData.beginTime) : undefined;
}

/** The same, some days later; NaN if the server was not open yet. */
export function getZeroHours(seconds: number, days: number): number {
  return (getSinceOpenServerZeroHours(seconds) ?? NaN) + DayTimeConst * days;
}

/** Whether that day has begun. */
export function getIsZeroHours(seconds: number, days: number): boolean {
  return time() + MyData.timeBase > getZeroHours(seconds, days);
}

/** How many of the server's days have begun since a time, including the day of that time. */
export function getElapseDays(from: number, to: number): number {
  return Math.ceil((to - getZeroHours(from, 0)) / DayTimeConst);
}
