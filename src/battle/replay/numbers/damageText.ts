/*
 * Turns a change of health into the text and font of a floating number. For a loss, the sign and
 * the font are chosen separately, each by the first rule that matches, so the order of the checks
 * decides when an entry has several marks.
 */
import { BattleBuffSubHPType, BattleHurtDataType } from "#declarations/battle.ts";
import type { HurtEntry } from "#declarations/BattleReport.ts";

const { isCrit, hitBackHp, isSubRace, blockedPoint, truePoint } = BattleHurtDataType;
const font = (number: number) => `ui://BattleUI/BattleFont${number}`;
const [plain, camp, pure, critical, healing, fire] = [1, 2, 3, 4, 5, 7].map(font) as [
  ...(readonly [string, string, string, string, string, string]),
];

export interface NumberLook {
  text: string;
  font: string;
}

/** The text for a loss of health. For a hit, `buffType` is −1. "b" and "g" are signs in the fonts. */
export function damageText(value: number, entry: HurtEntry = [], buffType = -1): NumberLook {
  // Fractions are dropped: 12.7 without an entry gives "-12" in the plain font, because
  // comparisons with missing fields are false.
  return { text: prefixOf(entry) + Math.floor(value), font: fontOf(entry, buffType) };
}

function fontOf(entry: HurtEntry, buffType: number): string {
  if (buffType === BattleBuffSubHPType.buffType68 || entry[truePoint]! > 0) return pure;
  if (buffType === BattleBuffSubHPType.buffType41) return fire;
  if (entry[isSubRace] === 1) return camp;
  return entry[isCrit] === 1 ? critical : plain;
}

function prefixOf(entry: HurtEntry): string {
  if (entry[hitBackHp]! > 0) return "b";
  if (entry[isSubRace] === 1) return "b-";
  if (entry[blockedPoint]! > 0) return "g-";
  return entry[isCrit] === 1 ? "b" : "-";
}

export const healText = (value: number): NumberLook => ({ text: `+${Math.floor(value)}`, font: healing });
