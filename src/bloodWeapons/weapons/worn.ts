import type { OwnedBloodEquip } from "#declarations/BloodEquipData.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import type { Bonus } from "#services/attributes/bonuses.ts";
import { bloodBonuses, bloodSuitsOf } from "#services/heroes/bloodBonuses.ts";
import { BloodWeaponService } from "./BloodWeaponService.ts";

/** How many pieces of a suit a hero wears. */
export interface SuitCount {
  suitID: number;
  suitNum: number;
}

export const wornWeapons = (hero: Pick<NewCardData, "bloodEquips"> | null | undefined): OwnedBloodEquip[] =>
  (hero?.bloodEquips ?? []).flatMap(({ id }) => BloodWeaponService.instance.getEquipById(id) ?? []);

export const suitCounts = (worn: readonly OwnedBloodEquip[]): SuitCount[] =>
  [...bloodSuitsOf(worn)]
    .map(([suitID, suitNum]) => ({ suitID, suitNum }))
    .sort((a, b) => a.suitID - b.suitID);

/**
 * The total attributes of some weapons. Plain values come before percentages; both are sorted by the number of the
 * attribute.
 */
export function attributeSums(worn: readonly OwnedBloodEquip[]): Bonus[] {
  const sums = new Map<string, Bonus>();
  for (const { attrType, attrAbs, attrValue } of bloodBonuses(worn)) {
    const key = `${attrAbs}_${attrType}`;
    const sum = sums.get(key);
    if (sum) sum.attrValue += attrValue;
    else sums.set(key, { attrType, attrAbs, attrValue });
  }
  return [...sums.values()].sort((a, b) => a.attrAbs - b.attrAbs || a.attrType - b.attrType);
}
