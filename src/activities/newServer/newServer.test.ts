/*
 * Plays through both seven-day windows in a running game with a fake server. Each test sets the
 * player's data, opens a window by name, taps its controls and compares the requests, notices and
 * pages that result. The replaced `rpc` answers at once from `info`, and time moves only through
 * `passTime`-style waits, so the waits must cover the windows' animations and clock. The state is
 * rebuilt before each test, after the windows of the last one are closed.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { day } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Component } from "#kit/Component.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { strtotime } from "#shell/util/dates.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "#home/dialogs/ConfirmView.ts";
import "#tasks/daily/DailyTaskService.ts";
import type { DayTask } from "./OpenServerListItem.ts";
import "./AgainOpenServerActivityView.ts";
import "./OpenServerActivityView.ts";

/** The second day of a server's second week. */
const [opening, start] = ["2023-11-07 00:00:00", 1_700_000_000];
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");
/** The server's record of the first programme. */
let info: { days: number; gotAwards: number[] };

beforeAll(async () => {
  await useGame("ActivityOpenserverView", "DailytaskView", "ArenaView");
  services.setup();
});
beforeEach(async () => {
  // Windows are closed before the mocks are reset, so calls made while closing do not count in the
  // next test.
  await closeWindows();
  request.mockReset().mockImplementation((id, values, reply) => {
    if (id === code.ACTIVITY_102_GET_AWARD_C) info.gotAwards.push((values as { awardId: number }).awardId);
    // The client gets a copy. If it shared `info`, a gift pushed there would show as taken even if
    // the window never asked for the record again.
    (reply as ((event: object) => void) | undefined)?.({ retCode: 0, params: structuredClone(info) });
    return 0 as never;
  });
  told.mockReset().mockReturnValue(undefined as never);
  Object.assign(MyData, { beginDate: opening, joinDate: opening, beginTime: strtotime(opening) });
  // Ties the server's time to the present frame time, so the game's clock begins at `start`.
  Object.assign(MyData, { loginServerTime: start, loginClientTime: frames.now });
  MyData.user = Object.assign(new UserData(), { level: 30, vip: 0, diamond2: 1000, json: {} });
  info = { days: 2, gotAwards: [] };
});

/** Lets the server send tasks of the first programme: id, progress, state. */
function tell(...tasks: [taskId: number, schedule: number, state: number][]): void {
  // The key joins the task's id and its type: task 20201 of type 5 is stored under 2020105.
  for (const [taskId, schedule, state] of tasks)
    MyData.taskDataInfo[100 * taskId + 5] = { taskId, taskType: 5, schedule, state, oprState: 0 };
  // Sent after the loop, so listeners find all the tasks in place.
  EventMgr.dispatch("SORTTASKLIST_ALL");
}
async function open(window: string): Promise<Component> {
  FairyGUI.open([window]);
  await passTime(800);
  // Drops the requests made by opening, so `asked` lists only what the test's own taps send. The
  // fake answers stay in force.
  request.mockClear();
  return FairyGUI.getOpenUI(window)[0].ui!;
}
const first = "OpenServerActivityView";
const again = "AgainOpenServerActivityView";

async function tap(window: string, path: string): Promise<void> {
  FairyGUI.click(FairyGUI.control(window, path)!);
  await passTime(60);
}
/**
 * Leaves out the reply callback, which could not be compared with a plain value.
 */
const asked = () => request.mock.calls.map(([id, values]) => [id, values]);
const pageOf = (window: string, path: string, controller: string) =>
  (FairyGUI.control(window, path) as Component).getController(controller)!.page;

test("A task can be claimed from its day on, and an earlier tap tells how long to wait", async () => {
  // Two tasks belong to day 2, one done with 25 of 20 and one at 12 of 60. The third is done too,
  // but belongs to day 4.
  tell([20_201, 25, 1], [20_202, 12, 0], [40_201, 40, 1]);
  await open(first);
  await tap(first, "targetBtn");
  const titles = [0, 1].map((row) => FairyGUI.control(first, `taskList/${row}/titleText`)!);
  expect(titles.map((title) => (title as unknown as { text: string }).text)).toEqual([
    "指挥官等级达到20级(20/20)",
    "通关主线60关(12/60)",
  ]);
  await tap(first, "taskList/0/reciveBtn");
  expect(asked()).toEqual([[code.TASK_GET_AWARD_C, { taskType: 5, taskId: 20_201 }]]);

  // Index 3 is day 4, two days ahead of the player's day 2.
  await tap(first, "dayList/3");
  request.mockClear();
  FairyGUI.control(first, "taskList/0")!.emit("touchTap");
  expect([told.mock.calls, asked()]).toEqual([[["活动没有到达指定天数，2天后可以领取任务奖励"]], []]);
  // The fake server does not change the task's state on a claim, so day 2 still has a finished
  // task and its dot stays lit.
  expect(RedMgr.getTips("V_OPENSERVER_DAY2")).toBe(true);
});

test("A gift needs the right VIP level and enough money, and can be taken once", async () => {
  await open(first);
  await tap(first, "shopBtn");
  await tap(first, "giftList/2/buyBtn");
  // Leaves too little money for the second gift. The third was refused before that because of the
  // VIP level.
  MyData.user.diamond2 = 100 as never;
  await tap(first, "giftList/1/buyBtn");
  expect([told.mock.calls.flat(), asked()]).toEqual([["荣耀等级不足", "物资不足"], []]);
  await tap(first, "giftList/0/freeBtn");
  // Only the first request is compared, since a purchase is followed by a new request for the
  // record.
  expect(asked()[0]).toEqual([code.ACTIVITY_102_GET_AWARD_C, { awardId: 20_401 }]);
  expect([0, 1].map((row) => pageOf(first, `giftList/${row}`, "state"))).toEqual(["taken", "open"]);
});

test("A box opens with enough points, and shows its contents before that", async () => {
  // With 55 points the first box is taken, the second can be opened and the third is still out of
  // reach.
  MyData.taskBaseInfo[5] = { taskType: 5, activeValue: 55, awardIds: [30_001] };
  await open(first);
  expect([0, 1, 2].map((box) => pageOf(first, `boxList/${box}`, "type"))).toEqual([
    "taken",
    "ready",
    "short",
  ]);
  await tap(first, "boxList/1");
  expect(asked()).toEqual([[code.TASK_GET_ACTIVE_AWARD_C, { awardId: 30_002, taskType: 5 }]]);
  const bubble = FairyGUI.control(first, "bubble")!;
  await tap(first, "boxList/2");
  expect([bubble.visible, FairyGUI.control(first, "bubble/itemList/0") !== undefined]).toEqual([true, true]);
  bubble.stage!.emit("touchBegin");
  expect(bubble.visible).toBe(false);
});

test("A programme that has ended tells the player and closes its window", async () => {
  info.days = 8;
  await open(first);
  // Together with the 800 ms in `open` this passes the clock's first tick at 1000 ms, by which
  // time the record with day 8 has arrived.
  await passTime(600);
  await tap("ConfirmView", "btnConfirm");
  await passTime(600);
  expect(FairyGUI.isOpenUI(first)).toBe(false);
});

test("The second week's window closes on the day before it", async () => {
  // Six days after the opening is the server's day 7, so `secondWeekDay` gives 7 - 7 = 0.
  MyData.beginTime = start - 6 * day;
  FairyGUI.open(again);
  await passTime(1500);
  expect([told.mock.calls, FairyGUI.isOpenUI(again)]).toEqual([[["活动已到期"]], false]);
});

test("The red dots on the second week's tabs are about the day that is shown, and later about today", async () => {
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  // Login days count from 0, so the player has logged in on day 1 but not on day 2. The login task
  // of day 1 is therefore done, and that of day 2 is not.
  MyData.user.json = { createUser7Day: { loginMap: { 0: 1 } } };
  const isLit = () => RedMgr.getTips("V_OPENSERVER_TASK2_1");
  await open(again);
  expect(isLit()).toBe(false);
  await tap(again, "dayList/0");
  // The server sends the progress after each claim.
  EventMgr.dispatch(GameEvent.achievementTaskDataResult);
  await passTime(600);
  expect(isLit()).toBe(true);
  // With the window closed the dot is about today again, and day 2 has nothing to take on this
  // page.
  await closeWindows();
  expect(isLit()).toBe(false);
});

test("The second week unlocks day by day, and lists claimed tasks last", async () => {
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  MyData.user.json = { createUser7Day: { loginMap: { 0: 1 }, recvMap2: { 20_002: 1 } } };
  await open(again);
  expect(pageOf(again, "loginCard", "type")).toBe("running");
  await tap(again, "dayList/0");
  expect(pageOf(again, "loginCard", "type")).toBe("finished");
  // Index 2 is day 3, which is refused, so day 1 stays on show and the claim below is for its task
  // 20001.
  await tap(again, "dayList/2");
  expect(told.mock.calls).toEqual([["这一天还没到，请耐心等待"]]);
  await tap(again, "loginCard/reciveBtn");
  expect(asked()).toEqual([[NetConst.GW_CLIENT_7_DAYS_DAILY_REWARD, { id: 20_001 }]]);
  await tap(again, "targetBtn");
  const list = FairyGUI.control(again, "taskList") as unknown as { data: DayTask[] };
  // Task 20002 is the claimed one, and it is sorted behind the six that are still open.
  expect(list.data.map(({ isTaken }) => isTaken)).toEqual([...Array(6).fill(false), true]);
});
