/** The severity of lines that are sent to the operator. */
export enum LogLevel {
  VERBOSE,
  DEBUG,
  INFO,
  WARN,
  ERROR,
}

type Output = Pick<Console, "info" | "log" | "trace" | "warn" | "error">;

/** Passes log lines to an output that can be replaced. Each kind of line can be switched off. */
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
