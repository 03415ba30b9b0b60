import { Emitter } from "#engine/Emitter.ts";

const period = 300_000;
const highest = 144_958_520;

/** Says from time to time that what is no longer used may be freed. */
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

  /** Says it at once when the page tells that it uses much memory. */
  checkMemory(): void {
    const { memory } = performance as { memory?: { usedJSHeapSize: number } };
    if (memory && memory.usedJSHeapSize > highest) this.triggerGC();
  }

  triggerGC(): void {
    this.emit(PerformanceManager.TRIGGER_GC);
  }
}
