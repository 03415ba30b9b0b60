import { register } from "./classes.ts";

/** One timer of the timer manager, reused through the object pool. */
export class _TimerHandler {
  /** The interval, in milliseconds or in frames. */
  delay = 0;
  userFrame?: boolean;
  /** The runs that are left; without meaning for a timer that runs until it is removed. */
  repeatCount = 0;
  repeat?: boolean;
  /** When it runs next, and when it last ran. */
  exeTime = 0;
  dealTime = 0;
  /** Taken out at the end of the frame. */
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
