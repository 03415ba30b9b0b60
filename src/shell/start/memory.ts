import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { PerformanceManager } from "./PerformanceManager.ts";

/** Gives back what nobody uses any more, every few minutes. */
export function freeMemoryAtTimes(): void {
  const memory = PerformanceManager.instance;
  memory.on(PerformanceManager.TRIGGER_GC, () => {
    ResMgr.triggerGC();
    DragonBonesLoader.gc();
    DragonBonesLoader.clearDisplayPool();
  });
  memory.start();
}
