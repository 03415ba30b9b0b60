import { WindowType } from "#declarations/WindowType.ts";
import { showResources as show } from "#home/bars/showResources.ts";

/** Shows at the top what the player has of the things that the hero's page asks for. */
export function showResources(items: readonly number[], window: string = WindowType.NewHeroDetailView): void {
  show(window, items);
}
