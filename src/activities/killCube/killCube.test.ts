/*
 * Checks when a shot at the cubes is sent to the server and when its prize is shown. The first
 * test replaces the cannon and the explosion, so it can leave the page at an exact moment between
 * the tap, the shot and the answer. The second uses the real cannon and holds back its resources.
 * Both judge by the recorded `rpc` calls, which get no answer unless a test calls the recorded
 * callback itself.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { resources } from "#assets/media/skeletons.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { GainitemView } from "#home/rewards/GainitemView.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { AssetAdapter } from "#shell/resources/AssetAdapter.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime, tap } from "#tests/useLayouts.ts";
import "#home/bars/ResourceBarLayer.ts";
import { ActivityMainView } from "../ActivityMainView.ts";
import { ActivityService } from "../ActivityService.ts";
import "./ActivityKillCubeView.ts";
import { KillCubeItem, KillCubeShotItem } from "./cells.ts";

const activity = 212;
const begin = 1_700_000_000;
const request = vi.spyOn(MyClient.inst, "rpc");
const shots = () => request.mock.calls.filter(([id]) => id === NetConst.GW_CLIENT_KILL_CUBE_SHOOT);
/** Skeletons do not play here, so the test decides when the cannon fires. */
let fire: () => void;

beforeAll(async () => {
  await useGame("ActivityTimeView", "ActivityWonderfulView", "GainitemView");
  // Only stores the callback. A test calls `fire()` to act as the end of the cannon's animation.
  vi.spyOn(KillCubeShotItem.prototype, "fire").mockImplementation((onEnd) => void (fire = onEnd));
  vi.spyOn(KillCubeItem.prototype, "explode").mockImplementation((onEnd) => onEnd());
  const prize = [[10_000, 1002, 5]];
  // `open_time` 1 adds no days to the begin of the activity, because the page subtracts 1 from it.
  // The single round has two rewards, and both land in the upper list.
  const conf = {
    common: { daily_cost: 200, daily_drop: 212_001, open_time: 1 },
    gift: [[{ prize }, { prize }]],
    times: [{ score: 80 }],
  };
  vi.spyOn(ActivityService.instance, "getDynamicActivityConfigById").mockReturnValue(conf as never);
  vi.spyOn(ActivityService.instance, "getActivityLeftTime").mockReturnValue(90_000);
});
beforeEach(async () => {
  await closeWindows();
  Object.assign(MyData, {
    beginDate: "2023-01-02 00:00:00",
    loginServerTime: begin,
    loginClientTime: frames.now,
  });
  const killCube = { killedCubes: {}, gotAwards: {}, round: 1, count: 3, dailyRewardCount: 0 };
  MyData.user = Object.assign(new UserData(), { level: 55, genTime: begin, json: { killCube } });
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  // Forgets the calls of the previous test and of the event above, so `shots()` counts from zero.
  request.mockReset().mockReturnValue();
});

const shoot = async () => {
  await tap(FairyGUI.control(ActivityMainView.name, "viewStack/shootBtn"));
};

test("Leaving before the cannon fires costs no shot, and a fired shot shows its prize once on any page", async () => {
  await openWindow(ActivityMainView.name, activity);
  await shoot();
  await closeWindows();
  await openWindow(ActivityMainView.name, activity);
  // The callback of the first tap was never run, so nothing was sent. Leaving must also clear the
  // flag of the running shot, or the next tap would be ignored.
  expect(shots()).toEqual([]);
  await shoot();
  fire();
  expect(shots()).toHaveLength(1);

  // The page is closed and opened again before the answer. The next shot has to wait for it.
  await closeWindows();
  await openWindow(ActivityMainView.name, activity);
  // If the tap is held up as it should be, the cannon does not store a new callback. Without this
  // reset, `fire()` would then run the callback of the first shot again.
  fire = () => {};
  await shoot();
  fire();
  expect(shots()).toHaveLength(1);
  const opened = vi.spyOn(FairyGUI, "open");
  const jsonDrop = { 10000: { 1002: 5 } };
  // The third argument of `rpc` is the callback for the answer. Calling it plays the server, long
  // after the page that fired was closed.
  const [, , answered] = shots()[0]!;
  (answered as (event: object) => void)({ params: { m_nAwardID: 1, jsonDrop } });
  await passTime(100);
  expect(opened.mock.calls).toEqual([[[GainitemView.name, jsonDrop]]]);
});

test("A shot made before the cannon's picture has loaded is fired when it arrives", async () => {
  // Brings the real cannon back. `beforeEach` does not stub it again, so a test that relies on the
  // stub has to run before this one. The explosion stays stubbed and ends at once.
  vi.mocked(KillCubeShotItem.prototype.fire).mockRestore();
  // Every load waits for this promise, so `come()` decides when the skeletons arrive. Pictures are
  // then answered with null.
  let come = () => {};
  const coming = new Promise<void>((resolve) => (come = resolve));
  vi.spyOn(AssetAdapter.instance, "getResAsync").mockImplementation(async (name) => {
    await coming;
    return name.endsWith("_png") ? null : resources[name as keyof typeof resources];
  });
  await openWindow(ActivityMainView.name, activity);
  await shoot();
  expect(shots()).toEqual([]);
  come();
  // Leaves enough time for the cannon's animation to play to its end, which is what sends the
  // shot.
  await passTime(3000);
  expect(shots()).toHaveLength(1);
});
