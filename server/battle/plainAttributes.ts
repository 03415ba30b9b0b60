import type { Bonus } from "#services/attributes/bonuses.ts";

/** The heroes' attributes, by the numbers that equipment, cores and chips use for them. */
const ofHeroes: Readonly<Record<string, number>> = {
  1: 201,
  2: 202,
  3: 203,
  4: 204,
  5: 213,
  10: 216,
  11: 201,
  12: 202,
  15: 217,
  16: 218,
};
const firstRate = 5;

/** Converts rates from hundredths of a percent to thousandths. */
export const bonusesOfHeroes = (
  attributes: Iterable<readonly [id: string, value: number | string]>,
): Bonus[] =>
  Array.from(attributes, ([id, value]) => {
    const isRate = Number(id) >= firstRate;
    const attrValue = Number(value) / (isRate ? 10 : 1);
    return { attrType: ofHeroes[id]!, attrAbs: isRate ? 2 : 1, attrValue };
  });
