/*
 * Builds the sections of item tips: values, suit and smithy bonus for equipment, camp attributes
 * for cores. `sectionsOf` picks the builders by bag type. A builder returns null when it has
 * nothing to show, and the nulls are filtered out, so the caller gets finished sections in display
 * order. The numbers come from the tables, the player's data and, when a hero is given, what that
 * hero wears.
 */
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemBagType, ItemTipsSourceType } from "#declarations/items.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagData } from "#services/items/BagData.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ItemTipsManger } from "./ItemTipsManger.ts";
import { LineTextRenderData } from "./rows/textRows.ts";

/** A heading with the attributes below it. */
export interface Section {
  title: string;
  color: number;
  tag: number;
  camp?: number;
  lines: LineTextRenderData[];
}

const { text_pass, text_quality_green, text_quality_orange, dark_text_quality_gray } = Color.dark;

const line = (data: Partial<LineTextRenderData>) => new LineTextRenderData(data);
const nameOf = (attribute: number) => AttributeIdType.getAttrNameById2(attribute);
/** The tables have rates in thousandths. */
const percent = (rate: number) => `${rate / 10}%`;

/** The effects of an item on the hero who wears it. `cardId` is this hero, if the tips were opened on one. */
export function sectionsOf(item: number, source: ItemTipsSourceType, cardId?: string): Section[] {
  // A `cardId` that comes with another source is dropped, so the suit is then described in general
  // and no camp is highlighted.
  const hero = source === ItemTipsSourceType.heroDetail ? cardId : undefined;
  switch (ItemTipsManger.inst().getItemBagTypeById(item)) {
    case ItemBagType.EQUIP:
      return [baseAttributes(item), suit(item, hero), enchantment(item)].filter(
        (section) => section !== null,
      );
    case ItemBagType.CARRIER:
      return [campAttributes(item, hero)].filter((section) => section !== null);
  }
  return [];
}

function baseAttributes(item: number): Section | null {
  const attributes = ItemTipsManger.inst().getItemEquipAttrById(item);
  if (!attributes) return null;
  // Only `attrAbs` 1 marks a plain number. Any other value makes it a rate, so 75 is shown as
  // 7.5%.
  const lines = attributes.map(({ attrType, attrAbs, attrValue }) =>
    line({
      attrStr: nameOf(attrType),
      num: attrAbs === 1 ? attrValue : percent(attrValue),
      colorTitle: Color.white,
      colorNum: Color.white,
    }),
  );
  return { title: lang(777), color: text_pass, tag: 1, lines };
}

// Suits

function suit(item: number, cardId: string | undefined): Section | null {
  if (!ItemTipsManger.inst().isSuit(item)) return null;
  // Relies on the `isSuit` check above, which must come first.
  const id = BagData.inst().GetTaozhuangIdById(item)!;
  if (cardId) return { title: "套装属性", color: text_quality_green, tag: 2, lines: wornSuit(id, cardId) };
  const info = BagData.inst().GetSuitInfoByTzID(id);
  if (!info) return null;
  // The list starts with the bonus for two pieces, so index 0 is labelled 2件 and index 2 is
  // labelled 4件.
  const lines = info.attrList.map(({ attrType, attrValue }, index) =>
    line({ attrStr: nameOf(attrType), num: percent(attrValue), isSuit: true, suitDesc: `${index + 2}件` }),
  );
  return { title: info.name + lang(20_093, 1), color: text_quality_green, tag: 2, lines };
}

/** The bonuses for two, three and four pieces: those that the hero has, otherwise those that this suit would give. */
function wornSuit(item: number, cardId: string): LineTextRenderData[] {
  const service = NewCardService.instance;
  const hero = service.getCardServerDataById(cardId);
  if (!hero) return [];
  const worn = service.getCardEquipSuitMap(hero)[item] ?? 0;
  return service.getCardEquipSuitPart(hero).flatMap(({ part, level }) => {
    // A `level` other than 0 means that the hero has this bonus, and its row is found at 4000 plus
    // the level: level 3 reads row 4003. Otherwise the row of the suit in these tips shows what
    // could be earned.
    const row = JsonTableMgr.getByKey(ConfigType.equipSuit, level ? 4000 + level : item);
    // Bonuses start at two pieces, so `part` 2 reads index 0 and `part` 4 reads index 2. Without a
    // bonus the line disappears, as `flatMap` drops the empty list.
    const bonus = MyData.getAttrArr(row?.attr)[part - 2];
    if (!row || !bonus) return [];
    const color = level ? text_quality_green : text_pass;
    // An earned bonus counts as full, such as (2/2); one not yet earned shows the worn pieces of
    // this suit, such as (1/3).
    return line({
      attrStr: nameOf(bonus.attrType),
      num: percent(bonus.attrValue),
      colorTitle: color,
      colorNum: color,
      isSuit: true,
      suitDesc: `${row.desc}(${level ? part : worn}/${part})`,
    });
  });
}

// What the smithy adds to all equipment of a part

/** Attack for weapons and shoes, life for other parts. */
const enchantedAttribute = (part: number) => (part <= 2 ? AttributeIdType.ATK : AttributeIdType.HP);

function enchantment(item: number): Section | null {
  const part = getItemConfig(item)!.position;
  if (part < 1 || part > 4) return null;
  const level = Math.floor(MyData.user?.json?.itemEquipEnchant?.[part] ?? 0);
  const row = JsonTableMgr.getByKey(ConfigType.itemEquipEnchant, level);
  const next = row && JsonTableMgr.getByKey(ConfigType.itemEquipEnchantUp, row.up_lv);
  const lines: LineTextRenderData[] = [];
  // The cast only satisfies the type checker: `part` is 1 to 4 here, so the columns are `attr_1`
  // to `attr_4`. A missing row, column or attribute counts as 0.
  const valueIn = (gain: typeof row | typeof next) =>
    gain?.[`attr_${part as 1}`]?.[enchantedAttribute(part)] ?? 0;
  if (valueIn(row)) {
    // `enchant_pro` is in ten-thousandths and the result is rounded down: 250 with 1000 gives 25.
    const bonus = Math.floor((valueIn(row) * (next?.enchant_pro ?? 0)) / 10_000);
    lines.push(attributeLine(Attribute.to(row![`attr_${part as 1}`]), bonus));
  }
  if (valueIn(next)) lines.push(attributeLine(Attribute.to(next![`attr_${part as 1}`])));
  if (!lines.length) return null;
  return { title: lang(20_094), color: text_quality_orange, tag: 1, lines };
}

function attributeLine(attribute: Attribute, bonus = 0): LineTextRenderData {
  const more = bonus > 0 ? ` [color=#FFA000](+${bonus})[/color]` : "";
  return line({ attrStr: attribute.toNameString(), num: attribute.toValueString() + more });
}

// Cores

function campAttributes(item: number, cardId: string | undefined): Section | null {
  const attributes = ItemTipsManger.inst().getItemShipinAppendAttrById(item);
  if (!attributes) return null;
  const camp = ItemTipsManger.inst().getItemShipinRaceById(item);
  const isActive = cardId !== undefined && NewCardService.instance.getCardDataById(cardId)?.camp === camp;
  // The grey is more than decoration: the heading row also greys the camp's icon when it gets
  // exactly this colour.
  return {
    title: lang(778),
    color: isActive ? text_quality_green : dark_text_quality_gray,
    tag: isActive ? 2 : 1,
    camp,
    lines: Attribute.list(attributes).map((attribute) => attributeLine(attribute)),
  };
}
