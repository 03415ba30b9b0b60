/*
 * Turns a potion's number into the entry that the purchase dialog shows, with price and limit read
 * from the configuration table.
 */
import type { BraidConfigRow } from "#assets/tables/braidConfig.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShopType } from "#declarations/shops.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** The id of a potion's item. */
export const potionItem = (supply: number) => 100 + supply;

/**
 * The table keeps each potion's price and limit in columns of their own, so the number has to be
 * translated into column names.
 */
const prices: Record<number, [cost: keyof BraidConfigRow, most: keyof BraidConfigRow]> = {
  1: ["lifeCost", "lifeMax"],
  2: ["madCost", "madMax"],
  3: ["killCost", "killMax"],
};

export class SpaceCopyConfig {
  /** Describes a potion for the purchase dialog that all shops share. */
  static parseSpaceItem(supply: number) {
    const row = JsonTableMgr.getByKey(ConfigType.braidConfig, 0);
    // Only 1 to 3 have an entry; any other number would throw here. Potion 2 becomes item 102 with
    // `madCost` and `madMax`.
    const [cost, most] = prices[supply]!;
    return {
      id: supply,
      itemID: potionItem(supply),
      index: 0,
      type: 0,
      need: MoneyType.DIADOM,
      needNum: Number(row?.[cost] ?? 0),
      limit: Number(row?.[most] ?? 0),
      sales: 10,
      shopType: ShopType.SPACE_INNER_SHOP,
      count: 1,
      isFinished: 0,
    };
  }
}
register("SpaceCopyConfig", SpaceCopyConfig);
