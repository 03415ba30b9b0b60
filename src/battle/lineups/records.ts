import type { FightReadyPosType } from "#declarations/battle.ts";

/** A hero as lineups show it: one of the player's, hired or of an enemy. A super weapon has an id only. */
export interface LineupCard {
  /** The player's own card, or the super weapon. Enemies have none. */
  id?: string | number | null;
  /** Of a super weapon: its id once more. */
  index?: string | number;
  defId?: number;
  level?: number;
  /** The level that a resonance cell lends. */
  resonancelevel?: number;
  star?: number;
  camp?: number;
  power?: number;
  /** Life at its highest. */
  attr202?: number;
  /** Above 0 while the hero serves elsewhere. */
  lock?: number;
  /** The row of `monsterLook`. */
  look?: number;
  /** Its size, as a multiple of the usual one. */
  large?: number;
  /** An entry of the handbook. */
  colId?: number;
  /** Whether a hero under contract shows as itself, 1, or as the hero of the contract, 2. */
  constractType?: number;
}

/** A hero as features and the server give it. Older records have other names for the hero and its camp. */
export interface GivenHero extends LineupCard {
  heroID?: number;
  race?: number;
}

type GivenSide = Readonly<Record<number, GivenHero | readonly GivenHero[]>>;

/** Who was found to hold a pass of the expedition: soldiers, or another player's heroes. */
export interface PassEnemy {
  monsterInfo?: readonly GivenSide[];
  cardArr?: GivenSide;
}

/** Who stands in a slot of a lineup. */
export interface LineupSlot {
  card: LineupCard;
  /** Of an enemy. */
  hp?: number;
}

/** A side by its slots; the seventh is that of the super weapon. */
export type SlotMap = { [Slot in FightReadyPosType]?: LineupSlot };

export const heroSlots = [0, 1, 2, 3, 4, 5] as const;

/** Whether a hero stands in a lineup; a super weapon alone fights no battle. */
export const isManned = (lineup: SlotMap): boolean => heroSlots.some((slot) => lineup[slot]);

/** The seven ids of a lineup, "0" for an empty slot. */
export type LineupIds = (string | number)[];

export interface Lineup {
  heroMap?: SlotMap;
  enemyMap?: SlotMap;
  /** The heroes to choose from; by default all that the player has. */
  cards?: readonly GivenHero[];
  enemyPower?: number | string;
}

/** How the lineup screen is used: the number of its page. */
export enum ReadyType {
  fight,
  /** A lineup is only kept, or fought with a boss. */
  setting,
  /** The first quick fight is explained. */
  quickHint,
  /** The stars of the heroes may not go beyond `maxstar`. */
  stars,
}

/** What `FightReadyView` opens with. */
export interface FightReadyParams extends Lineup {
  fightType?: number;
  /** Heroes keep their wounds in this mode. */
  showHp?: boolean;
  /** The life of a hero by its card: 0 has fallen, −1 is not known and counts as unhurt. */
  onCardHp?(card: LineupCard["id"]): number;
  readyType?: ReadyType;
  maxstar?: number;
  /** Several lineups to be set together. Then the callbacks get a list of lists. */
  lineup?: readonly Lineup[];
  onBattle?(ids: any): void;
  onFastFight?(ids: any): void;
}
