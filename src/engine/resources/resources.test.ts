/*
 * Checks the shared resource cache from key to request, with replies made in memory. The replaced
 * `http.fetch` notes each address in `asked` and fails as often as `failures` says, so tests can
 * count requests and retries. `resources` and `http` are single objects that all tests share, so
 * the cache is emptied and the fetch set again before each one. The last test puts in its own
 * fetch and calls `http` directly.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { http } from "../http.ts";
import type { Texture } from "../pixi.ts";
import type { Manifest } from "./manifest.ts";
import { resources } from "./resources.ts";

const manifest: Manifest = {
  version: "7",
  resources: {
    Shop: { type: "json", url: "ui/Shop.json" },
    Shop_atlas0_png: { type: "image", url: "ui/Shop.svg", size: [256, 128] },
    heroes_png: {
      type: "image",
      url: "media/heroes.svg",
      size: [200, 100],
      parts: { hero1_png: [2, 2, 90, 90], hero2_png: [102, 2, 90, 90] },
    },
    lost_json: { type: "json", url: "media/lost.json" },
  },
  groups: { Shop: ["Shop", "Shop_atlas0_png"], broken: ["Shop", "lost_json"] },
};
const asked: string[] = [];
/** How many requests for an address fail before it is answered. */
const failures: Record<string, number> = {};

beforeEach(() => {
  asked.length = 0;
  http.fetch = async (address) => {
    asked.push(address);
    if (address.includes("lost") || (failures[address] ?? 0) > 0) {
      failures[address]--;
      return new Response(null, { status: 404 });
    }
    // The reply repeats the address, so a test can read from the loaded value which version was
    // asked for.
    return new Response(address.includes(".json") ? JSON.stringify({ from: address }) : address);
  };
  resources.addManifest(manifest, "resource/");
  // This covers manifest keys only: "a.txt" has none and stays loaded once a test has fetched it.
  for (const key of Object.keys(manifest.resources)) resources.destroy(key);
});

test("A resource is fetched once, with its version, and kept until it is destroyed", async () => {
  // The query is cut off before the lookup, so the second name leads to the key "Shop" too and
  // joins the pending request. The manifest's version 7 replaces the 1.
  const both = await Promise.all([resources.load("Shop"), resources.load("resource/ui/Shop.json?1")]);
  expect(both).toEqual([{ from: "resource/ui/Shop.json?7" }, { from: "resource/ui/Shop.json?7" }]);
  expect(resources.get("Shop")).toBe(both[0]);
  expect(asked).toHaveLength(1);
  resources.destroy("Shop");
  expect(resources.get("Shop")).toBeUndefined();
});

test("Pictures of a sheet are loaded by their own keys and destroyed with the sheet", async () => {
  const [hero1, hero2] = await Promise.all(
    ["hero1_png", "hero2_png"].map((key) => resources.load<Texture>(key)),
  );
  expect([hero1.width, hero1.height, hero2.frame.x]).toEqual([90, 90, 102]);
  expect(hero2.source).toBe(hero1.source);
  expect(asked).toEqual(["resource/media/heroes.svg?7"]);
  // A part's key stands for its whole sheet, so this drops the other hero as well.
  resources.destroy("hero1_png");
  expect(resources.get("hero2_png")).toBeUndefined();
});

test("A failed file is requested again up to a limit, and a later load starts over", async () => {
  // With one retry, a load makes two requests. Both failures are used up by the first load, so the
  // next one succeeds at once.
  failures["a.txt"] = 2;
  await expect(resources.load("a.txt")).rejects.toThrow('"a.txt" could not be loaded');
  expect(asked).toEqual(["a.txt", "a.txt"]);
  await expect(resources.load("a.txt")).resolves.toBe("a.txt");
});

test("A group reports its loading progress, and fails if one of its files fails", async () => {
  const progress = vi.fn();
  await resources.loadGroup("Shop", 0, progress);
  expect(progress.mock.calls).toEqual([
    [1, 2],
    [2, 2],
  ]);
  expect(resources.isGroupLoaded("Shop")).toBe(true);
  // A loaded group returns before any progress is reported, hence still two calls.
  await resources.loadGroup("Shop", 0, progress);
  expect(progress).toHaveBeenCalledTimes(2);
  await expect(resources.loadGroup("broken")).rejects.toThrow("lost_json");
  await expect(resources.loadGroup("none")).rejects.toThrow('no resource group "none"');
});

test("A request is given up when no more data arrives, but a slow one may take as long as it needs", async () => {
  const step = 60;
  // The count runs on across requests: "slow.txt" leaves it at 6, so "stalled.txt" gets a reply
  // but not a single part.
  let parts = 0;
  http.fetch = async (address, init) => {
    if (address === "dead.txt") return new Promise((_resolve, reject) => onAbort(reject));
    function onAbort(end: (reason: Error) => void) {
      init!.signal!.addEventListener("abort", () => end(new Error("stopped")));
    }
    const body = new ReadableStream({
      // A pull that never ends can't finish the body; the abort has to break the stream, or
      // reading it would wait forever.
      start: (stream) => onAbort((reason) => stream.error(reason)),
      async pull(stream) {
        await new Promise((resolve) => setTimeout(resolve, step));
        if (++parts <= 5) stream.enqueue(new TextEncoder().encode("a"));
        else if (address === "slow.txt") stream.close();
        else await new Promise(() => {});
      },
    });
    return new Response(body);
  };
  // Five parts and the end take about 360 ms, twice the limit of 180, but each part starts the
  // limit anew.
  expect(await http.get("slow.txt", step * 3)).toBe("aaaaa");
  await expect(http.get("stalled.txt", step * 3)).rejects.toThrow('Nothing came of "stalled.txt"');
  await expect(http.get("dead.txt", 5)).rejects.toThrow('Nothing came of "dead.txt" for 5 ms');
});
