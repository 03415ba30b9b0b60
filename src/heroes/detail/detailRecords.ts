import type { NewCardData } from "#declarations/NewCardData.ts";

/** How the window of a hero is opened. */
export interface HeroDetailArgs {
  defId: number;
  /** The player's own hero, or empty. */
  id?: string | null;
  /** The entry of the handbook, for a hero that nobody owns. */
  colId?: number;
  /** What the arrows page through. */
  cards?: readonly ShownHero[] | null;
  isBag?: boolean;
  isHeroYoke?: boolean;
  /** 2 for another player's hero, whose record is complete. */
  showType?: number;
  isBlood?: boolean;
}

/** An own hero, an entry of the handbook, or another player's hero. */
export type ShownHero = Partial<NewCardData> & { defId: number; colId?: number };

/** What a page is given. */
export interface HeroPageArgs {
  /** The window in which the page lies. */
  window: string;
  id: string | null;
  card: ShownHero;
  /** The rows of the hero's star and step. */
  starId: number;
  stepId: number;
  isBag?: boolean;
  showType?: number;
}

/** Another player's hero comes with all its values. */
export const completeRecord = 2;
