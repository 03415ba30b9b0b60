/** A stopwatch. It starts when it is created and whenever it is reset. */
export class Timer {
  /** When it began, in milliseconds of the device's clock. */
  time = Date.now();

  reset(): void {
    this.time = Date.now();
  }

  /** The milliseconds since then. */
  getTime(): number {
    return Date.now() - this.time;
  }
}
