/*
 * Renders the cells of both odds lists in a tiny layout and compares the texts they show, so that
 * the different units of their rates stay apart.
 */
import { beforeAll, expect, test } from "vitest";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import type { Component } from "#kit/Component.ts";
import { component, type Layout, text } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import type { ListRender } from "#kit/List.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { useLayouts } from "#tests/useLayouts.ts";
import { DrawCardRateItemRender, TimeAndSpaceRiftPreItemRender } from "./oddsCells.ts";

beforeAll(() => useTables(languageConfig));

/** Makes a cell with these children. Returns the texts that it shows for each item. */
function texts(type: new (view: Component) => ListRender, names: string[], items: unknown[]): string[] {
  // Only the named children exist, so other fields such as nameTxt don't appear in the result.
  const children = Object.fromEntries(names.map((name) => [name, text([0, 0, 0, 0])]));
  useLayouts("Small", { Cell: component({ size: [10, 10], children }) as Layout });
  const view = packages.create("Small/Cell");
  const render = new type(view);
  render.skinName = view;
  return items.map((item) => {
    // One render gets all items in turn, so each item has to replace the text of the one before.
    render.data = item;
    return view.children.map((child) => (child as unknown as { text: string }).text).join(" ");
  });
}

test("Chances are fractions of one in one list and percentages in the other", () => {
  const chances = (...rates: number[]) => rates.map((rate) => ({ rate }));
  // 0.0125 times 100 gives 1.25, and two decimals are kept even for 0.
  const shares = texts(DrawCardRateItemRender, ["title"], chances(0.0125, 0.5, 0));
  expect(shares).toEqual(["1.25%", "50.00%", "0.00%"]);
  expect(texts(TimeAndSpaceRiftPreItemRender, ["title"], chances(2.5))).toEqual(["2.5%"]);
});
