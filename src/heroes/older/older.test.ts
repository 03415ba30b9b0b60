/*
 * Checks the older hero rules against both the game's own tables and small made-up ones. Each test
 * that reads tables installs them with `useTables` before it calls the rules. The expected values
 * cover the parsed texts, the check for the last grade and the growth of a hero's values with its
 * star.
 */
import { expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { hero } from "#assets/tables/hero.ts";
import { heroGrow } from "#assets/tables/heroGrow.ts";
import { heroPromotion } from "#assets/tables/heroPromotion.ts";
import { hold, holdCom } from "#assets/tables/hold.ts";
import { table } from "#declarations/tables.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { valuesOf } from "./HeroJinjieOkView.ts";
import { SoulUtils } from "./SoulUtils.ts";

const item = (itemID: number, count: number) => ({ itemID, count });

test("The older rules of trainings are read from the texts of their tables", () => {
  useTables(hold, holdCom);
  // These three read fields that are absent from this table, and must give empty results instead
  // of throwing.
  const missing = [SoulUtils.parseResetInfo(), SoulUtils.parseLevelLimitMap(), SoulUtils.parseItemInfos()];
  expect(missing).toEqual([item(0, 0), {}, { 1: {}, 2: {} }]);
  expect(SoulUtils.getOpenLevel()).toBe(100);
  const { hero_id, greed, atk_limit } = hold.rows[1]!;
  expect(SoulUtils.parseRonghunConfig()[hero_id]![greed]).toMatchObject({ level: 2, atkAttr: atk_limit });

  // The texts use the three separators of the parser: a bar between items and levels, semicolons
  // between entries and colons within them.
  const texts = {
    recast: "1001:20",
    level_limit: "1:20;2:40",
    grade_color: "0:3;1:5",
    atk_use: "2021:2023|1:50:5;2:70:7",
    hp_use: "2022:2023|1:120:5",
  };
  useTables(table("holdCom", [], [{ hero_limitlv: 30, ...texts }]));
  expect(SoulUtils.parseResetInfo()).toEqual(item(1001, 20));
  expect(SoulUtils.parseLevelLimitMap()).toEqual({ 1: 20, 2: 40 });
  expect(SoulUtils.parseColorTypeMap()).toEqual({ 0: 3, 1: 5 });
  // In `atk_use`, level 1 has the counts 50 and 5, which go by position to the items 2021 and
  // 2023.
  expect(SoulUtils.parseItemInfos()).toEqual({
    1: { 1: [item(2021, 50), item(2023, 5)], 2: [item(2021, 70), item(2023, 7)] },
    2: { 1: [item(2022, 120), item(2023, 5)] },
  });
});

// The last grade is found by the number of keys less one, so two grades are compared at key 1.
// Level 0 is never the highest, even if the last grade asks for 0. Grades that don't start at 0,
// like the single key 5, find no entry and give false, as do empty ones.
test.each([
  [{ 0: 10, 1: 20 }, 19, false],
  [{ 0: 10, 1: 20 }, 20, true],
  [{ 0: 0 }, 0, false],
  [{ 5: 10 }, 10, false],
  [{}, 10, false],
])("With the grades %j, level %i is the highest one: %s", (grades, level, isLast) => {
  expect(SoulUtils.isMaxLevel(grades, level)).toBe(isLast);
});

test("A promotion raises all values of a hero, and an unknown hero or star has no values", () => {
  useTables(hero, heroGrow, heroPromotion);
  const { id, atk, atkAdd } = card.rows.find(({ type }) => type)!;
  const [five, six] = [5, 6].map((star) => valuesOf({ heroID: id, level: 11 }, star)!);
  // Level 11 means ten steps of growth, because `valuesOf` multiplies by the level less one. The
  // expected attack has no factor for the star, so five stars must leave the value as it is.
  expect(five!.values[0]).toBe(Math.floor(atk + atkAdd / 100));
  // Attack, defence, life and speed must each rise; an equal value fails.
  expect(six!.values.every((value, index) => value > five!.values[index]!)).toBe(true);
  expect([valuesOf(undefined, 5), valuesOf({ heroID: id, level: 11 }, 99)]).toEqual([undefined, undefined]);
});
