/*
 * Checks the building of resources from small sources made up here: atlases, tables, packages with
 * their references, and the loading of modules. Most tests pass exports directly to the builders,
 * without running esbuild. The last one writes real files below the project's root, because
 * `loadModules` reads its sources from there, and removes them at the end.
 */
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { afterAll, expect, test } from "vitest";
import type { Picture } from "#assets/art/picture.ts";
import { component, image, list, loader, text } from "#kit/layout/layout.ts";
import { Failure } from "../failure.ts";
import { root } from "../paths.ts";
import { makeAtlas } from "./atlas.ts";
import { loadModules } from "./modules.ts";
import { makePackage } from "./packages.ts";
import { checkReferences } from "./references.ts";
import { makeTables } from "./tables.ts";

/**
 * Stands in for a result of `loadModules`. The builders tested here read only `exports`.
 */
const loaded = (exports: Record<string, Record<string, unknown>>) => ({ exports, inputs: [] });

test("An atlas keeps its pictures apart, gives each its own gradients, and stores equal ones once", () => {
  // All pictures use the id "g", which would clash in a shared file. The size is part of the
  // drawing, so pictures of different sizes never count as identical.
  const picture = (width: number, height: number): Picture => ({
    svg: `<linearGradient id="g"/><rect width="${width}" height="${height}" fill="url(#g)"/>`,
    width,
    height,
  });
  // The widths repeat only after 90 steps, because 37 and 90 have no common factor. So all 40
  // pictures differ: the first is 10 × 10, the second 47 × 63.
  const sizes = Array.from({ length: 40 }, (_, index) => [
    10 + ((index * 37) % 90),
    10 + ((index * 53) % 70),
  ]);
  const pictures = Object.fromEntries(
    sizes.map(([width, height], index) => [`p${index}`, picture(width, height)]),
  );
  // The twin is a separate object with the same drawing as `p0`, so this shows that the drawing is
  // compared and not the object.
  const { frames, size, svg } = makeAtlas({ ...pictures, twin: picture(10, 10) });

  expect(frames.twin).toBe(frames.p0);
  // The twin lies exactly on `p0` and would fail the test for overlaps.
  const places = Object.entries(frames).filter(([name]) => name !== "twin");
  for (const [index, [, [x, y, width, height]]] of places.entries()) {
    expect(x + width <= size[0] && y + height <= size[1]).toBe(true);
    for (const [, other] of places.slice(index + 1)) {
      // The comparisons are strict, so pictures that merely touch fail too. There has to be a gap
      // between them.
      const apart =
        x + width < other[0] || other[0] + other[2] < x || y + height < other[1] || other[1] + other[3] < y;
      expect(apart).toBe(true);
    }
  }
  const names = [...svg.matchAll(/id="(\w+)"/g)].map(([, name]) => name);
  // There are 41 names but 40 drawings, since the twin is not drawn again. Each id starts with the
  // picture's index in base 36, so the last one is "13_g".
  expect(new Set(names).size).toBe(40);
  // The references have to be renamed together with the ids, or the pictures would lose their
  // gradients.
  for (const name of names) expect(svg).toContain(`url(#${name})`);
});

test("Tables are written by column into the merged files, and must have their key columns", () => {
  // The rows have different columns on purpose: the gaps have to become null, and the columns keep
  // the order in which they first appear.
  const price = {
    name: "price",
    keys: ["id"],
    rows: [
      { id: 1, cost: 5 },
      { id: 2, note: "新" },
    ],
  };
  const made = makeTables(
    loaded({ "price.ts": { price }, "empty.ts": { empty: { name: "empty", keys: ["id"], rows: [] } } }),
  );
  // The number of files is fixed. With two tables, the other four contain an empty object.
  expect(made.groups.json_table_merge).toHaveLength(6);
  const tables = [...made.files.values()].map((file) => JSON.parse(String(file)) as Record<string, unknown>);
  // The files are joined again, so the test does not depend on which table went into which file.
  expect(Object.assign({}, ...tables)).toEqual({
    price: {
      head: ["id", "cost", "note"],
      keys: ["id"],
      data: [
        [1, 5, null],
        [2, null, "新"],
      ],
    },
    empty: { head: [], keys: ["id"], data: [] },
  });

  // No row has a column "sort", so the key cannot work.
  const keyless = { ...price, keys: ["sort"] };
  expect(() => makeTables(loaded({ "price.ts": { keyless } }))).toThrow(
    'price.ts: the table "price" has no column "sort"',
  );
  expect(() => makeTables(loaded({ "a.ts": { price }, "b.ts": { price } }))).toThrow("is also made by a.ts");
});

test("Missing pictures, components and fonts of a layout are reported with file and component", () => {
  const cell: Picture = { svg: "<rect/>", width: 10, height: 10 };
  // Correct and wrong references are mixed. `titleTxt` has no font, `coin_png` is passed as a
  // known resource, and the web address is not looked up, so none of them may be reported.
  const ShopView = component({
    size: [640, 1136],
    children: {
      titleTxt: text([0, 0, 0, 0]),
      frameImg: image("Shop/cell", [0, 0, 10, 10]),
      lostImg: image("Shop/lost", [0, 0, 10, 10]),
      goodsList: list([0, 0, 10, 10], { item: "Shop/Goods", free: "Shop/free" }),
      itemIcon: loader([0, 0, 10, 10], { url: "coin_png" }),
      lostIcon: loader([0, 0, 10, 10], { url: "lost_png" }),
      priceTxt: text([0, 0, 0, 0], { font: "lost" }),
      farIcon: loader([0, 0, 10, 10], { url: "https://example/a.png" }),
    },
  });
  const shop = makePackage(
    "Shop",
    loaded({
      "assets/ui/Shop/ShopView.ts": { ShopView },
      "assets/ui/Shop/pictures.ts": { pictures: { cell } },
    }),
  );
  // The atlas comes first because it is added before the JSON file is written.
  expect(shop.groups).toEqual({ Shop: ["Shop_atlas0_png", "Shop"] });
  // The messages follow the order of the children. The list gives two of them, its component
  // before its picture.
  expect(checkReferences([shop], new Set(["coin_png"])).map(({ message }) => message)).toEqual([
    'assets/ui/Shop/ShopView.ts: ShopView uses the missing picture "Shop/lost"',
    'assets/ui/Shop/ShopView.ts: ShopView uses the missing component "Shop/Goods"',
    'assets/ui/Shop/ShopView.ts: ShopView uses the missing picture "Shop/free"',
    'assets/ui/Shop/ShopView.ts: ShopView uses the missing picture or component "lost_png"',
    'assets/ui/Shop/ShopView.ts: ShopView uses the missing number font "lost"',
  ]);
});

const folder = "node_modules/.cache/test-sources";
afterAll(() => rmSync(root + folder, { recursive: true, force: true }));

test("A source file that fails is reported with its line, and does not stop the others", async () => {
  // The three sources cover both ways to fail: `unreadable` already stops the build, while
  // `throwing` builds and fails only when it runs.
  const sources = {
    good: "export const answer = 42;",
    unreadable: "\nexport const = 1;",
    throwing:
      "const price = (cost: number) => {\n  if (cost < 0) throw new Error('no price');\n};\nprice(-1);",
  };
  mkdirSync(root + folder, { recursive: true });
  for (const [name, code] of Object.entries(sources)) writeFileSync(`${root}${folder}/${name}.ts`, code);
  // Each source is a group of its own. The build of all three fails, so this also covers the
  // second attempt with single groups.
  const groups = new Map(Object.keys(sources).map((name) => [name, [`${folder}/${name}.ts`]]));
  const results = await loadModules(groups);
  expect(results.get("good")).toMatchObject({ exports: { [`${folder}/good.ts`]: { answer: 42 } } });
  // The text after the line number is esbuild's own wording.
  expect(results.get("unreadable")).toEqual(
    new Failure(`${folder}/unreadable.ts`, 'line 2: Expected identifier but found "="'),
  );
  expect(results.get("throwing")).toEqual(new Failure(`${folder}/throwing.ts`, "line 2: no price"));
});
