import { MyGame } from "#shell/windows/MyGame.ts";
import type { ResourceBarLayer } from "./ResourceBarLayer.ts";

/** Shows at the top what the player has of the things that a window is about. */
export function showResources(window: string, items: readonly number[]): void {
  (MyGame.inst.resourceBarLayer as ResourceBarLayer | undefined)?.showResources(window, items);
}
