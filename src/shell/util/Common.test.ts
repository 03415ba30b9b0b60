/*
 * Checks the exact results of the Common helpers, mostly by plain calls with values at the borders
 * of a rule. The monster test fills its own small tables first, and the last test moves the
 * opening time of the server in MyData to reach another day.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { Common } from "./Common.ts";

beforeAll(() => {
  MyData.user = Object.assign(new UserData(), { id: 10001 });
});
afterAll(() => {
  MyData.user = null!;
});

// Below ten units one decimal is kept and rounded: 12_500 is 1.25万 and becomes 1.3万, while 99_999
// rounds up to 10万 and loses its decimal. 123_456 has more than ten units and shows none.
test.each([
  [9999, "9999"],
  [10_000, "1万"],
  [12_345, "1.2万"],
  [12_500, "1.3万"],
  [99_999, "10万"],
  [123_456, "12万"],
  [150_000_000, "1.5亿"],
  [999_950_000, "10亿"],
  [1_000_000_000, "10亿"],
])("The number %i is shown as %s", (value, text) => {
  expect(Common.overLength(value)).toBe(text);
});

test("Powers, server numbers and decimals are shortened", () => {
  expect([999_999, 1_234_567].map(Common.parseBattle)).toEqual(["999999", "123k"]);
  // The functions go to map directly and therefore also receive the index, so a second parameter
  // added to them would change these results.
  expect([10_000, 10_023].map(Common.parseServerID)).toEqual(["10000", "23"]);
  expect(Common.toFixedStr("3.0", 1)).toBe("3");
  expect(["3.10", "3.00", "3", "3.25"].map((text) => Common.toFixedStr(text, 2))).toEqual([
    "3.1",
    "3",
    "3",
    "3.25",
  ]);
});

test("Decimals are added, multiplied and divided exactly", () => {
  expect(Common.numAdd([0.1, 0.2])).toBe(0.3);
  // JavaScript writes 1e-7 with an exponent, so counting the digits behind the point in its text
  // is not enough.
  expect(Common.numAdd([1.005, 1e-7, 0])).toBe(1.0050001);
  expect(Common.numAdd([])).toBe(0);
  expect(Common.numMulti([1.1, 1.1])).toBe(1.21);
  expect(Common.numDiv(0.3, 0.1)).toBe(3);
});

test("The marked part of a name gets a colour gradient", () => {
  // Each marked part starts the gradient anew, so x has the same colour as 金.
  expect(Common.parseTipByColor("a[SC]金币[EC]b[SC]x[EC]")).toBe(
    "a[color=#f981f2]金[/color][color=#fdff49]币[/color]b[color=#f981f2]x[/color]",
  );
});

test("Texts are cut and wrapped by the width of their characters", () => {
  expect(Common.subStringStringByteLength("字".repeat(30))).toBe("字".repeat(29));
  expect(Common.subStringStringByteLength("字a", 4)).toBe("字a");
  // The break comes after two characters although the limit is 3, since the limit measures width.
  expect(Common.stringlinefeed("字字字a", 3)).toBe("字字\n字a");
});

test("The monsters of a group are listed without its empty places", () => {
  JsonTableMgr.setJson("monsterGroup", {
    head: ["id", "monsterId"],
    keys: ["id"],
    data: [[7, [2, 0, 1, 9]]],
  });
  JsonTableMgr.setJson("monster", { head: ["id"], keys: ["id"], data: [[1], [2]] });
  // The 0 is an empty place and 9 has no row; both are left out, and the rest keep the order of
  // the group.
  expect(Common.getMonsterCfgByGroup(7).map((row) => row.id)).toEqual([2, 1]);
  expect(Common.getMonsterCfgByGroup(8)).toEqual([]);
});

test("A key counts as new once each server day", () => {
  MyData.beginTime = MyData.serverTime - 5;
  expect([Common.getLocalStorageFirstByKey("door"), Common.getLocalStorageFirstByKey("door")]).toEqual([
    true,
    false,
  ]);
  // Moving the opening back by a day puts the same moment into the next server day.
  MyData.beginTime -= 86_400;
  expect(Common.getLocalStorageFirstByKey("door")).toBe(true);
  MyData.beginTime = undefined!;
});
