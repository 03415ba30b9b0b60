const secondsOfDay = 86_400;
const secondsToUtc8 = 8 * 3600;

export function prefix0(value: number | string, width: number): string {
  return String(value).padStart(width, "0");
}

const two = (value: number) => prefix0(value, 2);

/** A time as "2021-03-04", in the device's time zone. */
export function timetodate(seconds = 0): string {
  const date = new Date(Math.floor(seconds) * 1000);
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}

/** A time as "2021-03-04 05:06:07", in the device's time zone. */
export function timetostr(seconds = 0): string {
  const date = new Date(Math.floor(seconds) * 1000);
  return `${timetodate(seconds)} ${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`;
}

export { timetodate as date, timetostr as dateLoog };

/** A duration in minutes and seconds (mode 1), or in hours, minutes and seconds (mode 2). */
export function secToStr(seconds: number, mode: number): string | null {
  const minutes = Math.floor(seconds / 60);
  if (mode === 1) return `${two(minutes)}:${two(seconds % 60)}`;
  if (mode === 2) return `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}:${two(seconds % 60)}`;
  return null;
}

/**
 * Reads a date text as seconds. With a complete time of day, or with none at all, it is a time of the server in UTC+8.
 * Any other text gives midnight of its date in UTC.
 */
export function strtotime(text: string): number {
  const parts = (text.includes(":") ? text : `${text} 00:00:00`).split(/[-: ]/).map(Number);
  const [year, month, day, hour, minute, second] = parts;
  if (parts.length !== 6) return Date.UTC(year, (month || 1) - 1, day || 1) / 1000;
  return Date.UTC(year, month - 1, day, hour, minute, second) / 1000 - secondsToUtc8;
}

export { strtotime as dateStrToSeconds };

/** The day of the week of a date like "2021-03-04": 1 for Monday to 7 for Sunday. */
export function weekday(text: string): number {
  const [year, month, day] = text.split(/[- ]/).map(Number);
  return new Date(Date.UTC(year, month - 1, day)).getUTCDay() || 7;
}

export function weekdayByTime(seconds: number): number {
  return weekday(timetodate(seconds));
}

/** Whether two times in milliseconds are on the same day in the device's time zone. */
export function timeIsSame(a: number, b: number): boolean {
  return new Date(a).toDateString() === new Date(b).toDateString();
}

/** Takes the date that the device shows for a time, and returns the server's midnight of that date. */
export function getDayBeginTime(seconds: number): number {
  return strtotime(timetodate(seconds));
}

/** The same for Monday of that week. */
export function getWeekBeginTime(seconds: number): number {
  return getDayBeginTime(seconds) - (weekdayByTime(seconds) - 1) * secondsOfDay;
}
