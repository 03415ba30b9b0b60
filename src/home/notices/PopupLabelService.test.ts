/*
 * Checks the labels for attribute gains, power and score, and the success effect, by looking at
 * what lies on the top layer. Some tests call the service directly, others send game events, which
 * count only while the matching switch is on. Frames are stepped by hand, and the service is
 * shared, so each test first lets the labels of the previous one run out.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Component } from "#kit/Component.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { PopupLabelService } from "./PopupLabelService.ts";

let service: PopupLabelService;

beforeAll(async () => {
  await useGame("Home");
  service = PopupLabelService.instance;
});
beforeEach(() => pass(5000));

function pass(time: number): void {
  for (let left = time; left > 0; left -= 10) frames.step(10);
}

const shown = (name: string) =>
  MyGame.inst.topLayer.children.filter((child) => (child as Component).address.endsWith(name)) as Component[];
/**
 * Reads the text as it is drawn, with the variables for name and value filled in.
 */
const wordsOf = (field: unknown) => (field as { shownRuns(): { text: string }[] }).shownRuns()[0]!.text;
/** The column of gains from the top. */
const column = () =>
  shown("UI_AttrChange")
    .toSorted((a, b) => a.y - b.y)
    .map((label) => [wordsOf(label.child("title")), Math.round(label.y)]);
const number = () =>
  shown("UI_PowerChange").map((label) => [
    label.getController("c1")!.page,
    (label.child("lblAdd") as TextField).text,
    (label.child("lblValue") as TextField).text,
  ]);

test("A hero's attribute gains are listed below each other, but only while a screen has enabled them", () => {
  const old = { atk: 10, hp: 100, def: 5, speed: 7, battlePower: 300 };
  const now = { atk: 15, hp: 100, def: 4, speed: 9, battlePower: 350 };
  EventMgr.dispatch(GameEvent.CARD_REPLACE, [old, now]);
  expect(column()).toEqual([]);
  service.setEnabledCardEvent(true);
  EventMgr.dispatch(GameEvent.CARD_REPLACE, [old, now]);
  service.setEnabledCardEvent(false);
  // Only attack and speed have risen, so unchanged health and lower defence give no label. The
  // last gain of the group comes first.
  expect(column()).toEqual([["速度 +2", 388]]);
  // Attack follows after 200 ms, although the events are switched off by now, and moves speed up
  // by 30 within another 200 ms.
  pass(450);
  expect(column()).toEqual([
    ["速度 +2", 358],
    ["攻击 +5", 388],
  ]);
  // A group of gains waits until the column is empty.
  service.showAttrChange([{ type: 2, value: 60 }]);
  // At 1250 ms speed has gone, since a label lasts 1000 ms and fades for 200. Attack began at 200
  // ms and stays until 1400 ms, so the new group is still waiting.
  pass(800);
  expect(column()).toEqual([["攻击 +5", 388]]);
  pass(300);
  expect(column()).toEqual([["生命 +60", 388]]);
});

test("Of several waiting gains, the newest is shown first", () => {
  for (const value of [1, 2, 3, 4]) service.showAttrChange({ type: 1, value });
  pass(400);
  // The first gain is shown at once, and the second becomes the next run while the column rests.
  // Only 3 and 4 are left waiting.
  expect(column().map(([text]) => text)).toEqual(["攻击 +1", "攻击 +2"]);
  pass(900);
  // The label of 1 ends at 1200 ms, and that fetches the newest waiting gain, 4. The label of 2
  // remains until 1400 ms.
  expect(column().map(([text]) => text)).toEqual(["攻击 +2", "攻击 +4"]);
});

test("Power and score count up in the same label", () => {
  service.showPowerChange(100, 250);
  pass(250);
  // After 250 ms the count is half way: 100 + 150 / 2 = 175.
  expect(number()).toEqual([["power", "+150", "175"]]);
  service.showScoreChange(10, 20);
  pass(600);
  // There is still a single entry, so the score has taken over the label instead of adding a
  // second one.
  expect(number()).toEqual([["score", "+10", "20"]]);
  pass(2000);
  expect(number()).toEqual([]);
});

test("Only rises of the player's power are shown, each counted from the latest value", () => {
  const become = (battlePower: number) => {
    MyData.user = Object.assign(new UserData(), { battlePower });
    EventMgr.dispatch(GameEvent.playerDataResult);
  };
  MyData.user = Object.assign(new UserData(), { battlePower: 500 });
  EventMgr.dispatch(GameEvent.LOGINED);
  service.setEnabledPowerEvent(true);
  become(400);
  expect(number()).toEqual([]);
  become(450);
  service.setEnabledPowerEvent(false);
  // The fall to 400 showed nothing but became the new starting point: 450 - 400 = 50. No time has
  // passed, so the count still stands at 400.
  expect(number()).toEqual([["power", "+50", "400"]]);
});

test("Only one success effect is shown at a time, for two seconds after it has loaded", () => {
  vi.spyOn(Dragonbones.prototype, "load").mockImplementation(() => {});
  let loaded = () => {};
  vi.spyOn(Dragonbones.prototype, "ready").mockImplementation((callback, owner) => {
    // Keeps the callback, so that the test decides when the skeleton has loaded.
    loaded = () => callback.call(owner, { slot: () => ({}) } as never);
  });
  // Gives one number for each visible effect: [1] is one effect with one child in its stamp, and
  // [] means that none is shown.
  const stamps = () =>
    shown("UI_SuccessEffect").map((ui) => (ui.child("stamp") as Component).children.length);
  service.showSuccessEffect(5);
  service.showSuccessEffect(5);
  expect(stamps()).toEqual([1]);
  // These 3000 ms pass before loading ends and must not count. The effect is still there 1900 ms
  // after loading and gone after 2050.
  pass(3000);
  loaded();
  pass(1900);
  expect(stamps()).toEqual([1]);
  pass(150);
  expect(stamps()).toEqual([]);
  // The player looks at his rewards first.
  vi.spyOn(FairyGUI, "isOpenUI").mockReturnValueOnce(true);
  // The mocked answer holds for one call only. It delays the effect until the event for the closed
  // reward window arrives.
  service.showSuccessEffect(9);
  expect(stamps()).toEqual([]);
  EventMgr.dispatch(GameEvent.CLOSE_GAIN_VIEW);
  expect(stamps()).toEqual([1]);
});
