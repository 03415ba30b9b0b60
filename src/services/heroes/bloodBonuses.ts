import type { BloodRefineAttribute } from "#declarations/BloodEquipData.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { type Bonus, type Bonuses, bonusesIn } from "../attributes/bonuses.ts";

/** What a worn blood weapon adds by itself. */
interface WornBloodWeapon {
  equipmentId: number;
  attrType: number;
  attrValue: number;
  refineData?: { attrs: readonly BloodRefineAttribute[] } | null;
}

/** The pieces that a second bonus and a suit's skill take. */
const wholeSuit = 4;

/** How many pieces of each suit are worn. */
export function bloodSuitsOf(pieces: readonly Pick<WornBloodWeapon, "equipmentId">[]): Map<number, number> {
  const suits = new Map<number, number>();
  for (const { equipmentId } of pieces) {
    const suit = JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, equipmentId)?.suitId;
    if (suit) suits.set(suit, (suits.get(suit) ?? 0) + 1);
  }
  return suits;
}

/** What the blood weapons that a hero wears add to it. Refines count once they are saved. */
export function bloodBonuses(pieces: readonly WornBloodWeapon[]): Bonuses {
  return [
    ...pieces.map(({ attrType, attrValue }) => ({ attrType, attrAbs: 1, attrValue })),
    ...pieces.flatMap(({ refineData }) =>
      (refineData?.attrs ?? []).map(({ attrId, valueType, val }) => ({
        attrType: attrId,
        attrAbs: valueType,
        attrValue: val,
      })),
    ),
    ...[...bloodSuitsOf(pieces)].flatMap(([suit, count]) => suitBonuses(suit, count)),
  ];
}

/** The first bonus of a suit takes two pieces, the others four. All are rates, whatever the text says. */
function suitBonuses(suit: number, pieces: number): Bonus[] {
  if (pieces < 2) return [];
  return bonusesIn(JsonTableMgr.getByKey(ConfigType.bloodSuit, suit)?.attr)
    .slice(0, pieces < wholeSuit ? 1 : undefined)
    .filter(({ attrType }) => attrType)
    .map((bonus) => ({ ...bonus, attrAbs: 2 }));
}

/** What the skills of whole suits raise in fights; outside of them they count nothing. */
export function bloodSkillBonuses(pieces: readonly Pick<WornBloodWeapon, "equipmentId">[]): Bonuses {
  return [...bloodSuitsOf(pieces)].flatMap(([suit, count]) => {
    const skill = count >= wholeSuit && JsonTableMgr.getByKey(ConfigType.bloodSuit, suit)?.skillId;
    return skill ? bonusesIn(JsonTableMgr.getByKey(ConfigType.skillPassive, skill)?.attr) : [];
  });
}
