/*
 * Builds goods and prices as triples of type, id and count, and turns such triples into objects
 * with named fields.
 */
import type { Triple } from "#activities/theme/ActivityThemeData.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";

/** Items and prices in the form that the configurations of activities use. */
export type { Triple };

export const bars = (count: number): Triple => [ShowItemType.ItemType_1, MoneyType.DIADOM, count];
/**
 * A currency is told by its type, with the currency itself as the id.
 */
export const money = (currency: MoneyType, count: number): Triple => [
  ShowItemType.ItemType_1,
  currency,
  count,
];
export const item = (id: number, count: number): Triple => [ShowItemType.ItemType_2, id, count];

/**
 * Relies on the order type, id, count. The triple of `item(20_004, 2)` becomes an object with
 * `itemID` 20004 and `count` 2.
 */
export const goodsOf = (triples: readonly Triple[]): ShowItem[] =>
  triples.map(([type, itemID, count]) => ({ type, itemID, count }));
