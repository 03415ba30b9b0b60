import { showResources as show } from "#home/bars/showResources.ts";
import { WindowType } from "#declarations/WindowType.ts";

/** What the page of the hero has asked for last. */
let ofHero: readonly number[] = [];

/** Shows at the top what the player has of the things that the hero's page asks for. */
export function showResources(items: readonly number[], window: string = WindowType.NewHeroDetailView): void {
  if (window === WindowType.NewHeroDetailView) ofHero = items;
  show(window, items);
}

/** What changed while a dialog lay over the hero was not shown: the bar belonged to the dialog. */
export const showResourcesAgain = (): void => show(WindowType.NewHeroDetailView, ofHero);
