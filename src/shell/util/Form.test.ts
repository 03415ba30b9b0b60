/*
 * Checks Form and the loading of tables without a network. The spy on http.fetch answers from a
 * fixed set of addresses and notes what was asked, so a test can compare both what the caller gets
 * and what was sent. The spies and the list of requests are set up anew before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { http } from "#engine/http.ts";
import "#shell/resources/ResMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Form } from "./Form.ts";
import { logger } from "./log.ts";

/**
 * An address must match exactly, query included; others get status 404, as "lost" does below.
 */
const files: Record<string, string> = {
  "list?a=1&b=x+y": "found",
  list: "sent",
  "tables/doors.json": '{"head":["id"],"keys":["id"],"data":[[1]]}',
  "all.json": '{"paths":{"head":["id"],"keys":["id"],"data":[[1],[2]]}}',
};
let asked: unknown[];

beforeEach(() => {
  asked = [];
  vi.spyOn(logger, "log").mockReturnValue();
  vi.spyOn(http, "fetch").mockImplementation(async (address, init) => {
    asked.push([init?.method ?? "GET", address, init?.body]);
    return new Response(files[address], { status: address in files ? 200 : 404 });
  });
});
afterEach(() => {
  vi.restoreAllMocks();
});

/** Returns what the form's callback gets. */
function send(url: string, method: string): Promise<string> {
  const params = { a: 1, b: "x y" };
  return new Promise((resolve) => {
    // Both callbacks settle the promise, so a failed request gives "failed" instead of leaving the
    // test waiting.
    void new Form(url, method, params, resolve, () => resolve("failed"));
  });
}

test("A form sends its fields in the address for GET and in the body for POST", async () => {
  expect([await send("list", "GET"), await send("list", "post"), await send("lost", "post")]).toEqual([
    "found",
    "sent",
    "failed",
  ]);
  // The third request, to "lost", is left out.
  expect(asked.slice(0, 2)).toEqual([
    ["GET", "list?a=1&b=x+y", undefined],
    ["POST", "list", "a=1&b=x+y"],
  ]);
  expect(() => new Form("list", "put")).toThrow("error");
});

test("Tables can be loaded from separate files or from one file", async () => {
  await new Promise<void>((done) => JsonTableMgr.load("tables/", ["doors"], done));
  await new Promise<void>((done) => JsonTableMgr.loadBigTable("", "all.json", done));
  expect([JsonTableMgr.getLen("doors"), JsonTableMgr.getLen("paths")]).toEqual([1, 2]);
});
