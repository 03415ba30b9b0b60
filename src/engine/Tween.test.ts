/*
 * Checks the order, timing and looping of tweens by moving the frame clock by hand.
 */
import { expect, test } from "vitest";
import { frames } from "./frames.ts";
import { ease, hasTweens, tween } from "./Tween.ts";

test("A tween runs its steps in order with exact end values, and passes leftover time to the next step", () => {
  const door = { x: 0 };
  const heard: number[] = [];
  tween(door)
    .to({ x: 10 }, 100, ease.cubicOut)
    .call(() => heard.push(door.x))
    .wait(50)
    .to({ x: 0 }, 100);
  frames.step(120);
  expect([door.x, heard]).toEqual([10, [10]]);
  // The wait has used 20 ms; these 80 finish its other 30 and leave 50, half the way from 10 to 0.
  frames.step(80);
  expect(door.x).toBeCloseTo(5);
  frames.step(1000);
  expect([door.x, hasTweens(door)]).toEqual([0, false]);
});

test("A tween loops the given number of times, and an endless one without duration ends at once", () => {
  const light = { alpha: 0 };
  let rounds = 0;
  tween(light, 3)
    .to({ alpha: 1 }, 10)
    .set({ alpha: 0 })
    .call(() => rounds++);
  frames.step(500);
  expect(rounds).toBe(3);
  // Its only step lasts 0 ms, so one round ends it.
  tween(light, 0).call(() => rounds++);
  frames.step(10);
  expect(rounds).toBe(4);
});
