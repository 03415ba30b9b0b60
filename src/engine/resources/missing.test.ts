/*
 * Drives the retries by stepping the frames by hand, so minutes of waiting pass without real time.
 */
import { expect, test, vi } from "vitest";
import { Container } from "../Container.ts";
import { frames } from "../frames.ts";
import { Stage } from "../Stage.ts";
import { loadLater, loadMissing } from "./missing.ts";

const wait = (seconds: number) => {
  for (let passed = 0; passed < seconds; passed += 0.5) frames.step(500);
};

test("Failed pictures on the stage are retried at growing intervals, and at once after a reconnection", () => {
  const stage = new Stage();
  const [seen, gone] = [stage.addChild(new Container()), new Container()];
  const failing = vi.fn(() => loadLater("hero_png", seen, failing));
  const unseen = vi.fn();
  loadLater("hero_png", seen, failing);
  loadLater("hero_png", gone, unseen);
  // The waits add up, so the looks come after 1, 3, 7 and 67 seconds; pauses of 2, 4, 8, 16 and 32
  // put the tries near 2, 6, 14, 30 and 62.
  const asked = [1, 2, 4, 60].map((seconds) => {
    wait(seconds);
    return failing.mock.calls.length;
  });
  expect(asked).toEqual([0, 1, 2, 5]);
  loadMissing();
  expect(failing).toHaveBeenCalledTimes(6);

  expect(unseen).not.toHaveBeenCalled();
  stage.addChild(gone);
  expect(unseen).toHaveBeenCalledOnce();
});
