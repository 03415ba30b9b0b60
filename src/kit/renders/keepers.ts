/**
 * Functions that release what other modules keep for a window or render, such as its red dots. They are called when it
 * leaves the stage.
 */
export const keepers = new Set<(owner: object) => void>();

export function letGoOf(owner: object): void {
  for (const keeper of keepers) keeper(owner);
}
