import { Emitter } from "#engine/Emitter.ts";

const period = 300_000;
const highest = 144_958_520;

/** Sends an event from time to time, so that others free unused memory. */
export class PerformanceManager extends Emitter {
  static readonly TRIGGER_GC = "HIGHT_MEMORY";
  private static one?: PerformanceManager;
  private timer?: ReturnType<typeof setInterval>;

  static get instance(): PerformanceManager {
    return (this.one ??= new PerformanceManager());
  }

  start(): void {
    this.stop();
    this.timer = setInterval(() => this.triggerGC(), period);
  }

  stop(): void {
    clearInterval(this.timer);
  }

  /** Sends the event at once if the page uses much memory. */
  checkMemory(): void {
    const { memory } = performance as { memory?: { usedJSHeapSize: number } };
    if (memory && memory.usedJSHeapSize > highest) this.triggerGC();
  }

  triggerGC(): void {
    this.emit(PerformanceManager.TRIGGER_GC);
  }
}
