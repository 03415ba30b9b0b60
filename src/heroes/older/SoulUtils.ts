import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

interface Amount {
  itemID: number;
  count: number;
}

interface Limits {
  heroId: number;
  level: number;
  atkAttr: number;
  hpAttr: number;
  extraAttr: string;
}

type Numbers = Record<number, number>;

const common = (): Partial<TableRow<"holdCom">> => SoulUtils.getCommonconfigRow() ?? {};

/** Splits a text like "1:20;2:40" into its entries, each as a list of numbers. */
const entriesOf = (text = "") =>
  text
    .split(";")
    .filter((entry) => entry)
    .map((entry) => entry.split(":").map(Number));

const pairsOf = (text?: string): Numbers => Object.fromEntries(entriesOf(text));

/** The older rules of trainings, from the tables `holdCom` and `hold`. Today the table `cardHold` is used. */
export class SoulUtils {
  static getCommonconfigRow(): TableRow<"holdCom"> | undefined {
    return JsonTableMgr.getList(ConfigType.holdCom)?.[0];
  }

  /** The price of a reset. */
  static parseResetInfo(): Amount {
    const [itemID, count] = String(common().recast).split(":").map(Number);
    return itemID && count ? { itemID, count } : { itemID: 0, count: 0 };
  }

  /** The highest training level, by the hero's level. */
  static parseLevelLimitMap(): Numbers {
    return pairsOf(common().level_limit);
  }

  /** The items that trainings cost, by the attribute (1 attack, 2 life) and the level. */
  static parseItemInfos(): Record<number, Record<number, Amount[]>> {
    const { atk_use, hp_use } = common();
    return { 1: this.parseItemInfo(atk_use), 2: this.parseItemInfo(hp_use) };
  }

  /** Reads a text like "2021:2022|1:50:10;2:70:20": two items, and how many of them each level costs. */
  static parseItemInfo(text = ""): Record<number, Amount[]> {
    const [items = "", levels] = text.split("|");
    const ids = items.split(":").map(Number);
    return Object.fromEntries(
      entriesOf(levels).map(([level, ...counts]) => [
        level,
        ids.map((itemID, index) => ({ itemID, count: counts[index] ?? 0 })),
      ]),
    );
  }

  /** The colours of the grades. */
  static parseColorTypeMap(): Numbers {
    return pairsOf(common().grade_color);
  }

  /** The highest attributes of each hero at each grade. */
  static parseRonghunConfig(): Record<number, Record<number, Limits>> {
    const heroes: Record<number, Record<number, Limits>> = {};
    for (const { hero_id, greed, atk_limit, hp_limit, extrabuff } of JsonTableMgr.getList(ConfigType.hold) ??
      [])
      (heroes[hero_id] ??= {})[greed] = {
        heroId: hero_id,
        level: greed,
        atkAttr: atk_limit,
        hpAttr: hp_limit,
        extraAttr: extrabuff,
      };
    return heroes;
  }

  /** The level from which a hero can be trained. */
  static getOpenLevel(): number {
    return common().hero_limitlv ?? 0;
  }

  /** Whether a level is as high as that of the last grade. Grades start at 0. */
  static isMaxLevel(grades: Numbers, level: number): boolean {
    const last = grades[Object.keys(grades).length - 1];
    return last !== undefined && level !== 0 && level >= last;
  }
}
register("SoulUtils", SoulUtils);
