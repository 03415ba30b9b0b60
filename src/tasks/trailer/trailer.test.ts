/*
 * Drives the ModuleOpenEffect window through two uses: announcing the modules queued in
 * RedData.openMids, and, when opened with 2, showing a trailer for RedData.preOpenId. The tests
 * write their state straight into MyData and RedData, let time run with passTime and read the
 * result through shown(). They share one game, so the window is closed after each of them.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Container } from "#engine/Container.ts";
import { HomeService } from "#home/city/HomeService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import type { ModuleOpenEffect } from "./ModuleOpenEffect.ts";
import "./ModuleOpenEffect.ts";

const [quickFight, smithy, tavern, task] = [32, 80, 170, 3201];
const shown = () => FairyGUI.getOpenUI("ModuleOpenEffect")[0] as unknown as ModuleOpenEffect | undefined;

beforeAll(async () => {
  await useGame("Guide");
  MyData.user = { level: 4, vip: 0, json: {} } as never;
  vi.spyOn(DBGraphRender.prototype, "load").mockReturnValue();
  // Only quickFight counts as open. This is why the trailer cases below expect either its reward
  // or, once that is dealt with, smithy as a module that is still closed.
  vi.spyOn(OpenService.instance, "checkOpen").mockImplementation((id) => id === quickFight);
});
afterEach(async () => {
  shown()?.close();
  await passTime(500);
});

test("Modules that unlock together are announced one by one, and a second tap changes nothing", async () => {
  // On a tall phone the game does not start at the upper edge.
  MyGame.inst.fit(640, 1400);
  const button = MyGame.inst.stage!.addChild(new Container());
  Object.assign(button, { x: 100, y: 1300, width: 80, height: 100 });
  // Taken before the spy replaces it, so that the mock can pass other names on without calling
  // itself.
  const { getOpenUI } = FairyGUI;
  vi.spyOn(FairyGUI, "getOpenUI").mockImplementation((name) =>
    name === "DownView" ? ([{ ui: { child: () => button } }] as never) : getOpenUI.call(FairyGUI, name),
  );
  RedData.openMids = [tavern, smithy];
  RedData.showOpen();
  await passTime(300);
  // A module that is unlocked now has to wait.
  RedData.showOpen();
  // The first call took tavern from the front. The second one must leave smithy in the queue while
  // tavern is shown.
  expect(RedData.openMids).toEqual([smithy]);
  // Changes of the preview must not disturb the announcement.
  EventMgr.dispatch(GameEvent.MODULE_OPEN_REWARD_UP);
  // The second tap comes 400 ms after the first, while the icon is still on its way. It must
  // neither restart the flight nor bring up smithy.
  for (let tap = 0; tap < 2; tap++) {
    shown()!.bgClose.emit("touchTap");
    await passTime(400);
  }
  expect([shown()!.bgClose.alpha, RedData.openMids]).toEqual([0, [smithy]]);
  const sign = shown()!.ui.children.at(-1)!;
  // The icon must end at the middle of the button in stage coordinates: 100 + 80 / 2 = 140 and
  // 1300 + 100 / 2 = 1350.
  expect(sign.parent!.toStage(sign.x, sign.y)).toEqual({ x: 140, y: 1350 });
  await passTime(600);
  expect([shown()!.bgClose.alpha, RedData.openMids]).toEqual([0.7, []]);
  // The second icon flies by itself.
  await passTime(6500);
  expect(shown()).toBeUndefined();
});

test("A new level is announced after the modules that it unlocks", async () => {
  const told = vi.spyOn(TipsViewSystem, "show").mockReturnValue();
  // With 3 as the old level, the result 4 below counts as a rise.
  MyData.oldLv = 3;
  const home = new HomeService();
  home.onStart();
  RedData.openMids = [tavern];
  RedData.showOpen();
  EventMgr.dispatch(GameEvent.playerLevelDataResult, 4);
  await passTime(3000);
  // The message must be held back for as long as the module window is open, and then appear
  // exactly once.
  expect([shown() !== undefined, told.mock.calls]).toEqual([true, []]);
  shown()!.close();
  await passTime(1500);
  expect(told.mock.calls).toEqual([["指挥官升到了4级！"]]);
});

const taken = (record: object) => ({
  functionNotice: { rewardmap: [quickFight], curTaskMap: { [task]: { process: 0, ...record } } },
});
/**
 * A function, because the table of cases is built before beforeAll has started the game. The
 * server time is read when a case runs.
 */
const later = () => MyData.serverTime + 60;

test.each([
  ["a reward waits", () => ({}), quickFight, "领取", true, []],
  [
    "its task is under way",
    () => taken({ status: 0, endTime: later() }),
    quickFight,
    "已领取",
    false,
    [task],
  ],
  ["a finished task waits", () => taken({ status: 1, endTime: 0 }), quickFight, "已领取", false, [task]],
  ["its task is out of time", () => taken({ status: 0, endTime: 0 }), smithy, "未开启", false, []],
  ["its task is claimed", () => taken({ status: 2, endTime: later() }), smithy, "未开启", false, []],
])("The trailer shows the right module when %s", async (...[, json, module, title, ...more]) => {
  // The last two columns arrive in `more`: whether the button is enabled, and the tasks in the
  // list.
  MyData.user.json = json() as never;
  (RedData as any)._preSort = 0;
  RedData.checkPreModuleOpen();
  expect(RedData.preOpenId).toBe(module);
  FairyGUI.open(["ModuleOpenEffect", 2]);
  await passTime(300);
  const { getBtn, taskList } = shown()!.trailer;
  expect([getBtn.title, getBtn.enabled, taskList.data]).toEqual([title, ...more]);
});

test("A trailer task can be done until its time is over, and claimed at any time", async () => {
  MyData.user.json = taken({ status: 0, endTime: MyData.serverTime + 2 }) as never;
  (RedData as any)._preSort = 0;
  RedData.checkPreModuleOpen();
  FairyGUI.open(["ModuleOpenEffect", 2]);
  await passTime(300);
  // Looks the cell up anew on each call. A button counts only if it is both visible and enabled.
  const row = () => {
    const cell = shown()!.trailer.taskList.cellAt(0) as any;
    return ["getBtn", "goBtn"].map((name) => cell.child(name).visible && cell.child(name).enabled);
  };
  expect(row()).toEqual([false, true]);
  // The task ends after 2 seconds. No event is sent here, so the open window has to notice this by
  // itself.
  await passTime(2500);
  expect(row()).toEqual([false, false]);
  MyData.user.json = taken({ status: 1, endTime: 0 }) as never;
  EventMgr.dispatch(GameEvent.MODULE_OPEN_REWARD_UP);
  await passTime(100);
  expect(row()).toEqual([true, false]);
});

test("A tap beside the trailer closes it", async () => {
  FairyGUI.open(["ModuleOpenEffect", 2]);
  await passTime(1000);
  const { stage } = MyGame.inst;
  stage!.hitTest(320, 1000)!.dispatch("touchTap", { x: 320, y: 1000 });
  await passTime(500);
  expect(shown()).toBeUndefined();
});
