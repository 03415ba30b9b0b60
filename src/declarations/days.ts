/**
 * The days by which the game's rules count: what is free once a day, what can be taken again, which week it is. They begin
 * at midnight in UTC+8, wherever the player is. Times are in seconds.
 */
export const day = 86_400;
const zone = 8 * 3600;

/** When the day of a time began. */
export const midnight = (seconds: number) => seconds - ((seconds + zone) % day);

/**
 * When the server's own day of a time began, by which some adventures open and close: at the time of day at which the server
 * was opened.
 */
export const serverDay = (seconds: number, opened: number) => seconds - ((seconds - opened) % day);

/** When the week of a time began: on a Monday. */
export const monday = (seconds: number) =>
  midnight(seconds) - (Math.floor((seconds + zone) / day + 3) % 7) * day;

export const endOfDay = (seconds: number) => midnight(seconds) + day;
export const endOfWeek = (seconds: number) => monday(seconds) + 7 * day;

/** The month of a time, 0 for January. */
export const monthOf = (seconds: number) => new Date((seconds + zone) * 1000).getUTCMonth();

/** When the month of a time began. */
export function firstOfMonth(seconds: number): number {
  const year = new Date((seconds + zone) * 1000).getUTCFullYear();
  return Date.UTC(year, monthOf(seconds)) / 1000 - zone;
}

/** When the next month begins. */
export const nextMonth = (seconds: number) => firstOfMonth(firstOfMonth(seconds) + 32 * day);

/** How many days the month of a time has. */
export const daysOfMonth = (seconds: number) => (nextMonth(seconds) - firstOfMonth(seconds)) / day;

/** Seconds until the next of some times of day, as "00:00,12:00,19:00". */
export function secondsUntil(times: string, now: number): number {
  const passed = now - midnight(now);
  const starts = times.split(",").map((text) => 3600 * Number.parseInt(text, 10));
  return Math.min(...starts.map((start) => (start > passed ? start : start + day))) - passed;
}
