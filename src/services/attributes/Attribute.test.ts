/*
 * Checks how attributes are parsed from texts and maps and how they are printed. The two tables
 * filled before the tests are shared by all of them: creating an attribute looks up its id there
 * for the name and the percentage flag, so the rows must exist first. The expected results rest
 * mainly on ids 2, 7 and 211.
 */
import { beforeAll, expect, test } from "vitest";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Attribute } from "./Attribute.ts";
import { AttributeIdType } from "./AttributeIdType.ts";

beforeAll(() => {
  // Id 2 has two rows, and the tests expect the later one to win: 生命, not a percentage.
  JsonTableMgr.setJson("attrType", {
    head: ["id", "name", "if_ratio"],
    keys: ["id"],
    data: [
      [7, "命 中 率", 1],
      [2, "old name", 1],
      [2, "生命", 0],
      [211, "命中率", 1],
    ],
  });
  // Attribute 77 has no row above, so its name is text 1100 + 77 = 1177. For 78 there is no text
  // 1178 either, which gives an empty name.
  JsonTableMgr.setJson("languageConfig", {
    head: ["id", "language"],
    keys: ["id"],
    data: [
      [657, "等级"],
      [658, "属性提升"],
      [1177, "七十七"],
    ],
  });
});

const prints = (id: number, value: number) => Attribute.create(id, value).toValueString();
const parts = ({ id, value, min, max, isPercent }: Attribute) => [id, value, min, max, isPercent];

test("Attributes are read as single values, ranges and lists", () => {
  expect(parts(Attribute.to("2:50"))).toEqual([2, 50, undefined, undefined, false]);
  expect(parts(Attribute.to("2:10-20"))).toEqual([2, 10, 10, 20, false]);
  expect(parts(Attribute.to("2:-5"))).toEqual([2, -5, undefined, undefined, false]);
  // Integer keys of an object are enumerated in ascending order, so 211 is the last entry although
  // it is written first.
  expect(parts(Attribute.to({ 211: 40, 2: [10, 20] }))).toEqual([211, 40, undefined, undefined, true]);
  expect(Attribute.list("2:5;;7:6").map(({ id }) => id)).toEqual([2, 7]);
  expect(Attribute.list({ 7: 1, 2: 5 }).map(({ id }) => id)).toEqual([2, 7]);
});

test("The kind given in a text decides whether an attribute is a percentage", () => {
  // The middle number overrules the table: 211 is a percentage there, but kind 1 makes it plain,
  // while kind 0 leaves the decision to the table.
  expect(Attribute.list3("211_2_15,202_1_200,211_1_3,211_0_4").map(parts)).toEqual([
    [211, 15, undefined, undefined, true],
    [202, 200, undefined, undefined, false],
    [211, 3, undefined, undefined, false],
    [211, 4, undefined, undefined, true],
  ]);
  expect([...Attribute.list3("0"), ...Attribute.list3(null)]).toEqual([]);
});

test("Percentages are shown with up to two decimals, and plain values as whole numbers", () => {
  expect([1500, 1234, 5, 29].map((value) => prints(7, value))).toEqual(["15%", "12.34%", "0.05%", "0.29%"]);
  expect([120.7, 0].map((value) => prints(2, value))).toEqual(["120", "0"]);
  expect(Attribute.to("7:100-250").toRangeString()).toBe("1%-2.5%");
  expect(Attribute.create(7, 150).toString()).toBe("命 中 率:1.5%");
  expect(Attribute.create(2, 8).toString(" ", false, true)).toBe("生命 +8");
});

test("Attribute names come from their table, or else from the texts", () => {
  const { LEVEL, ATTR_ADD } = AttributeIdType;
  expect([2, LEVEL, ATTR_ADD, 77, 78].map((id) => AttributeIdType.getAttrNameById(id))).toEqual([
    "生命",
    "等级",
    "属性提升",
    "七十七",
    "",
  ]);
  expect(AttributeIdType.isPercentAttr(ATTR_ADD)).toBe(true);
  expect([202, 226].map((id) => AttributeIdType.getAttrNameById2(id))).toEqual(["血量", ""]);
  const spread = ["生 命", "命中率", "暴击伤害"].map((name) => AttributeIdType.fixAttrName(name));
  expect(spread).toEqual(["生       命", "命  中  率", "暴击伤害"]);
});
