import type { BloodRefineAttribute } from "#declarations/BloodEquipData.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { type Bonus, type Bonuses, bonusesIn } from "../attributes/bonuses.ts";

/** What a blood weapon that is worn adds by itself. */
interface WornBloodWeapon {
  equipmentId: number;
  attrType: number;
  attrValue: number;
  refineData?: { attrs: readonly BloodRefineAttribute[] } | null;
}

/** How many pieces of a suit are needed for its second bonus and for its skill. */
const wholeSuit = 4;

/** How many pieces of each suit the hero wears. */
export function bloodSuitsOf(pieces: readonly Pick<WornBloodWeapon, "equipmentId">[]): Map<number, number> {
  const suits = new Map<number, number>();
  for (const { equipmentId } of pieces) {
    const suit = JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, equipmentId)?.suitId;
    if (suit) suits.set(suit, (suits.get(suit) ?? 0) + 1);
  }
  return suits;
}

/** The bonuses of a hero's blood weapons. Refined values count only after they were saved. */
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

/**
 * A suit gives its first bonus for two pieces and the others for four. All are rates, even if the text says otherwise.
 */
function suitBonuses(suit: number, pieces: number): Bonus[] {
  if (pieces < 2) return [];
  return bonusesIn(JsonTableMgr.getByKey(ConfigType.bloodSuit, suit)?.attr)
    .slice(0, pieces < wholeSuit ? 1 : undefined)
    .filter(({ attrType }) => attrType)
    .map((bonus) => ({ ...bonus, attrAbs: 2 }));
}

/** The bonuses from the skills of complete suits. They apply only in fights. */
export function bloodSkillBonuses(pieces: readonly Pick<WornBloodWeapon, "equipmentId">[]): Bonuses {
  return [...bloodSuitsOf(pieces)].flatMap(([suit, count]) => {
    const skill = count >= wholeSuit && JsonTableMgr.getByKey(ConfigType.bloodSuit, suit)?.skillId;
    return skill ? bonusesIn(JsonTableMgr.getByKey(ConfigType.skillPassive, skill)?.attr) : [];
  });
}
