import { WindowType } from "#declarations/WindowType.ts";
import type { ResourceBarLayer } from "#home/bars/ResourceBarLayer.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

/** Shows at the top what the player has of the things that the hero's page asks for. */
export function showResources(items: readonly number[], window: string = WindowType.NewHeroDetailView): void {
  (MyGame.inst.resourceBarLayer as ResourceBarLayer).showResources(window, [...items]);
}
