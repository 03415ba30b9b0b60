/*
 * Drives the skeleton loaders through loading, playing, failure and reuse, with files from the
 * asset cache and a clock that is moved by hand. Loading settles in promises, while builds,
 * animations and substitute reports wait for `frames.step`, so the tests first await `load` and
 * then call `run`. Loaded skeletons and their use counts outlive a test, so a display left up in
 * one test can change the result of a later one.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { frames } from "#engine/frames.ts";
import type { SkeletonFile } from "#engine/skeleton/format.ts";
import type { Skeleton } from "#engine/skeleton/Skeleton.ts";
import { loadMissing } from "#engine/resources/missing.ts";
import { skeletons } from "#engine/skeleton/skeletons.ts";
import { Stage } from "#engine/Stage.ts";
import { stopTweens } from "#engine/Tween.ts";
import { AssetAdapter } from "#shell/resources/AssetAdapter.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { logger } from "#shell/util/log.ts";
import { Dragonbones } from "./Dragonbones.ts";
import { DragonBonesLoader } from "./DragonBonesLoader.ts";

/**
 * At 10 frames a second, "atk" lasts 400 ms, with its sound at 100 ms and its hit at 200 ms. One
 * pass of "wait" takes 1000 ms.
 */
const file: SkeletonFile = {
  rate: 10,
  armatures: [
    {
      name: "guard",
      bounds: [-20, -100, 40, 100],
      bones: [{ name: "headtop", y: -100 }],
      slots: [],
      animations: [
        { name: "wait", length: 10, times: 0 },
        {
          name: "atk",
          length: 4,
          events: [
            [1, "sound", "swish"],
            [2, "hit"],
          ],
        },
      ],
    },
  ],
};

beforeAll(() => {
  for (const name of ["guard", "archer"]) {
    AssetAdapter.cache[`${name}_ske_json`] = file;
    AssetAdapter.cache[`${name}_tex_json`] = { pictures: {} };
    AssetAdapter.cache[`${name}_tex_png`] = null;
  }
});
afterEach(() => vi.restoreAllMocks());

/**
 * Small steps keep events apart that lie 100 ms from each other. The time is rounded up to a
 * multiple of 50.
 */
const run = (milliseconds: number) => {
  for (let passed = 0; passed < milliseconds; passed += 50) frames.step(50);
};

const quickly = { interval: 1 };

/** Waits until all skeletons are loaded and built. */
async function load(...loaders: DragonBonesLoader[]): Promise<void> {
  // Building waits for a frame after the files have arrived. A step of 0 brings that frame without
  // using up any animation time. A failed load also ends the waiting.
  await vi.waitFor(() => {
    frames.step(0);
    expect(loaders.every((loader) => loader.display || loader.ioerror)).toBe(true);
  }, quickly);
}

function follow(loader: DragonBonesLoader): string[] {
  const started = frames.now;
  const heard: string[] = [];
  for (const type of ["frame", "complete"] as const) {
    // Notes the time since `follow` was called. An end reported in place of a missing skeleton has
    // an empty name, so the animation's name is noted instead.
    loader.on(type, ({ data }) =>
      heard.push(`${Math.round(frames.now - started)} ${data.name || data.animation}`),
    );
  }
  return heard;
}

/**
 * The data has no armature called "armatureName", so its first one is shown.
 */
const named = (name: string) =>
  new Dragonbones(`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`, "armatureName");

test("Actions requested before loading play afterwards, and only the last action's end is reported", async () => {
  const guard = named("guard");
  const ready: Skeleton[] = [];
  const ended: string[] = [];
  guard.ready((display) => ready.push(display), null);
  guard.setActionPlayCompleteCallback((name) => ended.push(name), null);
  guard.setAction("atk", 1);
  await load(guard);
  expect(ready).toEqual([guard.display]);
  expect(guard.getActionKeyFramesNum("atk")).toBe(1);
  guard.setScale(-2, 2);
  // The bone's x of 0 times the scale of −2 gives −0, which `toEqual` tells apart from 0.
  expect(guard.getBonePoint("headtop")).toEqual({ x: -0, y: -200 });

  const heard = follow(guard);
  const sounds = vi.spyOn(SoundMgr.inst, "playSound").mockImplementation(() => null!);
  run(400);
  expect(heard).toEqual(["100 sound", "200 hit", "400 atk"]);
  // The guard is not on the stage yet.
  expect(sounds).not.toHaveBeenCalled();
  new Stage().addChild(guard);
  guard.setAction("atk", 1);
  run(400);
  expect(sounds).toHaveBeenCalledExactlyOnceWith("swish");
  guard.setAction("wait", 0);
  // Playing on the display itself leaves "wait" as the last action, so the end of this "atk" must
  // not reach `ended`.
  guard.display!.play("atk", 1);
  run(400);
  expect(ended).toEqual(["atk", "atk"]);
  // If the skeleton does not have the action, its first one is played.
  guard.setAction("fly", 1);
  expect(guard.getActionName()).toBe("wait");
  run(1000);
  expect(ended).toEqual(["atk", "atk", "wait"]);
});

test("An animation that cannot be loaded still reports a hit and its end", async () => {
  const warned = vi.spyOn(logger, "error").mockImplementation(() => {});
  const lost = new DragonBonesLoader();
  lost.load("lost");
  lost.play("atk", null, 1);
  await load(lost);
  const heard = follow(lost);
  // The substitute reports run on a tween with a target of its own, so they must survive this.
  stopTweens(lost);
  run(300);
  expect(heard).toEqual(["100 hit", "200 atk"]);
  // An endless animation has no end to report, so nothing is sent in its place.
  lost.play("wait", null, 0);
  run(300);
  expect(heard).toHaveLength(2);
  expect(warned).toHaveBeenCalledOnce();
});

test("A skeleton that loads late is shown, without repeating events that were already reported", async () => {
  vi.spyOn(logger, "error").mockImplementation(() => {});
  const late = new DragonBonesLoader();
  new Stage().addChild(late);
  const heard = follow(late);
  late.load("late");
  late.play("atk", null, 1);
  await load(late);
  for (const kind of ["ske_json", "tex_json", "tex_png"])
    AssetAdapter.cache[`late_${kind}`] = AssetAdapter.cache[`guard_${kind}`];
  // The retry finds the files now, but the build is put off until the substitute hit and end are
  // out, 200 ms after the failure.
  loadMissing();
  await vi.waitFor(() => {
    run(50);
    expect(late.display?.animation).toBe("atk");
  }, quickly);
  run(1000);
  expect(heard.map((text) => text.split(" ")[1])).toEqual(["hit", "atk"]);
  late.play("atk", null, 1);
  run(1000);
  // The two substitute reports are followed by the sound, hit and end of a real pass, since a new
  // `play` lets events through again.
  expect(heard).toHaveLength(5);
});

test("A new load replaces the one in progress", async () => {
  const loader = new DragonBonesLoader();
  const loaded: string[] = [];
  loader.on("loaded", () => loaded.push(loader.resource));
  loader.load("archer");
  loader.load("guard");
  await load(loader);
  // Gives a leftover build of the first load a chance to show up.
  frames.step();
  expect(loaded).toEqual(["guard"]);
  loader.dispose();
  loader.load("archer");
  await load(loader);
  expect(loaded).toEqual(["guard", "archer"]);
  // Without this the archer would still count as shown, and the next test would not see it freed.
  loader.dispose();
});

test("Skeletons are reused, and unused ones are freed after three minutes", async () => {
  const [first, second] = [new DragonBonesLoader(), new DragonBonesLoader()];
  first.enablePool = true;
  first.load("archer");
  await load(first);
  const display = first.display;
  first.unload();
  second.load("archer");
  await load(second);
  expect(second.display).toBe(display);

  // The count falls to 0 here, which starts the three minutes: 170 s are too few, 181 s are
  // enough.
  second.unload();
  frames.step(170_000);
  DragonBonesLoader.gc();
  expect(skeletons.has("archer")).toBe(true);
  frames.step(11_000);
  DragonBonesLoader.gc();
  expect(skeletons.has("archer")).toBe(false);
});
