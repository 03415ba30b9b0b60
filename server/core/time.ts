/** The server's clock, in seconds. */
export const now = () => Math.floor(Date.now() / 1000);
/** The same in milliseconds. */
export const milliseconds = () => 1000 * now();

const zone = 8 * 3600;

/** A time as date and time of day in UTC+8, the form that the client reads. */
export function dateText(seconds: number): string {
  return new Date((seconds + zone) * 1000).toISOString().slice(0, 19).replace("T", " ");
}
