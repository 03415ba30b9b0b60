import { table } from "#declarations/tables.ts";
import { growing, rounded, weaponNumbers } from "./superWeapons/growth.ts";

/** A level of a super weapon's skill. */
export interface ArtifactSkillUpRow {
  /** 1000 times the weapon's number, plus the skill's level. */
  id: number;
  /** 0 for the last level. */
  nextId: number;
  /** The price of the next level: material and money, or "0". */
  cost: string;
  /** The skill in `skillActive`. */
  relevanceSkillIds: number;
  /**
   * The bonuses at the levels 4, 8 and 12 for all heroes who fight beside the weapon. Each value includes the previous
   * ones. "0" at the other levels.
   */
  extraAttrAdd: string;
  /** The level that the weapon itself needs for the next skill level. */
  limitLv: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    artifactSkillUp: ArtifactSkillUpRow;
  }
}

const lastLevel = 12;
const levelsPerGift = 4;
const batteries = growing(10, 180, lastLevel - 1);
const money = growing(200_000, 6_700_000, lastLevel - 1);

/** The bonuses of each weapon at the levels 4, 8 and 12. They fit the kind of the weapon. */
const gifts: Readonly<Record<number, readonly string[]>> = {
  1: ["201_2_100", "211_2_100", "204_1_40"],
  2: ["201_2_100", "213_2_100", "214_2_200"],
  3: ["202_2_100", "220_2_100", "218_2_60"],
  4: ["204_1_40", "202_2_100", "212_2_80"],
  5: ["201_2_100", "215_2_100", "217_2_80"],
};

function rowOf(weapon: number, level: number): ArtifactSkillUpRow {
  const id = 1000 * weapon + level;
  const isLast = level === lastLevel;
  const isGiving = level % levelsPerGift === 0;
  return {
    id,
    nextId: isLast ? 0 : id + 1,
    cost: isLast ? "0" : `30000_20022_${Math.round(batteries(level))},10000_1002_${rounded(money(level), 2)}`,
    relevanceSkillIds: 10_000 * weapon + 99 + level,
    extraAttrAdd: isGiving ? gifts[weapon]!.slice(0, level / levelsPerGift).join() : "0",
    limitLv: isLast ? 0 : 2 * level + 2,
  };
}

export const artifactSkillUp = table(
  "artifactSkillUp",
  ["id"],
  weaponNumbers.flatMap((weapon) =>
    Array.from({ length: lastLevel }, (_, index) => rowOf(weapon, index + 1)),
  ),
);
