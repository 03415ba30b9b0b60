/*
 * Checks the lookup classes against small tables that are filled once and then shared by all
 * tests. The player's record and the clock are set anew before each test, so a test can write into
 * `json` without affecting the next one.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { frames } from "#engine/frames.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { UserData } from "#shell/start/UserData.ts";
import { ItemMgr } from "./ItemMgr.ts";
import { MarketMgr } from "./MarketMgr.ts";
import { MonsterMgr } from "./MonsterMgr.ts";
import { Vip } from "./Vip.ts";

beforeAll(() => {
  // The first column serves as the key. Market rows are still read with `getRow(0)` although their
  // key is 7200, so the VIP rows have to start at level 0 and leave no gaps.
  const set = (name: string, head: string[], ...data: unknown[][]) =>
    JsonTableMgr.setJson(name, { head, keys: head.slice(0, 1), data });
  // Weights and drops alternate: 100 for drop 1, 50 for drop 3, 50 for drop 2. Drop 3 has no row
  // and must add nothing.
  set("dropGroup", ["id", "drop"], [7, [100, 1, 50, 3, 50, 2]]);
  // The second half of drop 1 is an entry of kind 0, which has to be filtered out.
  set("drop", ["id", "drop"], [1, [500, 30000, 2065, 2, 0, 0, 0, 0]], [2, [10, 60000, 10505, 1]]);
  set("vip", ["lv", "right"], [0, []], [1, [7, 101]], [2, [101, 20, 5, 1]], [3, [5, 2]]);
  set("freeVip", ["lv", "right"], [0, ""], [1, "101_5_0,503_5_0"]);
  set("marketConfig", ["time", "count", "limit"], [7200, 1, 5]);
  set("monsterGroup", ["group", "monsterId"], [9, [0, 0, 1, 2, 3, 0]]);
  set("monster", ["id", "heroID", "lv"], [1, 10101, 5], [2, 10201, 6], [3, 10301, 7]);
});

let json: Record<string, any>;

beforeEach(() => {
  json = {};
  // The user holds the same `json` object, so tests must change its fields; assigning a new object
  // to the variable would not reach the user.
  MyData.user = { vip: 3, json } as unknown as UserData;
  [MyData.curServerTime, MyData.curClientTime] = [100_000, frames.now];
});

test("Texts of drops and costs are read as lists of items", () => {
  const records = (text: string | null) => ItemMgr.getItemDataListByDropStr(text);
  expect([records("0"), records(""), records(null)]).toEqual([[], [], []]);
  // The first entry has only two parts and gets kind 30000. The last one keeps its rate of 0,
  // because the text "0" is not empty.
  expect(records("2065_3,10000_1002_500,40000_1010001_1_100,60000_10505_1_0")).toEqual([
    { type: 30000, itemID: 2065, count: 3 },
    { type: 10000, itemID: 1002, count: 500 },
    { type: 40000, itemID: 1010001, count: 1, rate: 100 },
    { type: 60000, itemID: 10505, count: 1, rate: 0 },
  ]);
  expect(ItemMgr.getDropGroupByStr("30000_2065_2")).toEqual([[0, 30000, 2065, 2]]);
  expect(ItemMgr.getItemDataByDropStr("0")).toBeUndefined();
});

test("A group of drops lists everything that it can give", () => {
  expect(ItemMgr.getDropGroupByID(7)).toEqual([
    [500, 30000, 2065, 2],
    [10, 60000, 10505, 1],
  ]);
  expect(ItemMgr.getItemDataListByDrop(7, true, [""])).toEqual([
    { type: 30000, itemID: 2065, count: 0, isMark: [""] },
    { type: 60000, itemID: 10505, count: 0, isMark: [""] },
  ]);
  expect(ItemMgr.getItemDataListByDrop(8)).toEqual([]);
});

test("A right's value adds up paid and free VIP levels, or is 1 if it was granted separately", () => {
  // Level 3 doesn't list right 101, so the search goes down to level 2 and finds 20. Right 5 is on
  // both levels, and level 3 wins with 2.
  expect([Vip.getRight(101), Vip.getRightNew(5), Vip.getLv(101), Vip.getLv(9)]).toEqual([20, 2, 2, 0]);
  json.poorVIP = { level: 1, opened: 1 };
  expect([Vip.getRight(101), Vip.getRight(503), Vip.getRight(205)]).toEqual([25, 5, 0]);
  // An end time equal to the server's time is already over for `getRightEnable`, while `getRight`
  // gives 1 for the mere entry.
  json.rightMap = { 205: { endTime: MyData.serverTime }, 206: { endTime: MyData.serverTime + 1 } };
  expect([Vip.getRight(205), Vip.getRightEnable(205), Vip.getRightEnable(206)]).toEqual([1, false, true]);
});

// 9000 seconds hold one full period of 7200 and 1800 more, which leaves 5400 to wait. 99,000
// seconds would give 13 refreshes, but the limit is 5.
test.each([
  [0, 9000, [1, 5, 5400]],
  [2, 1000, [2, 5, 6200]],
  [4, 7200, [5, 5, 0]],
  [0, 99_000, [5, 5, 0]],
])("Market refreshes return over time: %i left, %i seconds later", (flushNum, elapsed, result) => {
  json.market = { flushNum, time: MyData.serverTime - elapsed };
  expect(MarketMgr.instance.refreshCount).toEqual(result);
});

test("A player without a market record has all refreshes, and monster groups keep their order", () => {
  // Without a record the time counts from 0, so 100,000 seconds give 13 refreshes, cut to 5.
  expect(MarketMgr.instance.refreshCount).toEqual([5, 5, 0]);
  expect(MonsterMgr.getMonsterCardData(9).map(({ heroID }) => heroID)).toEqual([10101, 10201, 10301]);
  expect(MonsterMgr.getMonsterRowArr(9)).toEqual([0, 0, 1, 2, 3, 0]);
  expect(MonsterMgr.getMonsterRowArr(1)).toBeUndefined();
});
