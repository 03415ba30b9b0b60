import { faults } from "#engine/errors.ts";
import { Logger } from "./Logger.ts";

/** All log lines of the game go through this logger. */
export const logger = new Logger();

/** Whether `log` writes anything. */
export let debug = true;

export function setDebug(on: boolean): void {
  debug = on;
}

/** Logs for developers. Without the launch option "debug" it does nothing. */
export function log(...values: unknown[]): void {
  if (debug) logger.log(...values);
}

export function error(...values: unknown[]): void {
  logger.error(...values);
}

faults.report = error;
