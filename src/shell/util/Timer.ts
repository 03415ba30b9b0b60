/** A stopwatch. It runs from its making or its last reset on. */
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
