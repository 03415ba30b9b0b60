import type { HeroicConfigRow } from "#assets/tables/heroicConfig.ts";
import { serverDay } from "#declarations/days.ts";

export interface Hours {
  begin: number;
  end: number;
}

/** When the battlefield opens and closes on the server's present day, in seconds. */
export function hoursOf(
  now: number,
  opened: number,
  { openTime, closeTime }: Pick<HeroicConfigRow, "openTime" | "closeTime">,
): Hours {
  const today = serverDay(now, opened);
  return { begin: today + secondsIn(openTime), end: today + secondsIn(closeTime) };
}

/** Converts a time of day like "10,00,00" to seconds. */
function secondsIn(text: string): number {
  const [hours = 0, minutes = 0, seconds = 0] = text.split(",").map(Number);
  return 3600 * hours + 60 * minutes + seconds;
}
