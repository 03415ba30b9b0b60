import type { BloodEquipKind, OwnedBloodEquip, ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { BloodEquipData } from "#schema/BloodEquip_proto.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

const rowOf = (id: number) => JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, id);

/** The data that all weapons of the same kind share. */
const kindOf = (
  equipmentId: number,
  { part, star, name, score, attrType, suitId, icon }: TableRow,
): BloodEquipKind => ({ equipmentId, part, star, name, score, attrType, suitId, icon });

/** Makes the record of a weapon that the player owns. Undefined if its kind is not in the tables. */
export function ownedRecord(
  { bloodEquipId, itemId, quality, refineData, cardId }: BloodEquipData,
  isNew: number,
): OwnedBloodEquip | undefined {
  const row = rowOf(itemId);
  if (!row) return undefined;
  return {
    ...kindOf(itemId, row),
    id: bloodEquipId,
    cardId: cardId ?? "",
    quality,
    refineData,
    attrValue: Number(String(row.attrValue).split(",")[quality - 1]),
    isNew,
  };
}

/** A kind of blood weapon that is only shown. */
export function shownRecord(id: number, viewType?: number): ShownBloodEquip | undefined {
  const row = rowOf(id);
  if (!row) return undefined;
  return {
    ...kindOf(id, row),
    attrValueRange: String(row.attrValue),
    viewType,
  };
}
