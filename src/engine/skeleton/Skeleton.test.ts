/*
 * Checks event timing, bone places and attached objects of a skeleton built from a small door
 * described in the code, without a sheet. Time moves only when a test steps the shared frame
 * clock, so the moments in the expected logs are exact. Places are rounded before comparison where
 * a rotation is involved, since sines, cosines and 32-bit matrices leave tiny remainders.
 */
import { describe, expect, it } from "vitest";
import { DisplayObject } from "../DisplayObject.ts";
import { frames } from "../frames.ts";
import { Stage } from "../Stage.ts";
import type { SkeletonFile } from "./format.ts";
import type { Skeleton } from "./Skeleton.ts";
import { SkeletonData } from "./SkeletonData.ts";

/**
 * At 10 frames a second a frame lasts 100 ms: "open" takes 1000 ms and creaks at 500, "knock"
 * takes 400 ms a round. At rest the handle lies at x 10 + 20 = 30.
 */
const file: SkeletonFile = {
  rate: 10,
  armatures: [
    {
      name: "door",
      bounds: [-10, -50, 20, 50],
      bones: [
        { name: "frame" },
        { name: "leaf", parent: "frame", x: 10 },
        { name: "handle", parent: "leaf", x: 20 },
      ],
      slots: [{ name: "sign", bone: "handle" }],
      animations: [
        {
          name: "open",
          length: 10,
          events: [[5, "creak"]],
          bones: {
            leaf: {
              rotation: [
                [0, 0],
                [10, 90],
              ],
            },
          },
        },
        {
          name: "knock",
          length: 4,
          times: 2,
          events: [
            [0, "hit"],
            [2, "hit"],
          ],
        },
      ],
    },
    { name: "window", bones: [], slots: [], animations: [] },
  ],
};

const door = () => new SkeletonData(file, { pictures: {} }, null).create("no such armature");

/**
 * Returns a function that lists the skeleton's events since the last call, each with its milliseconds since the first
 * step.
 */
function follow(skeleton: Skeleton): () => string[] {
  frames.step(0);
  const started = frames.now;
  const log: string[] = [];
  for (const type of ["start", "frame", "complete"] as const) {
    // Start and complete events carry an empty name, so the log falls back to the animation's.
    skeleton.on(type, ({ data }) =>
      log.push(`${Math.round(frames.now - started)} ${type} ${data.name || data.animation}`),
    );
  }
  // Emptying the log while returning it keeps earlier events out of the next comparison.
  return () => log.splice(0);
}

const run = (milliseconds: number, step = 50) => {
  for (let passed = 0; passed < milliseconds; passed += step) frames.step(step);
};

describe("A skeleton", () => {
  it("reports its events on time, even off the stage and at any speed", () => {
    const skeleton = door();
    const happened = follow(skeleton);
    skeleton.play("open", 1);
    run(1200);
    expect(happened()).toEqual(["0 start open", "500 frame creak", "1000 complete open"]);
    expect(skeleton.isPlaying).toBe(false);

    skeleton.speed = 2;
    skeleton.play("knock");
    run(600);
    // Each 50 ms step covers 100 ms of animation, so a round takes 200. The hit at frame 0 waits
    // for the first step after the start, but in the second round it comes in the very step that
    // ends the first, at 1400.
    expect(happened()).toEqual([
      "1200 start knock",
      "1250 frame hit",
      "1300 frame hit",
      "1400 frame hit",
      "1500 frame hit",
      "1600 complete knock",
    ]);
  });

  it("plays the first animation for an unknown name, and loops without end for the count 0", () => {
    const skeleton = door();
    expect(skeleton.play("fly", 0)).toBe("open");
    // Listening begins after the play call, so no start event is logged.
    const happened = follow(skeleton);
    run(2500);
    expect(happened()).toEqual(["500 frame creak", "1500 frame creak", "2500 frame creak"]);
    // Rounds that were missed during an hour in the background are skipped.
    frames.step(3_600_000);
    expect(happened().length).toBeLessThan(3);
    skeleton.stop();
    run(1000);
    expect(happened()).toEqual([]);
  });

  it("can be started again by a listener of its own events", () => {
    const skeleton = door();
    let strokes = 0;
    // Each replay ends the running advance, so its hit at frame 0 comes one step later.
    skeleton.on("frame", () => {
      if (++strokes < 3) skeleton.play("knock", 1);
      else skeleton.stop();
    });
    skeleton.play("knock", 1);
    run(1000);
    expect(strokes).toBe(3);
    expect(skeleton.isPlaying).toBe(false);
  });
});

describe("Bones and slots", () => {
  it("report their positions at any moment, even off the stage", () => {
    const skeleton = door();
    skeleton.play("open", 1);
    expect(skeleton.bone("handle")).toMatchObject({ x: 30, y: 0 });
    run(1000);
    const handle = skeleton.bone("handle")!;
    // The leaf's quarter turn swings the handle's offset from (20, 0) to (0, 20), around the leaf
    // at (10, 0).
    expect([handle.x, handle.y, handle.rotation].map(Math.round)).toEqual([10, 20, 90]);
    skeleton.stopAt("open", 0);
    expect(skeleton.slot("sign")).toMatchObject({ x: 30, y: 0 });
    expect(skeleton.bone("hinge")).toBeUndefined();

    // The game's turn is added to that of the animation.
    skeleton.turnBone("leaf", 90);
    const turned = skeleton.bone("handle")!;
    expect([turned.x, turned.y, turned.rotation].map(Math.round)).toEqual([10, 20, 90]);
    skeleton.stopAt("open", 10);
    // 90 degrees from the animation and 90 from the game make 180: 10 − 20 = −10.
    expect(Math.round(skeleton.bone("handle")!.x)).toBe(-10);
  });

  it("move attached display objects along", () => {
    const stage = new Stage();
    const skeleton = stage.addChild(door());
    const sign = new DisplayObject();
    sign.setPosition(5, 0);
    skeleton.slot("sign")!.content = sign;
    skeleton.setPosition(100, 100);
    skeleton.play("open", 1);
    run(1000);
    const place = sign.toStage();
    // The sign's offset (5, 0) turns to (0, 5): 100 + 10 across, 100 + 20 + 5 down.
    expect([place.x, place.y].map(Math.round)).toEqual([110, 125]);
    skeleton.slot("sign")!.content = null;
    expect(sign.stage).toBeNull();
  });
});
