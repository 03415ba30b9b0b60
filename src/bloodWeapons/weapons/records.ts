import type { OwnedBloodEquip, ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { BloodEquipData } from "#schema/BloodEquip_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const rowOf = (id: number) => JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, id);

/** The record of a blood weapon that the player owns, or nothing for a kind that the tables lack. */
export function ownedRecord(
  { bloodEquipId, itemId, quality, refineData, cardId }: BloodEquipData,
  isNew: number,
): OwnedBloodEquip | undefined {
  const row = rowOf(itemId);
  if (!row) return undefined;
  const { part, star, name, score, attrType, suitId, icon } = row;
  return {
    part,
    star,
    name,
    score,
    attrType,
    suitId,
    icon,
    id: bloodEquipId,
    equipmentId: itemId,
    cardId: cardId ?? "",
    quality,
    refineData,
    attrValue: Number(String(row.attrValue).split(",")[quality - 1]),
    isNew,
  };
}

/** A kind of blood weapon to look at. */
export function shownRecord(id: number, viewType?: number): ShownBloodEquip | undefined {
  const row = rowOf(id);
  if (!row) return undefined;
  const { part, star, name, score, attrType, suitId, icon } = row;
  return {
    part,
    star,
    name,
    score,
    attrType,
    suitId,
    icon,
    equipmentId: id,
    attrValueRange: String(row.attrValue),
    viewType,
  };
}
