import { table } from "#declarations/tables.ts";
import { growing, rounded, weaponNumbers } from "./superWeapons/growth.ts";

/** A refinement level of a super weapon. */
export interface ArtifactRefineUpRow {
  /** 1000 times the weapon's number, plus the refinement level, which begins with 0. */
  id: number;
  /** 0 for the last level. */
  nextId: number;
  /** The price of the next level: material and money, or "0". */
  cost: string;
  /** The additional damage of each hit by the weapon's skill. */
  addValue: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    artifactRefineUp: ArtifactRefineUpRow;
  }
}

const lastLevel = 72;
const cores = growing(500, 684_000, lastLevel);
const money = growing(50_000, 10_260_000, lastLevel);
/** 500 for each level. From the third level on, the steps become larger. */
const damageAt = (level: number) => level && Math.round(50 * level + 2.5008 * (level - 1) * (level - 2)) * 10;

function rowOf(weapon: number, level: number): ArtifactRefineUpRow {
  const id = 1000 * weapon + level;
  const isLast = level === lastLevel;
  const price = `30000_20023_${rounded(cores(level + 1))},10000_1002_${rounded(money(level + 1), 4)}`;
  return { id, nextId: isLast ? 0 : id + 1, cost: isLast ? "0" : price, addValue: damageAt(level) };
}

export const artifactRefineUp = table(
  "artifactRefineUp",
  ["id"],
  weaponNumbers.flatMap((weapon) =>
    Array.from({ length: lastLevel + 1 }, (_, level) => rowOf(weapon, level)),
  ),
);
