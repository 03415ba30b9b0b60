/*
 * Turns numbers of items, currencies, medals and attributes into picture addresses and texts.
 * Fixed maps answer for some, rows of the item and attrType tables for the others, read anew on
 * each call. Where a lookup finds nothing, addresses come back as undefined but texts as an empty
 * string, so callers can show a text without a check. Functions that merely build an address from
 * their argument do not check that the picture exists.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { PropertyType } from "#declarations/heroes.ts";
import { ItemBagType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { urlPre } from "#shell/resources/loaderPictures.ts";

type Id = number | string;

const moneyIcons: Record<number, string> = {
  [MoneyType.EXP]: "ui_1_icon_exp_001_png",
  [MoneyType.CARD_EXP]: "ui_1_icon_exp_002_png",
  [MoneyType.DIADOM]: "ui_1_icon_gem_001_png",
  [MoneyType.GOLD]: "ui_1_icon_gold_001_png",
  [MoneyType.BADGE]: "ui_1_icon_yqxz_png",
  [MoneyType.XUANSHANGJIFEN]: "ui_1_icon_qbjf_png",
};

const bagTexts: Record<number, number> = {
  [ItemBagType.RESORCE]: 802,
  [ItemBagType.EQUIP]: 261,
  [ItemBagType.ITEM]: 262,
  [ItemBagType.CARD_DEBRIS]: 264,
  [ItemBagType.CARRIER]: 263,
};

/**
 * The position is the shop's kind number, so the order must stay: kind 2 gives "道具".
 */
const shopKinds = ["", "道具包", "道具", "核芯碎片", "英雄碎片", "装备", "核芯", "称号"];

const { power, hp, speed, defence, level } = PropertyType.Type;
const propertyIcons: Record<number, string> = {
  [power]: "ui://common/ui_icon_gongji",
  [hp]: "ui://common/ui_icon_shengming",
  [speed]: "ui://common/ui_icon_sudu",
  [defence]: "ui://common/ui_icon_fangyu",
  [level]: "ui://common/ui_icon_lv",
};

const itemRow = (id: Id) => JsonTableMgr.getByKey(ConfigType.item, id);

/** The name of a numbered picture. 0 counts as a number, too. */
function numbered(before: string, id: Id | null | undefined): string | undefined {
  // A plain truth test would lose picture 0; here "blood_" with 0 gives "blood_0_png".
  return id === undefined || id === null ? undefined : `${before}${id}_png`;
}

export function getItemIconURL(picture: Id): string {
  return `${picture}_png`;
}

export function getItemIconURLById(id: Id): string | undefined {
  // An id without a row gives undefined instead of failing on `img`.
  const row = itemRow(id);
  return row && getItemIconURL(row.img);
}

export function getLotteryItemIcon(): string | undefined {
  return getItemIconURLById(107);
}

export function getMoneyIcon(id: Id): string | undefined {
  // The fixed icon wins over the picture in the currency's own item row, which serves only ids
  // that the map lacks.
  return moneyIcons[Number(id)] ?? getItemIconURLById(id);
}

export function getMoneyName(id: Id): string {
  // DIADOM borrows the name in the row of BIND_DIAMON, so both currencies read the same to the
  // player.
  return itemRow(Number(id) === MoneyType.DIADOM ? MoneyType.BIND_DIAMON : id)?.name ?? "";
}

export function getItemTypeName(bag: number): string {
  return bag in bagTexts ? lang(bagTexts[bag]) : "";
}

export function getItemTypeNameForShop(kind: number): string {
  // Kinds beyond the end of the list give an empty text.
  return shopKinds[kind] ?? "";
}

export function getItemTipsTag(number: Id): string {
  return `ui://common/ui_1_tips_dian${number}`;
}

export function getAttrIconURL(type: Id): string | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.attrType, type);
  return row && `${row.ico}_png`;
}

export function getAttrUIURL(type: Id): string {
  return `ui://HeroCultivate/ui_text_attType_${type}`;
}

export function getPropertyIcon(property: number): string | undefined {
  return propertyIcons[property];
}

export function getMedalIconURL(picture?: Id | null): string | undefined {
  return numbered(`${urlPre}medal_`, picture);
}

export function getMeadlRandomIconURL(picture?: Id | null): string | undefined {
  return numbered(`${urlPre}medal_random_`, picture);
}

export function getMedalUIURL(picture?: Id | null): string | undefined {
  return numbered("ui_icon_medal_", picture);
}

export function getBloodIconURL(picture?: Id | null): string | undefined {
  return numbered("blood_", picture);
}

export function getSkillIconURL(picture: string): string {
  // Accepts names with or without the ending: "fire" becomes "fire_png", and "fire_png" stays as
  // it is.
  return picture.endsWith("_png") ? picture : `${picture}_png`;
}

export function getMazeRes(picture?: string | null): string | undefined {
  // Unlike the numbered pictures, an empty name counts as missing here.
  return picture ? `${picture}_png` : undefined;
}
