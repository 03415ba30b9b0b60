import { SUMMON_TYPE } from "#declarations/heroes.ts";

/** What the kinds of draws, `SUMMON_TYPE`, have in common. */

const { INTRO, UNLIMIT, UNLIMIT_CONFIRM, CHOSE_1, CHOSE_10, CRAZY, CRAZYQUICK, BRAKVANE_1, BRAKVANE_10 } =
  SUMMON_TYPE;

export const isSingle = (kind: number): boolean => kind % 2 === 1 && kind !== UNLIMIT;

/** The results stand in a list instead of lying there as cards. */
export const isListed = (kind: number): boolean => [INTRO, CHOSE_1, CHOSE_10].includes(kind);

/** They come stage after stage, in an order that means something. */
export const isOrdered = (kind: number): boolean => [CRAZY, CRAZYQUICK].includes(kind);

export const isOfCamp = (kind: number): boolean => [BRAKVANE_1, BRAKVANE_10].includes(kind);

export const isUnlimited = (kind: number): boolean => [UNLIMIT, UNLIMIT_CONFIRM].includes(kind);

/** The rows of `drawBase` with the prices of the career recruitment. */
export const baseRowOf: Readonly<Record<number, number>> = {
  [SUMMON_TYPE.NORMAL_1]: 1,
  [SUMMON_TYPE.NORMAL_10]: 1,
  [SUMMON_TYPE.HIGH_1]: 2,
  [SUMMON_TYPE.HIGH_10]: 2,
  [SUMMON_TYPE.FRIENDSHIP_1]: 3,
  [SUMMON_TYPE.FRIENDSHIP_10]: 3,
};
