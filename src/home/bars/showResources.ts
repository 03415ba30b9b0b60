import { MyGame } from "#shell/windows/MyGame.ts";
import type { ResourceBarLayer } from "./ResourceBarLayer.ts";

/** Shows the player's amounts of the things that a window uses, at the top of the screen. */
export function showResources(window: string, items: readonly number[]): void {
  (MyGame.inst.resourceBarLayer as ResourceBarLayer | undefined)?.showResources(window, items);
}
