/*
 * Checks the helpers gathered in `Utils` and the random and geometric functions of `Mathf`. Tests
 * that read tables first put small ones into `JsonTableMgr`, deferred calls are released by
 * stepping frames, and chance is replaced by fixed values where a result depends on it.
 */
import { expect, test, vi } from "vitest";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { logger } from "./log.ts";
import { Mathf } from "./Mathf.ts";
import { Utils } from "./Utils.ts";

test("A deferred call runs once, on the first object, and can request another call", () => {
  const heard: string[] = [];
  function hear(this: { name: string }): void {
    heard.push(this.name);
    if (heard.length === 1) Utils.callInvalidate(hear, { name: "from inside" });
  }
  vi.spyOn(faults, "report").mockReturnValue();
  // This call is queued first and throws, so the expectations below also show that a failure does
  // not hold up the calls behind it.
  Utils.callInvalidate(() => {
    throw new Error("on purpose");
  });
  Utils.callInvalidate(hear, { name: "first" });
  Utils.callInvalidate(hear, { name: "second" });
  frames.step(33);
  expect(heard).toEqual(["first"]);
  frames.step(33);
  expect(heard).toEqual(["first", "from inside"]);
});

test("A copy shares no changeable data with its source", () => {
  const source = { list: [{ count: 1 }], read: () => 1 };
  const copy = Utils.deepCloneObj(source);
  copy.list[0].count = 2;
  // Functions are shared with the source and not copied, hence the same `read` on both sides.
  expect([source.list[0].count, copy.read]).toEqual([1, source.read]);
  expect(() => Utils.deepCloneObj(5 as never)).toThrow("error type");
});

test("A record based on a table row has its own values and leaves the row unchanged", () => {
  JsonTableMgr.setJson("heroes", { head: ["id", "level"], keys: ["id"], data: [[1, 30]] });
  const row = JsonTableMgr.getByKey("heroes", 1)!;
  // The 0 must win over the row's 30, so an override counts even when it is falsy. `id` is not
  // overridden and comes from the row.
  const shown = Utils.getProxyObject(row, ["level", "state"], [0, "new"]);
  expect([shown.id, shown.level, shown.state, row.level]).toEqual([1, 0, "new", 30]);
});

test("Lists are sorted by one field and then by another", () => {
  const list = [
    { status: 1, id: 1 },
    { status: 2, id: 2 },
    { status: 1, id: 3 },
  ];
  // With `false` both fields descend: status 2 comes first, then ids 3 and 1, which share status
  // 1.
  expect(Utils.sortList2(list, "status", "id", false).map((item) => item.id)).toEqual([2, 3, 1]);
  expect(Utils.sortList(list, "id").map((item) => item.id)).toEqual([1, 2, 3]);
});

test("Numbers are written as Chinese numerals", () => {
  // `numToString` looks up a digit at 1211 plus its value, so the ten numerals take the ids 1212
  // to 1221. For 15 the leading one is left out: ten, then five.
  const digits = [..."一二三四五六七八九十"].map((text, index) => [1212 + index, text]);
  JsonTableMgr.setJson("languageConfig", { head: ["id", "language"], keys: ["id"], data: digits });
  const shown = [1, 10, 15, 20, 99, 100].map(Utils.numToString);
  expect(shown).toEqual(["一", "十", "十五", "二十", "九十九", ""]);
});

test("A broken path to a property gives undefined and logs an error", () => {
  const error = vi.spyOn(logger, "error").mockReturnValueOnce();
  expect(Utils.getObjectPropertyValue({ a: { b: 5 } }, "a.b")).toBe(5);
  // `a` is read as null, and the error is logged when `b` is to be read from it.
  expect(Utils.getObjectPropertyValue({ a: null }, "a.b.c")).toBeUndefined();
  expect(error).toHaveBeenCalledWith("对象属性解析错误:a.b.c");
});

test("Random draws respect their weights and limits", () => {
  const random = vi.spyOn(Math, "random");
  const draw = (value: number, weights: number[]) => {
    random.mockReturnValueOnce(value);
    return Mathf.randomWeight(weights);
  };
  // A draw of 0 gives index 0 even though its weight is 0. In the third case half of the total 4
  // is 2, which lies beyond the first weight of 1. An empty list gives -1.
  expect([draw(0, [0, 0, 5]), draw(0.1, [0, 0, 5]), draw(0.5, [1, 3]), draw(0.5, [])]).toEqual([0, 2, 1, -1]);
  random.mockRestore();
  expect(Mathf.random(4, 4)).toBe(4);
  expect(Mathf.randomArray([1, 2, 3]).toSorted()).toEqual([1, 2, 3]);
});

type Edges = [number, number, number, number];

// In the third case the diagonal has already reached y = 6 at x = 6, outside the rectangle,
// although their bounds overlap. Touching at a single corner counts, and so does a line without
// length that lies inside.
test.each<[line: Edges, rectangle: Edges, meets: boolean]>([
  [[0, 0, 10, 0], [5, -1, 6, 1], true],
  [[0, 0, 10, 0], [11, -1, 12, 1], false],
  [[0, 0, 10, 10], [6, 0, 9, 5], false],
  [[0, 0, 10, 10], [10, 10, 12, 12], true],
  [[5, 5, 5, 5], [4, 4, 6, 6], true],
])("The line %j touches the rectangle %j: %s", (line, rectangle, meets) => {
  expect(Mathf.isLineIntersectRectangle(...line, ...rectangle)).toBe(meets);
});
