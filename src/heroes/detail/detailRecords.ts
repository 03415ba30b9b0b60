import type { NewCardData } from "#declarations/NewCardData.ts";

/** The arguments of the windows about one hero. */
export interface HeroDetailArgs {
  defId: number;
  /** The id of the player's hero, or empty. */
  id?: string | null;
  /** The entry of the handbook, for a hero that the player doesn't own. */
  colId?: number;
  /** The heroes that the arrows lead through. */
  cards?: readonly ShownHero[] | null;
  isBag?: boolean;
  isHeroYoke?: boolean;
  /** 2 for another player's hero. Its data then contains all values. */
  showType?: number;
  isBlood?: boolean;
}

/** An own hero, an entry of the handbook, or another player's hero. */
export type ShownHero = Partial<NewCardData> & { defId: number; colId?: number };

/** The arguments of a page in such a window. */
export interface HeroPageArgs {
  /** The class name of the window that contains the page. */
  window: string;
  id: string | null;
  card: ShownHero;
  /** The ids of the table rows for the hero's star and step. */
  starId: number;
  stepId: number;
  isBag?: boolean;
  showType?: number;
}

/** The value of `showType` for another player's hero, whose data contains all values. */
export const completeRecord = 2;
