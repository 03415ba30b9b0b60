/*
 * Drives timers, shakes, floating icons, list fades and scroll arrows by hand-stepped frames, so
 * that no test waits for real time. The list cell is registered as a package once, and each test
 * then starts with an empty stage. A test starts an effect, steps the frames by a known number of
 * milliseconds and reads the resulting text, position, alpha or visibility.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { AnimTypeListEnum } from "#declarations/screens.ts";
import { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import { Stage } from "#engine/Stage.ts";
import { TextField } from "#engine/text/TextField.ts";
import "#kit/kit.ts";
import { List } from "#kit/List.ts";
import { packages } from "#kit/packages.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { AnimUtils } from "./AnimUtils.ts";
import { ListItemFading } from "./ListItemFading.ts";
import { ShakeUtils } from "./ShakeUtils.ts";
import { UIUtils } from "./UIUtils.ts";

let stage: Stage;

beforeAll(() => {
  // The height of 50 matters to the list tests: a view of 120 shows two whole cells and part of a
  // third.
  const cell = {
    kind: "component",
    size: [100, 50],
    children: [{ name: "icon", kind: "holder", box: [0, 0, 9, 9] }],
  };
  packages.add({ name: "UiTest", components: { cell } } as never, () => undefined);
});
beforeEach(() => {
  stage = new Stage();
});
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Time passes in steps of 10 ms, so effects go through their intermediate states instead of
 * jumping to the end. An amount that is no multiple of 10 is rounded up to the next step.
 */
function run(milliseconds: number): void {
  for (let time = 0; time < milliseconds; time += 10) frames.step(10);
}

function listOf(count: number): List {
  const list = new List().setUp({ item: "UiTest/cell" });
  list.setSize(100, 120);
  list.itemRenderer = () => {};
  // The length of the data decides how many cells the list has; their values are not shown, since
  // the renderer does nothing.
  list.data = Array.from({ length: count }, (_, index) => index);
  return stage.addChild(list);
}

test("A countdown shows every second and calls back once at its end", () => {
  const field = stage.addChild(new TextField());
  const end = vi.fn();
  frames.step(0);
  TimerUtils.updateTime(2, "剩余时间：${0}", field, 2, true, end, null, true, "param");
  // The first sample is taken before any frame runs, because the text must be right from the start
  // and not only after the first second.
  const shown = [field.text];
  for (let second = 0; second < 2; second++) {
    run(1000);
    shown.push(field.text);
  }
  expect(shown).toEqual(["剩余时间：02", "剩余时间：01", "剩余时间：00"]);
  expect(end).toHaveBeenCalledExactlyOnceWith("param");
});

test("A countdown shows a full minute with its zero seconds", () => {
  const field = stage.addChild(new TextField());
  // Starting at 301 leaves exactly 300 seconds after one second, which is 5 minutes and 0 seconds.
  TimerUtils.updateTime(301, "${0}", field, 2);
  run(1000);
  expect(field.text).toBe("05:00");
});

test("A countdown counts the hours of days on and keeps the zeros of its format", () => {
  const field = stage.addChild(new TextField());
  // The text is read straight after each call, so countDown has to write it without waiting for a
  // frame. The first duration, 93607 seconds, is 26 hours or 1560 minutes, and 7 seconds.
  const shown = (["clock", "shortClock", "minutes"] as const).map((format) =>
    [26 * 3600 + 7, 3600, 7].map((seconds) => {
      countDown(field, { seconds, format });
      return field.text;
    }),
  );
  expect(shown).toEqual([
    ["26:00:07", "01:00:00", "00:00:07"],
    ["26:00:07", "01:00:00", "07"],
    ["1560:07", "60:00", "00:07"],
  ]);
});

test("A countdown is right immediately after the phone has slept", () => {
  const field = stage.addChild(new TextField());
  TimerUtils.updateTime(3600, "${0}", field, 2);
  // Half an hour passes in a single frame. Taking off one second per frame would show 59:59, so
  // the remaining time has to come from the clock.
  frames.step(1_800_000);
  expect(field.text).toBe("30:00");
  run(1000);
  expect(field.text).toBe("29:59");
  // Leaving the stage stops the countdown, as the next test shows, so it does not run on into
  // later tests.
  field.removeFromParent();
});

test("A countdown stops without a callback when its text leaves the stage", () => {
  const field = stage.addChild(new TextField());
  const end = vi.fn();
  TimerUtils.updateTime(1, "", field, 7, true, end);
  field.removeFromParent();
  // The wait goes well past the end at one second, so a timer that was still alive would have
  // changed the text and called back.
  run(2100);
  expect([field.text, end.mock.calls.length]).toEqual(["1", 0]);
});

test("A timer that counts up ends at its total", () => {
  const field = stage.addChild(new TextField());
  const end = vi.fn();
  // The last argument is the starting value: from 5, two seconds lead to the total of 7.
  TimerUtils.updateTime(7, "", field, 7, false, end, null, true, null, 0, null, 5);
  run(2100);
  expect([field.text, end.mock.calls.length]).toEqual(["7", 1]);
});

test("Only one object shakes at a time, and it returns to its place", () => {
  const [door, bell] = [stage.addChild(new DisplayObject()), stage.addChild(new DisplayObject())];
  door.setPosition(50, 60);
  const end = vi.fn();
  const places = new Set<string>();
  // The set keeps each place once, in the order of its first visit: 10 and 20 to the right of x
  // 50, then home.
  door.listen("moved", () => places.add(`${door.x},${door.y}`));
  ShakeUtils.shake(door, 1, 20, 0, 10, end);
  // This request comes while the door is still shaking and is dropped, not queued, so the bell
  // stays at 0.
  ShakeUtils.shake(bell, 1);
  run(100);
  expect([...places]).toEqual(["60,60", "70,60", "50,60"]);
  expect([bell.x, end.mock.calls.length]).toEqual([0, 1]);
});

test("A floating icon returns to its own place, even if it was started twice", () => {
  const icon = stage.addChild(new DisplayObject());
  icon.setPosition(0, 100);
  AnimUtils.IconMoveEffect(icon, 30, 100);
  run(60);
  expect(icon.y).toBeLessThan(100);
  // The icon is above its place at this moment. The second start has to put it back to 100 first,
  // or the raised position would become its new base.
  AnimUtils.IconMoveEffect(icon, 30, 100);
  expect(icon.y).toBe(100);
  run(60);
  AnimUtils.removeEffect(icon);
  // More time passes after the removal to prove that no movement is left over.
  run(60);
  expect(icon.y).toBe(100);
});

test("List items appear one after another, or at once if their owner is removed", () => {
  const list = listOf(2);
  AnimUtils.showListStartAnim(list, AnimTypeListEnum.HorizontalMoveFade, stage);
  const looks = () => list.children.map(({ x, alpha }) => [x, alpha]);
  expect(looks()).toEqual([
    [-100, 0],
    [-100, 0],
  ]);
  // After 220 ms the first item has arrived while the second is still on its way, which shows the
  // delay between them.
  run(220);
  expect(looks()[0]).toEqual([0, 1]);
  expect(looks()[1][0]).toBeLessThan(0);
  // The stage was given as the owner, so this ends the animation of its items by setting their
  // final values, not by leaving them half-way.
  AnimUtils.removeAnims(stage);
  expect(looks()[1]).toEqual([0, 1]);
});

test("A cell that fades in twice in a row is visible at the end", () => {
  const list = listOf(2);
  const cell = list.cellAt(1)!;
  ListItemFading.MovieClipFadein(cell);
  run(50);
  ListItemFading.MovieClipFadein(cell);
  // This is 150 ms after the first call, yet the icon is still hidden: the second call starts the
  // wait again. It becomes visible 150 ms after that second call.
  run(100);
  expect(cell.children[0].alpha).toBe(0);
  run(50);
  expect(cell.children[0].alpha).toBe(1);
});

test("A long list shows arrows where it can be scrolled further", () => {
  const [short, long] = [listOf(3), listOf(6)];
  for (const list of [short, long]) UIUtils.addListArrow(list);
  // Arrows are added in the next frame, so none exist before this step.
  frames.step(33);
  // The first two children are the lists. Three cells overflow the view by 30, less than one cell,
  // so the short list adds nothing and both arrows belong to the long one.
  const arrows = stage.children.slice(2);
  expect(arrows.map((arrow) => arrow.visible)).toEqual([false, true]);
  // Six cells leave 180 to scroll. Position 100 is more than half a cell, 25, from either end, so
  // both arrows show.
  long.scrollPane!.posY = 100;
  expect(arrows.map((arrow) => arrow.visible)).toEqual([true, true]);
  long.dispose();
  expect(stage.children).toEqual([short]);
});

afterAll(() => {
  TimerUtils.removeAllTime(null);
});
