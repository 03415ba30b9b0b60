/*
 * Tests the loaders through `MyGame`, with answers queued on a spy of `http.get`. They are used up
 * in order, and a request beyond the queue would reach the real method.
 */
import { expect, test, vi } from "vitest";
import { register } from "#declarations/classes.ts";
import { http } from "#engine/http.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";
import { MyConfig } from "./MyConfig.ts";
import { MyData } from "./MyData.ts";

const get = vi.spyOn(http, "get");

test("The list of servers is requested until it arrives", async () => {
  vi.useFakeTimers();
  const showSmallLoading = vi.fn();
  register("PreloadSystem", { inst: { showSmallLoading } } as never);
  get.mockRejectedValueOnce(new Error("no network")).mockResolvedValueOnce('{"servers":[1]}');
  const done = vi.fn();
  void MyGame.inst.getServerList(done);
  // The retry waits 1000 ms after the failure: at 900 nothing has arrived, at 1100 the second
  // answer has.
  await vi.advanceTimersByTimeAsync(900);
  expect(done).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect([MyData.serverList, done.mock.calls.length]).toEqual([{ servers: [1] }, 1]);
  // The loading display stays on during the retry, so it is switched only twice.
  expect(showSmallLoading.mock.calls).toEqual([[true], [false]]);
  vi.useRealTimers();
});

test("A second set of tables is loaded from a single file", async () => {
  MyConfig.useClientTables = true;
  // `head` names the columns of each row, so key 1 finds `[1,5]` with cost 5.
  get.mockResolvedValueOnce('{"price":{"head":["id","cost"],"keys":["id"],"data":[[1,5]]}}');
  await new Promise<void>((resolve) => MyGame.inst.loadJsonTableBySecond(resolve));
  expect(JsonTableMgr.getByKey("price", 1)?.cost).toBe(5);
  get.mockResolvedValueOnce("").mockRejectedValueOnce(new Error("gone"));
  expect([await MyGame.inst.loadFile("a.json"), await MyGame.inst.loadFile("b.json")]).toEqual([
    undefined,
    null,
  ]);
});
