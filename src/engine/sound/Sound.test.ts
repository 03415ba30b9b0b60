import { expect, test, vi } from "vitest";
import { frames } from "../frames.ts";
import { Sound } from "./Sound.ts";

/** Stands for the browser's sound system, whose state changes a moment after a request. */
const system = vi.hoisted(() => ({
  state: "suspended",
  asked: "suspended",
  isBusy: false,
  onstatechange: () => {},
  async suspend() {
    this.asked = "suspended";
  },
  async resume() {
    if (this.isBusy) throw new Error("A call is under way");
    this.asked = "running";
  },
  change() {
    if (this.asked === this.state) return;
    this.state = this.asked;
    this.onstatechange();
  },
}));
const playing = vi.hoisted(() => new Set<number>());

vi.mock("../node.ts", () => ({ hasPage: true }));
vi.mock("howler", () => ({
  Howler: { ctx: system },
  Howl: class {
    constructor({ onload }: { onload: () => void }) {
      queueMicrotask(onload);
    }
    play() {
      playing.add(playing.size);
      return playing.size;
    }
    volume() {}
    loop() {}
    once() {}
  },
}));

test("Sound effects are heard after the player's first tap, unless sounds are turned off", async () => {
  const sound = await Sound.load("tap");
  const isHeard = () => {
    const before = playing.size;
    const onEnd = vi.fn<() => void>();
    sound.play(1, 1, onEnd);
    frames.step();
    expect(onEnd).toHaveBeenCalledTimes(playing.size === before ? 1 : 0);
    return playing.size > before;
  };
  expect(isHeard()).toBe(false);

  Sound.asleep = true;
  await system.resume();
  system.change();
  system.change();
  expect([system.state, isHeard()]).toEqual(["suspended", false]);

  // A player who turns the sound on hears it, even though the system is still waking up.
  Sound.asleep = false;
  expect([system.state, isHeard()]).toEqual(["suspended", true]);
  system.change();
  expect([system.state, isHeard()]).toEqual(["running", true]);

  // A phone call silences the game, and nothing tells when it ends.
  Sound.asleep = system.isBusy = true;
  system.change();
  Sound.asleep = false;
  system.change();
  expect(system.state).toBe("suspended");
  system.isBusy = false;
  isHeard();
  system.change();
  expect(system.state).toBe("running");
});
