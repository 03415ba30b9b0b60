import type { World } from "../World.ts";

/** Works on all entities of a world after each of its ticks. */
export abstract class WorldSystem {
  world!: World;

  onStart(): void {}
  onStop(): void {}
  /** `currentTick` is the time of the tick in milliseconds. */
  onTick(_currentTick: number): void {}
}
