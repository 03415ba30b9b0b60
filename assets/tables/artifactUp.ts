import { table } from "#declarations/tables.ts";
import { growing, rounded, weaponNumbers } from "./superWeapons/growth.ts";

/** A level of a super weapon. */
export interface ArtifactUpRow {
  /** 10000 times the weapon's number, plus the level. */
  id: number;
  name: string;
  lv: string;
  /** The experience that leads to the next level; 0 for the last level. */
  exp: number;
  /** 0 for the last level. */
  nextId: number;
  /** The price of each step towards the next level: material and money, or "0". */
  cost: string;
  /** The bonuses for all heroes who fight beside the weapon: life and attack. */
  extraAttrAdd: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    artifactUp: ArtifactUpRow;
  }
}

const lastLevel = 24;
const parts = growing(2, 78, lastLevel - 1);
const money = growing(5000, 598_000, lastLevel - 1);
const life = growing(471, 141_789, lastLevel);
const attack = growing(55, 16_784, lastLevel);

function rowOf(weapon: number, level: number): ArtifactUpRow {
  const id = 10_000 * weapon + level;
  const isLast = level === lastLevel;
  return {
    id,
    name: `${level}级`,
    lv: String(level),
    exp: isLast ? 0 : Math.round(7.13 * level) * 10,
    nextId: isLast ? 0 : id + 1,
    cost: isLast ? "0" : `30000_20021_${Math.round(parts(level))},10000_1002_${rounded(money(level))}`,
    extraAttrAdd: `202_1_${Math.round(life(level))},201_1_${Math.round(attack(level))}`,
  };
}

export const artifactUp = table(
  "artifactUp",
  ["id"],
  weaponNumbers.flatMap((weapon) =>
    Array.from({ length: lastLevel }, (_, index) => rowOf(weapon, index + 1)),
  ),
);
