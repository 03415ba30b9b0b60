/*
 * Connects the timed event of `PerformanceManager` to the caches that can be emptied.
 */
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { PerformanceManager } from "./PerformanceManager.ts";

/** Frees unused memory every few minutes. */
export function freeMemoryAtTimes(): void {
  // Call this once: `start` replaces the timer, but each call adds another listener.
  const memory = PerformanceManager.instance;
  memory.on(PerformanceManager.TRIGGER_GC, () => {
    ResMgr.triggerGC();
    DragonBonesLoader.gc();
    DragonBonesLoader.clearDisplayPool();
  });
  memory.start();
}
