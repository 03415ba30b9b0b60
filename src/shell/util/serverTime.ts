import { MyData } from "#shell/start/MyData.ts";

/** The server's time in milliseconds. The device's clock is never used as the game's time. */
export function time_milli(): number {
  return 1000 * MyData.serverTime;
}

export function time_date(): Date {
  return new Date(time_milli());
}

/** In seconds. */
export function time(): number {
  return MyData.serverTime;
}
