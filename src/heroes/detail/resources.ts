import { showResources as show } from "#home/bars/showResources.ts";

/** The items that the page of each window has asked for last. */
const asked = new Map<string, readonly number[]>();

/** Shows at the top how many of these items the player has. */
export function showResources(window: string, items: readonly number[]): void {
  asked.set(window, items);
  show(window, items);
}

/** Shows the items again after a dialog was open above the hero, because the dialog used the bar for its own items. */
export const showResourcesAgain = (window: string): void => show(window, asked.get(window) ?? []);
