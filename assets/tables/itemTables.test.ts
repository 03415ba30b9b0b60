/*
 * Checks that the tables agree with each other: that numbers in one table exist in another, that
 * counts are whole, and that items, equipment and groups of monsters are complete. `sources` loads
 * the tables of this directory, and the first two tests search their rows as JSON text, which
 * reaches entries at any depth. The others read the tables they import directly. Except for the
 * chain of equipment, the tests collect the wrong entries and expect an empty list, so a failure
 * names them.
 */
import { readdirSync } from "node:fs";
import { expect, test } from "vitest";
import { gearPictures, goodsPictures, moneyPictures } from "#assets/art/items.ts";
import { sheets as armySouls } from "#assets/media/armySouls.ts";
import type { TableSource } from "#declarations/tables.ts";
import { card } from "./card.ts";
import { drop } from "./drop.ts";
import { equipment } from "./equipment.ts";
import { item } from "./item.ts";
import { Jump } from "./Jump.ts";
import { monster } from "./monster.ts";
import { monsterGroup } from "./monsterGroup.ts";

const ids = (rows: readonly { id: number }[]) => new Set(rows.map(({ id }) => id));
const items = ids(item.rows);

/** All tables, including those of other features. */
async function sources(): Promise<TableSource[]> {
  // The pattern allows no second dot, so this test does not import itself. The folder `items` does
  // not match either.
  const files = readdirSync(import.meta.dirname).filter((file) => /^\w+\.ts$/.test(file));
  const modules = await Promise.all(files.map((file) => import(/* @vite-ignore */ `./${file}`)));
  return modules.flatMap((exports) =>
    Object.values(exports).filter((value: any) => value?.rows && value.keys),
  ) as TableSource[];
}

test("All items, currencies and heroes in rewards and prices exist", async () => {
  // Currencies are looked up among the items too, so the kinds 10000 and 30000 share one set.
  const known: Record<string, Set<number>> = { 10000: items, 30000: items, 60000: ids(card.rows) };
  const missing = new Set<string>();
  for (const { name, rows } of await sources()) {
    // The lookbehind keeps a match from starting inside an entry: in `40000_10000_1_1` the id is
    // not taken for a kind. Other kinds, such as 40000, are not looked up.
    const entries = JSON.stringify(rows).matchAll(/(?<![\d_])([136]0000)_(\d+)_\d+/g);
    // The game chooses the currency 0 at runtime.
    for (const [text, kind, id] of entries)
      if (Number(id) && !known[kind!]!.has(Number(id))) missing.add(`${name}: ${text}`);
  }
  expect([...missing]).toEqual([]);
});

test("Rewards and prices are whole numbers, both as texts and as lists of kind, thing and count", async () => {
  const broken = (await sources()).flatMap(({ name, rows }) => {
    // Only a fraction in the count is found, as in `10000_1001_13.5`, not one in the weight behind
    // it.
    const found = JSON.stringify(rows).match(/(?<!\d)[136]0000_\d+_\d*\.\d+|\[\d+,\d{4,6},\d*\.\d+\]/g) ?? [];
    return found.map((text) => `${name}: ${text}`);
  });
  expect(broken).toEqual([]);
});

test("Each item has one number and a picture, and its sources and contents exist", () => {
  // A set drops duplicates, so a repeated id makes it smaller than the list.
  expect(items.size).toBe(item.rows.length);
  const [ways, contents] = [ids(Jump.rows), ids(drop.rows)];
  const pictures = { ...moneyPictures(), ...goodsPictures(), ...gearPictures() };
  const souls = armySouls.armySouls_png!;
  const marks = [6, 212, 213, 250]; // features also recognise their items by them
  const wrong = item.rows.filter(
    ({ img, way, useway, containItem, extra }) =>
      !(img in pictures || /^hero\d{5}$/.test(img) || `${img}_png` in souls) ||
      way.some((id) => id && !ways.has(id)) ||
      (useway && !ways.has(useway) && !marks.includes(useway)) ||
      (typeof containItem === "number" && !contents.has(containItem)) ||
      (extra && !contents.has(extra)),
  );
  expect(wrong.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
});

test("Equipment forms a chain of 17 pieces for each of the four parts", () => {
  // This order of the types follows their ranges of ids, from 40101 to 40401.
  const parts = [1, 3, 4, 2].map((part) => equipment.rows.filter(({ type }) => type === part));
  expect(parts.map((rows) => [rows[0]!.id, rows.at(-1)!.id, rows.length])).toEqual([
    [40101, 40117, 17],
    [40201, 40217, 17],
    [40301, 40317, 17],
    [40401, 40417, 17],
  ]);
  const [first, second] = equipment.rows;
  expect([first!.expend, second!.expend]).toEqual(["0", "40101_3,10000_1002_1056"]);
  const last = equipment.rows.find(({ id }) => id === 40117)!;
  expect([last.expend, last.nextId, last.set]).toEqual(["40116_3,10000_1002_4494242", 0, 4017]);
});

test("Every group of monsters has enemies that exist", () => {
  const known = ids(monster.rows);
  const wrong = monsterGroup.rows.filter(({ monsterId }) => {
    // A group has six places, and 0 marks an empty one. At least one must be taken.
    const present = monsterId.filter((id) => id);
    return monsterId.length !== 6 || !present.length || present.some((id) => !known.has(id));
  });
  expect(wrong).toEqual([]);
});
