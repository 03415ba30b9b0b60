/*
 * The tests change the owned gold, dispatch the events that a server answer would cause, let
 * engine time pass, and read the amount that the bar would show. Before each test a new user with
 * 1000 gold is set and the sync event drops the old counters, so no count-up leaks from one test
 * into the next.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { Container } from "#engine/Container.ts";
import { packages } from "#kit/packages.ts";
import { code } from "#schema/HP_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import "../rewards/GainitemView.ts";
import * as titles from "../rewards/titles.ts";
import { ShownMoney } from "./ShownMoney.ts";
import "./TopView.ts";

const shown = () => ShownMoney.inst.amountOf(MoneyType.GOLD);

/** The server sends the player's new amount of money. */
async function own(money: number, time = 0): Promise<void> {
  // The amount has to be stored before the event, as a held counter reads it during the dispatch.
  MyData.user.money = new Uint64(money);
  EventMgr.dispatch(GameEvent.resourceResult);
  await passTime(20 + time);
}

const standInClip = Object.assign(new Container(), { play() {} });

beforeAll(async () => {
  await useGame("GainitemView", "Home");
  vi.spyOn(titles, "playTitle").mockReturnValue();
  vi.spyOn(packages, "createClip").mockReturnValue(standInClip as never);
});
beforeEach(() => {
  MyData.user = Object.assign(new UserData(), { money: new Uint64(1000), level: 9, json: {}, jsonExt: {} });
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  // This reading matters beyond the check: it creates the counter at 1000. A counter first read
  // after a change would start at the new amount and have nothing to count.
  expect(shown()).toBe(1000);
});

test("The money bar counts up to gains, shows spending at once, and ends at the real amount", async () => {
  await own(2000, 200);
  expect(shown()).toBeGreaterThan(1000);
  expect(shown()).toBeLessThan(2000);
  await own(3000, 100);
  await own(1700, 600);
  // Whether 1700 lies above or below the amount reached so far, the bar has to stand on it after
  // 600 ms, since a count-up takes 500.
  expect(shown()).toBe(1700);
  await own(5000, 100);
  await own(40);
  expect(shown()).toBe(40);
  // A count-up towards 5000 that was not stopped would overwrite the 40 during this wait.
  await passTime(600);
  expect(shown()).toBe(40);
});

test("Money from a reward is counted when its coins have reached the bar", async () => {
  FairyGUI.open("TopView");
  await passTime();
  await own(6000);
  FairyGUI.open(["GainitemView", { 10000: { [MoneyType.GOLD]: 5000 } }]);
  await passTime(1000);
  // The count to 6000 had just begun when the reward window opened. The open window freezes it
  // where it is, far below 6000.
  const waiting = shown();
  expect(waiting).toBeLessThan(2500);
  await own(7000, 600);
  FairyGUI.close("GainitemView");
  await passTime();
  expect([MyGame.inst.topLayer.children.length, shown()]).toEqual([7, waiting]);
  // The last coin lands after 180 + 6 * 35 + 420 = 810 ms. The count starts after 600 ms and takes
  // 500.
  await passTime(1000);
  expect([MyGame.inst.topLayer.children.length, shown()]).toEqual([0, 7000]);
  await closeWindows();
});

test("After a reward without money is closed, other gains are counted as usual", async () => {
  // This reward has no money cell, so closing it sets no waiting time for coins. The open window
  // alone holds the gain back.
  FairyGUI.open(["GainitemView", { 30000: { 20005: 1 } }]);
  await own(2000, 1000);
  expect(shown()).toBe(1000);
  FairyGUI.close("GainitemView");
  await passTime(600);
  expect(shown()).toBe(2000);
});

test("During a draw, its price is deducted at once, and money won is shown only afterwards", async () => {
  ShownMoney.inst.holdGains(true);
  // Both changes come before the next drawing.
  void own(900);
  // The first call runs up to its first await at once, so 900 is stored and followed before 990
  // replaces it. A deferred update would see only 990 and never show the price.
  await own(990, 1000);
  expect(shown()).toBe(900);
  ShownMoney.inst.holdGains(false);
  await passTime(600);
  expect(shown()).toBe(990);
});
