/**
 * Whoever keeps something for windows and renders, as their red dots, adds a function here and lets go of it when
 * they leave the stage.
 */
export const keepers = new Set<(owner: object) => void>();

export function letGoOf(owner: object): void {
  for (const keeper of keepers) keeper(owner);
}
