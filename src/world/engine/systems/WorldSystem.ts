import type { World } from "../World.ts";

/** The base class of systems, which work on all entities of a world after each tick. */
export abstract class WorldSystem {
  world!: World;

  onStart(): void {}
  onStop(): void {}
  /** `currentTick` is the time of the tick, in milliseconds. */
  onTick(_currentTick: number): void {}
}
