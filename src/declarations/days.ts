/**
 * The days of the game's rules: what is free once a day, what can be taken again, which week it is. They begin at
 * midnight in UTC+8, no matter where the player is. Times are in seconds.
 */
export const day = 86_400;
const zone = 8 * 3600;

/** The beginning of the day that contains a time. */
export const midnight = (seconds: number) => seconds - ((seconds + zone) % day);

/**
 * The beginning of the server's own day that contains a time. Some adventures open and close with these days. They
 * begin at the time of day at which the server was opened.
 */
export const serverDay = (seconds: number, opened: number) => seconds - ((seconds - opened) % day);

/** The beginning of the week that contains a time: a Monday. */
export const monday = (seconds: number) =>
  midnight(seconds) - (Math.floor((seconds + zone) / day + 3) % 7) * day;

export const endOfDay = (seconds: number) => midnight(seconds) + day;
export const endOfWeek = (seconds: number) => monday(seconds) + 7 * day;

/** The month that contains a time; 0 is January. */
export const monthOf = (seconds: number) => new Date((seconds + zone) * 1000).getUTCMonth();

/** The beginning of the month that contains a time. */
export function firstOfMonth(seconds: number): number {
  const year = new Date((seconds + zone) * 1000).getUTCFullYear();
  return Date.UTC(year, monthOf(seconds)) / 1000 - zone;
}

/** The beginning of the next month. */
export const nextMonth = (seconds: number) => firstOfMonth(firstOfMonth(seconds) + 32 * day);

/** The number of days in the month that contains a time. */
export const daysOfMonth = (seconds: number) => (nextMonth(seconds) - firstOfMonth(seconds)) / day;

/** Seconds until the next of several times of day, given as "00:00,12:00,19:00". */
export function secondsUntil(times: string, now: number): number {
  const passed = now - midnight(now);
  const starts = times.split(",").map((text) => 3600 * Number.parseInt(text, 10));
  return Math.min(...starts.map((start) => (start > passed ? start : start + day))) - passed;
}
