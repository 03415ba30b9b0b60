/*
 * Checks how configuration tables are stored, looked up and turned into texts. The tables go into
 * the static store of `JsonTableMgr` once, before the first test, and the tests share them, so
 * none may change a row. The text tests need this setup too, because `lang` takes its texts from
 * the `languageConfig` table.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { ConfigType } from "#declarations/ConfigType.ts";
import { logger } from "#shell/util/log.ts";
import { i18n, i18n2 } from "./i18n.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";
import { lang } from "./lang.ts";

beforeAll(() => {
  // Two rows share the key "21_1", and type 1 occurs both as a text and as a number; the tests
  // below rely on both.
  JsonTableMgr.setJson("doors", {
    head: ["house", "door", "type", "name"],
    keys: ["house", "door"],
    data: [
      [21, 1, "1", "red"],
      [21, 2, 2, "green"],
      [3, 1, 1, "blue"],
      [21, 1, 1, "black"],
    ],
  });
  JsonTableMgr.setJson("paths", '{"head":["to"],"data":[["left"],["right"]]}');
  JsonTableMgr.setJson("languageConfig", {
    key: ["id", "language"],
    values: [
      ["6", "${0}分钟前"],
      ["12", "${0}小时${1}分钟${2}秒"],
    ],
  });
});
afterEach(() => {
  // Without this, a silenced logger would stay silenced in the tests that follow.
  vi.restoreAllMocks();
});

const names = (type: unknown) => JsonTableMgr.getTypeList("doors", "type", type)?.map((row) => row.name);

test("Table rows are found by their keys and read by column", () => {
  expect(JsonTableMgr.getBy2Key("doors", 21, 2)?.name).toBe("green");
  expect(JsonTableMgr.getByKey("doors", "3_1")?.name).toBe("blue");
  expect(JsonTableMgr.getByKey("paths", 0)?.to).toBe("left");
  expect(JsonTableMgr.getByKey(ConfigType.languageConfig, 6)?.[1]).toBe("${0}分钟前");
});

test("If two rows have the same key, the later one is found, and both are listed", () => {
  expect(JsonTableMgr.getByKey("doors", "21_1")?.name).toBe("black");
  expect(JsonTableMgr.getList("doors")?.map((row) => row.name)).toEqual(["red", "green", "blue", "black"]);
});

test("Rows of a type are found by a number or by a text", () => {
  expect(names(1)).toEqual(["red", "blue", "black"]);
  expect(names("2")).toEqual(["green"]);
  expect(names(7)).toEqual([]);
});

test("Missing or broken tables and missing rows give no result instead of an error", () => {
  vi.spyOn(logger, "error").mockReturnValue();
  // `JSON.parse` throws on this text, and `setJson` logs that without storing a table, so "broken"
  // then behaves like "nowhere".
  JsonTableMgr.setJson("broken", "{");
  for (const name of ["nowhere", "broken"]) {
    expect(JsonTableMgr.getByKey(name, 1)).toBeUndefined();
    expect(JsonTableMgr.getList(name)).toBeUndefined();
    expect(JsonTableMgr.getTypeList(name, "type", 1)).toBeUndefined();
    expect(JsonTableMgr.getLen(name)).toBe(0);
  }
  // The keys of this table join both columns, as in "21_1", so one number alone matches no row.
  expect(JsonTableMgr.getByKey("doors", 1)).toBeUndefined();
});

test("A record that inherits from a row can replace values without changing the row", () => {
  const row = JsonTableMgr.getByKey("doors", "3_1");
  const record = Object.create(row as object) as Record<string, unknown>;
  // The assignment makes an own property that hides the inherited one. It would throw if the row's
  // property were read-only.
  record.name = "open";
  expect([record.name, record.house, row?.name]).toEqual(["open", 3, "blue"]);
  expect(Object.keys(record)).toEqual(["name"]);
});

test("Placeholders in texts are replaced once, in a single pass", () => {
  expect(lang(12, 1, 2, 3)).toBe("1小时2分钟3秒");
  // The "${1}" that comes in with the first value stays as it is, since inserted text is not
  // searched again.
  expect(i18n("${1}-${0}", "a${1}", "b")).toBe("b-a${1}");
  expect(i18n("${10}", ..."abcdefghijk")).toBe("k");
  expect(i18n("${0} {0}")).toBe("${0} {0}");
  expect(i18n("${1}", "a")).toBe("?");
  expect(i18n("", 1, 2)).toBe("1,2");
  expect(i18n2("{0}/{1}", [3, 4])).toBe("3/4");
});

test("A missing text is empty and logs a warning", () => {
  const warn = vi.spyOn(logger, "warn").mockReturnValue();
  expect(lang(7)).toBe("");
  expect(warn).toHaveBeenCalledWith("语言错误：7");
});
