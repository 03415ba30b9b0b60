/** How grave a line is that goes to the operator. */
export enum LogLevel {
  VERBOSE,
  DEBUG,
  INFO,
  WARN,
  ERROR,
}

type Output = Pick<Console, "info" | "log" | "trace" | "warn" | "error">;

/** Hands log lines to a replaceable output, each kind behind a switch of its own. */
export class Logger {
  context: Output = console;
  enabledInfo = true;
  enabledLog = true;
  enabledTrace = true;
  enabledWarn = true;
  enabledError = true;

  info(...values: unknown[]): void {
    if (this.enabledInfo) this.context.info(...values);
  }

  log(...values: unknown[]): void {
    if (this.enabledLog) this.context.log(...values);
  }

  trace(...values: unknown[]): void {
    if (this.enabledTrace) this.context.trace(...values);
  }

  warn(...values: unknown[]): void {
    if (this.enabledWarn) this.context.warn(...values);
  }

  error(...values: unknown[]): void {
    if (this.enabledError) this.context.error(...values);
  }
}
