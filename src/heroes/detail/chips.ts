import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import type { EquipItem } from "#home/cells/EquipItemRender.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** A hero's chip as its dialogs show it. */
export interface GemData {
  name: string;
  equip: EquipItem;
  attrs: Attribute[];
}

export const getGemRow = (level: number) => JsonTableMgr.getByKey(ConfigType.stone, level);

/** Returns the chip of a level and type, or undefined above the last level. */
export function getGemData(level: number, type: number): GemData | undefined {
  const row = getGemRow(level);
  if (!row) return undefined;
  const { name, star, color, icon } = row;
  return {
    name,
    equip: { itemID: level, star, color, icon },
    attrs: Attribute.list(row[`attr${type as 1}`]),
  };
}

export const gemOf = ({ gemLevel, gemType }: Pick<NewCardData, "gemLevel" | "gemType">) =>
  getGemData(gemLevel, gemType);

/** One line for each attribute: "攻击+50". */
export const gainLines = (attributes: readonly Attribute[]): string =>
  attributes.map((attribute) => attribute.toString("", false, true)).join("\n");
