import { SUMMON_TYPE } from "#declarations/heroes.ts";

/** Properties of the kinds of draws in `SUMMON_TYPE`. */

const { INTRO, UNLIMIT, UNLIMIT_CONFIRM, CHOSE_1, CHOSE_10, CRAZY, CRAZYQUICK, BRAKVANE_1, BRAKVANE_10 } =
  SUMMON_TYPE;

export const isSingle = (kind: number): boolean => kind % 2 === 1 && kind !== UNLIMIT;

/** Whether the results are shown as a list and not as cards. */
export const isListed = (kind: number): boolean => [INTRO, CHOSE_1, CHOSE_10].includes(kind);

/** Whether the order of the results matters, because they come in stages. */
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
