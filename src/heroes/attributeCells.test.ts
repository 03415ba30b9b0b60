/*
 * Feeds `HeroAttItem` with values of both kinds and reads the text of its two children, in a small
 * layout made for this test.
 */
import { expect, test } from "vitest";
import { component, text } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { useLayouts } from "#tests/useLayouts.ts";
import { HeroAttItem } from "./attributeCells.ts";

test("Attributes are shown as plain values or percentages, depending on their kind", () => {
  const children = { title: text([0, 0, 0, 0]), valTxt: text([0, 0, 0, 0]) };
  useLayouts("Cells", { Line: component({ size: [10, 10], children }) });
  const view = packages.create("Cells/Line");
  const cell = new HeroAttItem(view);
  cell.skinName = view;
  const shown = ([attrAbs, attrValue]: readonly [number, number]) => {
    cell.data = { attrType: 201, attrAbs, attrValue };
    return view.children.map((child) => (child as unknown as { text: string }).text).join(" ");
  };
  // Values are rounded to two decimals, but whole numbers get no zeros: 3 gives "3%", not "3.00%".
  const values = [
    [1, 12.3456],
    [0, 12.3456],
    [0, 3],
  ] as const;
  expect(values.map(shown)).toEqual(["攻击 12.35", "攻击 12.35%", "攻击 3%"]);
});
