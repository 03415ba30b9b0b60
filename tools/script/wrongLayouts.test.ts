/*
 * Runs the check on one source held in memory, so no folder is read: a matching address gives no
 * fault, a different one gives a single fault naming both.
 */
import { expect, test } from "vitest";
import { wrongLayouts } from "./wrongLayouts.ts";

test("a screen whose address is not that of its layout is named with both", () => {
  const source = (address: string) =>
    `import type { ShopView as layout } from "#assets/ui/Shop/views.ts";
     class ShopView extends windowOf<typeof layout, "face" | "frame">(\n  "${address}",\n  "FULL",\n) {}`;
  expect(wrongLayouts([["a.ts", source("Shop/ShopView")]])).toEqual([]);
  expect(wrongLayouts([["a.ts", source("Shop/SellView")]])).toEqual([
    { text: 'a.ts shows "Shop/SellView" with the layout of "Shop/ShopView"' },
  ]);
});
