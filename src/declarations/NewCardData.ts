interface AttributeRecord {
  id?: number | null;
  type?: number | null;
  value?: number | null;
}

/** A medal as the server sends it. */
export interface WornMedal {
  id: string;
  defId: number;
  part: number;
  AttributeData: AttributeRecord[];
  skillIds: number[];
}

/** A special training of a hero as the server sends it. */
export interface HoldData {
  holdId?: number | null;
  holdType?: number | null;
  holdLv?: number | null;
  attr?: AttributeRecord | null;
}

/**
 * An owned hero in the form that all screens use. The hero store gives the same object to all of them. For a card that
 * is no hero (type 0) only ids, level, star, camp and type are set.
 */
export class NewCardData {
  id!: string;
  /** The row of the table `card`. */
  defId!: number;
  level!: number;
  levelMax!: number;
  starId!: number;
  star!: number;
  starMax!: number;
  stepId!: number;
  step!: number;
  stepMax!: number;
  camp!: number;
  /** The occupation; 0 for a card that is no hero. */
  type!: number;
  power!: number;
  /** 201 attack, 202 life, 203 defence, 204 speed; from 211 on the special attributes in percent. */
  [attribute: `attr${number}`]: number | undefined;

  /** The equipment worn, by item id; 0 for none. */
  weapons = 0;
  head = 0;
  shoes = 0;
  clothes = 0;
  /** The core that is worn, and the level and type of the chip; 0 for none. */
  looking = 0;
  gemLevel = 0;
  gemType = 0;

  rune1?: WornMedal;
  rune2?: WornMedal;
  /** The blood weapon for each part; "0" for none. */
  bloodEquips?: { part: number; id: string }[];
  /** By the kind of training: 201 attack, 202 life. */
  holdDatas: Record<number, HoldData> = {};

  lock = 0;
  /** The level that a resonance cell gives to the hero; 0 outside of cells. */
  resonancelevel = 0;
  /** 1 while the hero is in a saved lineup. */
  isFight = 0;
  isVoyage = 0;

  targetHeroID = 0;
  /** Set by hero cells before they show the record. With 2 they show the hero of the contract. */
  constractType = 0;
}
