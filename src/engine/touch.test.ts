import { expect, test } from "vitest";
import { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import { Stage } from "./Stage.ts";
import { showSubject } from "./touch.ts";

test("the second of two quick taps reaches no other window, whether that has opened or lay below", () => {
  const stage = new Stage(640, 1136);
  const heard: string[] = [];
  const open = (name: string) => {
    const window = Object.assign(new DisplayObject(), { tapPlace: { cameAt: frames.now } });
    window.setSize(640, 1136);
    window.on("touchTap", () => heard.push(name));
    return stage.addChild(window);
  };
  const tap = (x = 100) => {
    stage.touches.begin(x, 100);
    stage.touches.end(x, 100);
  };
  const hearsAfter = (pause: number, x?: number) => {
    frames.step(pause);
    heard.length = 0;
    tap(x);
    return heard.join();
  };

  open("city");
  frames.step(1000);
  tap();
  // The same window, again and again.
  expect(hearsAfter(100)).toBe("city");

  const dialog = open("dialog");
  expect(hearsAfter(200)).toBe("");
  expect(hearsAfter(200, 300)).toBe("dialog");
  dialog.removeFromParent();
  expect([hearsAfter(150, 300), hearsAfter(450, 300)]).toEqual(["", "city"]);

  // An answer comes late, right under the finger.
  frames.step(3000);
  open("offer");
  expect([hearsAfter(50, 300), hearsAfter(350, 300)]).toEqual(["", "offer"]);

  // Who taps on and on is heard at last.
  open("gift");
  const taps = Array.from({ length: 6 }, () => hearsAfter(250, 300));
  expect(taps).toEqual(["", "", "", "", "gift", "gift"]);
});

test("a row that shows the next player is another place for taps", () => {
  const stage = new Stage(640, 1136);
  const row = stage.addChild(new DisplayObject());
  row.setSize(600, 100);
  const answered: number[] = [];
  let player = 1;
  row.on("touchTap", () => answered.push(player));
  const show = (next: number) => showSubject(row, (player = next));
  const tapAfter = (pause: number) => {
    frames.step(pause);
    stage.touches.begin(50, 50);
    stage.touches.end(50, 50);
  };
  show(1);
  tapAfter(1000);
  show(1);
  tapAfter(200);
  show(2);
  tapAfter(200);
  tapAfter(500);
  expect(answered).toEqual([1, 1, 2]);
});
