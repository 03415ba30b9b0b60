/*
 * Checks the calculations behind the purchase dialog without opening it: prices and discounts, the
 * limits of the count, and the texts that describe goods. The expected texts come from the real
 * tables.
 */
import { beforeAll, expect, test } from "vitest";
import { bloodBaseEquip } from "#assets/tables/bloodBaseEquip.ts";
import { equipment } from "#assets/tables/equipment.ts";
import { item } from "#assets/tables/item.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { describeGoods } from "./goodsTexts.ts";
import { countAfter, priceOf } from "./prices.ts";

// `describeGoods` looks up its rows in these tables, so they have to be loaded before the tests
// run.
beforeAll(() => useTables(bloodBaseEquip, equipment, item, languageConfig));

test("The discount is calculated from the prices, or the old price from the discount", () => {
  // 14 out of 20 is seven tenths, so `sales` is 7.
  expect(priceOf({ price: "10000_1001_20", discount: "10000_1001_14", label: 7 })).toEqual({
    base: 20,
    sales: 7,
    currency: 1001,
  });
  // Without an old price it is worked out backwards: 100000 at two tenths makes 500000.
  expect(priceOf({ price: "0", discount: "10000_1002_100000", label: 2 }).base).toBe(500_000);
  expect(priceOf({ price: "30000_20043_60", discount: "0", label: 0 }).sales).toBe(10);
});

// The numbers are the count before, the step, what is left, the new count and whether it was too
// many. Going above the limit is reported, but going below 1 is corrected silently.
test.each([
  ["up to what is left", 1, 10, 3, 3, true],
  ["no further", 3, 1, 3, 3, true],
  ["to 99 without a limit", 95, 10, -1, 99, true],
  ["down to one", 7, -10, 3, 1, false],
  ["by one", 1, 1, 3, 2, false],
])("The count of goods to buy goes %s", (_case, before, step, left, count, isTooMany) => {
  expect(countAfter(before, step, left)).toEqual({ count, isTooMany });
});

test("Goods show their kind, their attribute or their hero", () => {
  expect(describeGoods("40000_8040001_1")).toMatchObject({ kind: "血脉武器" });
  expect(describeGoods("30000_40101_1").attribute).toBe("攻击 +20");
  // The hero's id differs from the item's id, 110405, because it is read from the item's row.
  expect(describeGoods("30000_110405_10").hero).toBe(10_405);
  expect(describeGoods("30000_20045_1")).toMatchObject({
    kind: "道具",
    attribute: undefined,
    hero: undefined,
  });
});
