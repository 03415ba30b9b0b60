/*
 * Runs the pictures and loaders together with the resource store and the use counts; of the
 * network, http.fetch is replaced. Requests are normally answered at once, with 404 if the address
 * contains "lost". With byHand set they queue in waiting, and the test chooses the order and
 * status of the answers. Time limits and retry pauses advance through frames.step, while arrive
 * gives promises a short real wait. Stage, store and asset loader are shared by the tests, so
 * leftovers of one can change the next.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import { http } from "#engine/http.ts";
import type { Texture } from "#engine/pixi.ts";
import { resources } from "#engine/resources/resources.ts";
import { Stage } from "#engine/Stage.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { AssetAdapter } from "./AssetAdapter.ts";
import { ImageLoader } from "./ImageLoader.ts";
import { Img } from "./Img.ts";
import { loadPicture, urlPre } from "./loaderPictures.ts";
import { MovieClip } from "./MovieClip.ts";
import { ResMgr } from "./ResMgr.ts";
import { ResourceLoader } from "./ResourceLoader.ts";

const clip = { pictures: { a: [0, 0, 10, 10] }, clips: { buff: { rate: 10, frames: ["a", "a"] } } };
const names = ["one", "two", "three"];
/**
 * Entries stay in the list after their answer, so the index is the order of sending: waiting[2] is
 * the third request.
 */
const waiting: { address: string; answer: (status?: number) => void }[] = [];
let byHand = false;
const stage = new Stage();

beforeEach(() => {
  waiting.length = 0;
  byHand = false;
  http.fetch = async (address) => {
    const isThere = !address.includes("lost");
    const status = await new Promise<number>((resolve) => {
      const answer = (code = isThere ? 200 : 404) => resolve(code);
      if (byHand) waiting.push({ address, answer });
      else answer();
    });
    // Texts get the body "picture" too, which is what getTxt returns in the last test.
    return new Response(address.includes(".json") ? JSON.stringify(clip) : "picture", { status });
  };
  resources.retries = 0;
  resources.addManifest(
    {
      version: "",
      resources: {
        ...Object.fromEntries(
          names.map((name) => [`${name}_png`, { type: "image", url: `img/${name}.svg`, size: [40, 20] }]),
        ),
        buff_json: { type: "json", url: "img/buff.json" },
        ui_png: { type: "image", url: "ui/ui.svg", size: [40, 20] },
        lost_png: { type: "image", url: "img/lost.svg", size: [40, 20] },
      },
      groups: { all: names.map((name) => `${name}_png`) },
    },
    "resource/",
  );
  // A picture left over from an earlier test would be served without a request, and tests that
  // answer by hand would find nothing in waiting.
  for (const name of names) resources.destroy(`${name}_png`);
  ResMgr.triggerGC();
});

/** Waits until the answers have arrived. */
const arrive = () => new Promise((resolve) => setTimeout(resolve, 5));
const isLoaded = (name: string) => ResMgr.getRes(name) !== undefined;

describe("A loaded picture is kept", () => {
  test("while an image shows it, even if others release it", async () => {
    const first = stage.addChild(new Img());
    const second = stage.addChild(new Img());
    first.url = "one_png";
    second.url = "one_png";
    await arrive();
    first.url = "two_png";
    // Img forgets its release function after the first call. Neither the second call nor the one
    // caused by leaving the stage may take away a use that belongs to another image.
    first.destroy();
    first.destroy();
    first.removeFromParent();
    // It was released while it was still loading, so it is destroyed as soon as it has arrived.
    ResMgr.triggerGC();
    await arrive();
    ResMgr.triggerGC();
    expect([isLoaded("one_png"), isLoaded("two_png")]).toEqual([true, false]);

    second.dispose();
    ResMgr.triggerGC();
    expect(isLoaded("one_png")).toBe(false);
  });

  test("while a loader, a plain picture, a clip or a single load uses it", async () => {
    const shown = vi.fn();
    // The prefix is stripped before the hold is taken, so this use and that of the ResourceLoader
    // below count for the same name.
    const giveUp = loadPicture(`${urlPre}one_png`, shown);
    const picture = stage.addChild(new ImageLoader());
    picture.load("two_png");
    const movie = stage.addChild(new MovieClip("buff_json", "three_png", "buff"));
    await arrive();
    expect(shown).toHaveBeenCalledWith(ResMgr.getRes("one_png"));
    ResMgr.triggerGC();
    expect(names.map((name) => isLoaded(`${name}_png`))).toEqual([true, true, true]);

    const loader = new ResourceLoader();
    // The name contains no dot, so the loader takes a hold of its own; for a file address it would
    // take none.
    await loader.load("one_png");
    giveUp();
    // If the second call counted again, it would use up the hold of the loader, and one_png would
    // be destroyed below.
    giveUp();
    picture.dispose();
    movie.removeFromParent();
    ResMgr.triggerGC();
    expect(names.map((name) => isLoaded(`${name}_png`))).toEqual([true, false, false]);
    loader.unload();
    loader.unload();
    ResMgr.triggerGC();
    expect(isLoaded("one_png")).toBe(false);
  });
});

describe("A picture that loads itself", () => {
  test("shows only the file of its current address", async () => {
    const image = stage.addChild(new Img());
    const loaded = vi.fn();
    image.on("loaded", loaded);
    byHand = true;
    image.url = "one_png";
    image.url = "two_png";
    const [one, two] = waiting;
    // The first request was not cancelled. Its answer comes last here and must not replace the
    // newer picture.
    two.answer();
    await arrive();
    one.answer();
    await arrive();
    expect(image.bitmap.texture).toBe(ResMgr.getRes("two_png"));
    // Img also sends "loaded" for an outdated name, unlike ImageLoader, so both answers count.
    expect(loaded).toHaveBeenCalledTimes(2);
    image.url = "";
    expect(image.bitmap.texture).toBeNull();
    image.dispose();
  });

  test("is anchored and aligned by fractions of its size", async () => {
    const image = stage.addChild(new Img());
    image.url = "one_png";
    image.anchorX = image.anchorY = 0.5;
    await arrive();
    // The anchors were set before there was a texture, so the place is worked out on arrival: 40 ×
    // -0.5 = -20 and 20 × -0.5 = -10.
    expect([image.width, image.bitmap.x, image.bitmap.y]).toEqual([40, -20, -10]);
    image.setSize(80, 80);
    // Without an alignment the bitmap fills the object, and the anchor follows the new width: 80 ×
    // -0.5 = -40.
    expect([image.bitmap.width, image.bitmap.x]).toEqual([80, -40]);
    image.anchorX = image.anchorY = 0;
    image.alginX = 0.5;
    // With an alignment the bitmap returns to 40 × 20. Half of the free width is (80 - 40) × 0.5 =
    // 20; alginY is unset and counts as 0.
    expect([image.bitmap.width, image.bitmap.x, image.bitmap.y]).toEqual([40, 20, 0]);
    image.dispose();
  });
});

test("A clip plays after it has loaded, and is released when it leaves the stage", async () => {
  const complete = vi.fn();
  const parent = stage.addChild(new Container());
  const movie = parent.addChild(new MovieClip("buff_json", "one_png", "buff", 1));
  movie.on("complete", complete);
  await arrive();
  // The clip has two frames and a playCount of 1. Three steps carry it past its end, and
  // "complete" must still come once.
  for (let count = 0; count < 3; count++) frames.step(100);
  expect(complete).toHaveBeenCalledTimes(1);
  // Only the parent is removed, but the clip leaves the stage with it and then detaches itself, so
  // its own parent becomes null.
  parent.removeFromParent();
  expect([movie.parent, movie.hasLoaded]).toEqual([null, false]);
});

describe("Loaders of the UI kit", () => {
  test("get unlisted pictures from the static root, with the version added", async () => {
    byHand = true;
    ResMgr.start("021");
    MyConfig.staticResRoot = "http://host/";
    // The first address gets the static root and the version, the second only the version, and the
    // third stays as it is because it already has a query.
    for (const address of ["resource/static/a.png", "a.png", "b.png?1"]) loadPicture(address, () => {});
    expect(waiting.map(({ address }) => address)).toEqual([
      "http://host/resource/static/a.png?021",
      "a.png?021",
      "b.png?1",
    ]);
    MyConfig.staticResRoot = "";
  });

  test("are told about a missing picture, but hear nothing after they have given up", async () => {
    const [missing, unwanted] = [vi.fn(), vi.fn()];
    loadPicture("lost_png", missing);
    // The returned function is called at once, before the answer can arrive.
    loadPicture("one_png", unwanted)();
    await arrive();
    expect(missing).toHaveBeenCalledWith(null);
    expect(unwanted).not.toHaveBeenCalled();
  });
});

describe("The asset source", () => {
  test("returns replacements for resources, but never immediately", () => {
    const answer = vi.fn();
    AssetAdapter.cache.temp_json = clip;
    AssetAdapter.instance.getAsset("temp_json", answer);
    // Even a replacement at hand waits for the next frame, so getAsset returns before its callback
    // runs.
    expect(answer).not.toHaveBeenCalled();
    frames.step();
    expect(answer).toHaveBeenCalledWith(clip, "temp_json");
  });

  test("loads ten files at a time, those of screens first", async () => {
    byHand = true;
    const { loader } = AssetAdapter.instance;
    const many = Object.fromEntries(
      Array.from(
        { length: 11 },
        (_, index) => [`m${index}_txt`, { type: "text", url: `img/m${index}` }] as const,
      ),
    );
    resources.addManifest({ version: "", resources: many, groups: {} }, "resource/");
    for (const name of Object.keys(many)) void loader.getResAsync(name);
    void loader.getResAsync("ui_png");
    // Twelve files are requested, so m10_txt and ui_png have to wait. The next free place goes to
    // ui_png, although it was requested last.
    expect(waiting).toHaveLength(10);
    waiting[0].answer();
    await arrive();
    expect(waiting.slice(10).map(({ address }) => address)).toEqual(["resource/ui/ui.svg"]);
    // Empties the shared loader for the tests that follow. These answers make room for m10_txt,
    // which is then the last entry and gets its own answer. Answering an entry twice has no
    // effect.
    for (const { answer } of waiting) answer();
    await arrive();
    waiting.at(-1)!.answer();
  });
});

describe("An operation of a resource loader", () => {
  test("returns its resources in order, and never ends if a newer one has begun", async () => {
    const loader = new ResourceLoader();
    const replaced = vi.fn();
    // The same mock takes success and failure, so the check below notices if the replaced
    // operation settles in either way.
    void loader.loadList(["one_png", "three_png"]).then(replaced, replaced);
    const list = await loader.loadGroup("all");
    expect(list).toEqual(names.map((name) => ResMgr.getRes<Texture>(`${name}_png`)));
    expect(replaced).not.toHaveBeenCalled();
    expect(await loader.loadGroup("none")).toBeUndefined();
    expect(await loader.loadList([])).toEqual([]);
    await expect(loader.loadList(["one_png", "lost_png"])).rejects.toThrow("lost_png");
  });

  test("fails after its time limit", async () => {
    byHand = true;
    const loader = new ResourceLoader();
    loader.timeout = 8000;
    // The expectation is attached before the clock moves, so the rejection finds a handler.
    // Awaiting it here would hang, because the step that causes the failure comes after it.
    const result = expect(loader.load("one_png")).rejects.toThrow("longer than 8000 ms");
    frames.step(8001);
    await result;
    waiting[0].answer();
  });
});

test("Text files load one after another, and each is requested until it arrives", async () => {
  byHand = true;
  const done = vi.fn();
  ResMgr.loadTxt(
    [
      ["a", "a.txt"],
      ["b", "b.txt"],
    ],
    done,
  );
  expect(() => ResMgr.loadTxt([], done)).toThrow("不能同时加载多次");
  waiting[0].answer(500);
  await arrive();
  // The failed request is not repeated before the pause of 3000 ms is over; the step of 3001 ends
  // it.
  expect(waiting).toHaveLength(1);
  frames.step(3001);
  waiting[1].answer();
  await arrive();
  waiting[2].answer();
  await arrive();
  // A file leaves the queue only after it has arrived, so a.txt is requested twice before b.txt
  // gets its turn.
  expect(waiting.map(({ address }) => address)).toEqual(["a.txt", "a.txt", "b.txt"]);
  expect([done.mock.calls.length, ResMgr.getTxt("b")]).toEqual([1, "picture"]);
});
