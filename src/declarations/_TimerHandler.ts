import { register } from "./classes.ts";

/** A timer of `TimerManager`. Timers are reused. */
export class _TimerHandler {
  /** The interval, in milliseconds or in frames. */
  delay = 0;
  userFrame?: boolean;
  /** The number of runs left. Not used for timers that run until they are removed. */
  repeatCount = 0;
  repeat?: boolean;
  /** The time of the next run, and of the last one. */
  exeTime = 0;
  dealTime = 0;
  /** Whether what the timer does is no reaction to the player. */
  isUnasked = false;
  /** Whether the timer is removed at the end of the frame. */
  remove = false;

  method?: (...args: any[]) => void;
  methodObj?: unknown;
  /** Called after the last run. */
  complateMethod?: (...args: any[]) => void;
  complateMethodObj?: unknown;

  clear(): void {
    this.method = this.methodObj = this.complateMethod = this.complateMethodObj = undefined;
    this.remove = false;
  }
}

register("_TimerHandler", _TimerHandler);

declare module "./classes.ts" {
  interface Classes {
    _TimerHandler: typeof _TimerHandler;
  }
}
