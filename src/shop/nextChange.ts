import { day, midnight } from "#declarations/days.ts";

/** When a shop gets other goods, by its times of day: "00:00,3:00,6:00". Times are in seconds. */
export function nextChange(refreshTime: string, now: number): number {
  const today = midnight(now);
  const hours = refreshTime.split(",").map((time) => Number(time.split(":")[0]));
  const later = hours.map((hour) => today + 3600 * hour).filter((time) => time > now);
  return Math.min(today + day + 3600 * Math.min(...hours), ...later);
}
