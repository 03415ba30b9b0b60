/** The server's clock, in seconds. */
export const now = () => Math.floor(Date.now() / 1000);

export const day = 86_400;
const zone = 8 * 3600;

/** When the day of a time began, in UTC+8. */
export const midnight = (seconds: number) => seconds - ((seconds + zone) % day);

/** When the week of a time began: on a Monday. */
export const monday = (seconds: number) =>
  midnight(seconds) - (Math.floor(midnight(seconds) / day + 4) % 7) * day;

/** A time as date and time of day in UTC+8, the form that the client reads. */
export function dateText(seconds: number): string {
  return new Date((seconds + zone) * 1000).toISOString().slice(0, 19).replace("T", " ");
}
