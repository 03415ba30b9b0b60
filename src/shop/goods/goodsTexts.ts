/*
 * Turns a goods entry into the colour and texts of the purchase dialog. The type in the entry
 * chooses the table: blood equipment, runes, or items for everything else. Missing rows lead to
 * default or empty texts and not to an error. The attribute and the hero are filled in only for
 * items, and the dialog shows those parts according to whether they are present.
 */
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { BagType, ShowItemType } from "#declarations/items.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { getEquipConfig, getItemConfig } from "#services/items/itemTables.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";

/** The texts about goods in the purchase dialog. */
export interface GoodsText {
  color: number;
  kind: string;
  text: string;
  /** The first attribute, if the goods are equipment. */
  attribute?: string;
  /** The hero, if the goods are its pieces. */
  hero?: number;
}

/** The names of item categories, by `usetype`. */
const uses = ["", "道具包", "道具", "核芯碎片", "英雄碎片", "装备", "核芯", "称号"];
/**
 * Qualities count from 0 and those above 6 share the colour of 6. An index without a colour, such
 * as -1, gives white.
 */
const colorOf = (quality: number) => Color.itemColor[Math.min(quality, 6)] ?? Color.white;

/** Reads the goods of a shop's table, like "30000_20045_1". */
export function describeGoods(goods: string): GoodsText {
  const { type, itemID } = readEntry(goods);
  // Stars count from 1 and colours from 0, hence the subtraction. A missing row is treated as one
  // star.
  if (type === ShowItemType.ItemType_5) {
    const row = JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, itemID);
    return { color: colorOf((row?.star ?? 1) - 1), kind: lang(29_209), text: row?.text ?? "" };
  }
  // Here the row's `type` is already the colour index, so nothing is subtracted.
  if (type === ShowItemType.ItemType_4) {
    const row = JsonTableMgr.getByKey(ConfigType.rune, itemID);
    const text = "获得勋章时，会随机获得勋章的技能和属性";
    return { color: colorOf(Number(row?.type ?? 0)), kind: "勋章", text };
  }
  const row = getItemConfig(itemID);
  if (!row) return { color: Color.white, kind: "", text: "" };
  // Pieces whose id ends in 00 get no hero: 110405 leaves 5 and has one, while 110400 would leave
  // 0. The hero's id is the second part of `containInfo`.
  const isHero = row.bagtype === BagType.piece && itemID % 100 !== 0;
  return {
    color: colorOf(row.color - 1),
    kind: uses[row.usetype] ?? "",
    text: row.text ?? "",
    attribute: row.bagtype === BagType.equip ? attributeOf(itemID) : undefined,
    hero: isHero ? Number(String(row.containInfo).split("_")[1]) : undefined,
  };
}

/**
 * Only the first bonus is told. With `attrAbs` 1 the value is shown as it is, otherwise it is in
 * tenths of a percent, so 125 becomes 12.5%. Equipment without bonuses gives an empty text, which
 * hides the attribute in the dialog.
 */
function attributeOf(equipment: number): string {
  const [first] = bonusesIn(getEquipConfig(equipment)?.attrAdd);
  if (!first) return "";
  const { attrType, attrAbs, attrValue } = first;
  const name = AttributeIdType.getAttrNameById2(attrType);
  return `${name} +${attrAbs === 1 ? attrValue : `${attrValue / 10}%`}`;
}
