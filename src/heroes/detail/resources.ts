import { showResources as show } from "#home/bars/showResources.ts";

/** What the page of the hero has asked for last, in each of the heroes' windows. */
const asked = new Map<string, readonly number[]>();

/** Shows at the top what the player has of the things that the hero's page asks for. */
export function showResources(window: string, items: readonly number[]): void {
  asked.set(window, items);
  show(window, items);
}

/** What changed while a dialog lay over the hero was not shown: the bar belonged to the dialog. */
export const showResourcesAgain = (window: string): void => show(window, asked.get(window) ?? []);
