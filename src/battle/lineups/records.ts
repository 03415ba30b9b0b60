import type { FightReadyPosType } from "#declarations/battle.ts";

/**
 * A hero in the form that lineups use: one of the player's, a hired one, or one of the enemy. For a super weapon, only
 * the id is set.
 */
export interface LineupCard {
  /** The id of the player's card or super weapon. Enemies have none. */
  id?: string | number | null;
  /** For a super weapon, the same as `id`. */
  index?: string | number;
  defId?: number;
  level?: number;
  /** The level that a resonance cell gives to the hero. */
  resonancelevel?: number;
  star?: number;
  camp?: number;
  power?: number;
  /** The maximum health. */
  attr202?: number;
  /** Above 0 while the hero is needed elsewhere. */
  lock?: number;
  /** The row of `monsterLook`. */
  look?: number;
  /** The size, as a multiple of the usual one. */
  large?: number;
  /** An entry of the handbook. */
  colId?: number;
  /** Whether a hero with a contract is shown as itself (1) or as the hero of the contract (2). */
  constractType?: number;
}

/** A hero in the forms that features and the server use. Older records have other names for the hero and its camp. */
export interface GivenHero extends LineupCard {
  heroID?: number;
  race?: number;
}

type GivenSide = Readonly<Record<number, GivenHero | readonly GivenHero[]>>;

/** The enemies in a pass of the expedition: soldiers, or another player's heroes. */
export interface PassEnemy {
  monsterInfo?: readonly GivenSide[];
  cardArr?: GivenSide;
}

/** The content of a lineup's slot. */
export interface LineupSlot {
  card: LineupCard;
  /** The health of an enemy. */
  hp?: number;
}

/** A side by slots. The seventh slot contains the super weapon. */
export type SlotMap = { [Slot in FightReadyPosType]?: LineupSlot };

export const heroSlots = [0, 1, 2, 3, 4, 5] as const;

/** Whether there is a hero in a lineup. A super weapon alone cannot fight. */
export const isManned = (lineup: SlotMap): boolean => heroSlots.some((slot) => lineup[slot]);

/** The seven ids of a lineup, "0" for an empty slot. */
export type LineupIds = (string | number)[];

export interface Lineup {
  heroMap?: SlotMap;
  enemyMap?: SlotMap;
  /** The heroes to choose from, by default all of the player's. */
  cards?: readonly GivenHero[];
  enemyPower?: number | string;
}

/** The modes of the lineup screen, which are the numbers of its pages. */
export enum ReadyType {
  fight,
  /** A lineup that is only stored, or used against a boss. */
  setting,
  /** Explains the first quick fight. */
  quickHint,
  /** Limits the total stars of the heroes to `maxstar`. */
  stars,
}

/** The argument of `FightReadyView`. */
export interface FightReadyParams extends Lineup {
  fightType?: number;
  /** Whether heroes keep their wounds in this mode. */
  showHp?: boolean;
  /** Returns the health of a hero by its card. 0 means fallen; −1 means unknown and counts as unhurt. */
  onCardHp?(card: LineupCard["id"]): number;
  readyType?: ReadyType;
  maxstar?: number;
  /** Several lineups that are chosen together. The callbacks then get a list of lists. */
  lineup?: readonly Lineup[];
  onBattle?(ids: any): void;
  onFastFight?(ids: any): void;
}
