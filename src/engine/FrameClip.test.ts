/*
 * Drives a three-frame clip by stepping the shared clock by hand, so its timing is checked without
 * waiting. Each test builds its own clip and reads the frame left after each step.
 */
import { expect, test, vi } from "vitest";
import { type ClipFile, FrameClip } from "./FrameClip.ts";
import { frames } from "./frames.ts";
import { blankTexture } from "./textures.ts";

const file: ClipFile = {
  pictures: { a: [0, 0, 10, 10], b: [10, 0, 20, 10, 5, 5], c: [30, 0, 10, 10] },
  clips: { burn: { rate: 10, frames: ["a", "b", "c"] } },
};

function burn(): FrameClip {
  return new FrameClip().setClip(file, blankTexture(64, 64), "burn");
}

/** The frames that are shown while the time goes on in steps of a tenth of a second. */
function seen(clip: FrameClip, steps: number): number[] {
  return Array.from({ length: steps }, () => {
    frames.step(100);
    return clip.frame;
  });
}

test("A clip plays the given number of times, stops on its last frame and reports its end once", () => {
  const clip = burn();
  const complete = vi.fn();
  clip.on("complete", complete);
  clip.play(2);
  // At 10 frames a second a step is one frame. `play` itself shows 1, and the final 3 still lasts
  // its 100 ms before the end is reported.
  expect(seen(clip, 5)).toEqual([2, 3, 1, 2, 3]);
  expect(complete).not.toHaveBeenCalled();
  expect(seen(clip, 3)).toEqual([3, 3, 3]);
  expect(complete).toHaveBeenCalledTimes(1);
});

test("A clip can play a range of its frames in an endless loop and at its own speed", () => {
  const clip = burn();
  clip.rate = 20;
  clip.play(-1, 2, 3);
  expect(clip.children[0]).toMatchObject({ width: 20, x: -5, y: -5 });
  // At rate 20 a frame lasts 50 ms, so each step goes from 2 to 3 and back before it is read.
  expect(seen(clip, 3)).toEqual([2, 2, 2]);
  clip.rate = 10;
  expect(seen(clip, 3)).toEqual([3, 2, 3]);
  clip.stop();
  expect(seen(clip, 2)).toEqual([3, 3]);
});

test("An unknown clip shows and plays nothing", () => {
  // Plain objects inherit `constructor`, so a bare lookup in `clips` would find a function.
  const clip = new FrameClip().setClip(file, blankTexture(64, 64), "constructor");
  clip.play(1);
  expect([clip.frameCount, seen(clip, 2).length]).toEqual([0, 2]);
});
