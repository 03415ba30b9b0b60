/*
 * Checks the task services and windows with the network replaced by a spy, so requests are
 * recorded and not sent. A test writes the server's state straight into MyData and dispatches the
 * event that normally follows, then reads lists, red dots or cells. Before each test the user and
 * the listed parts of MyData are renewed, but red dots and other fields carry over, so a test has
 * to set what it relies on.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { useTables } from "#services/heroes/useTables.ts";
import type { TableSource } from "#declarations/tables.ts";
import { Commander } from "#shell/start/Commander.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { AchievementService } from "./achievements/AchievementService.ts";
import type { AchievementView } from "./achievements/AchievementView.ts";
import { DailyTaskService } from "./daily/DailyTaskService.ts";
import type { NewDailyTaskView } from "./daily/NewDailyTaskView.ts";
import { achievementPoints } from "./daily/NewDailyTaskView.ts";
import { progressOf } from "./daily/TaskItem.ts";
import "./achievements/AchievementView.ts";

const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");

beforeAll(async () => {
  await useGame("DailytaskView", "AchievementView");
  // Gifts on the fourth page: one for day 1 and two for day 2. SevenDays.start copies the gift ids
  // from the table once, so the rows must be there before the services are set up.
  const rows = [10_401, 20_401, 20_402].map((id) => ({ id, type: 0 }));
  useTables({ name: "activity102", keys: ["id"], rows } as TableSource<any>);
  services.setup();
});
beforeEach(() => {
  // The reset also drops the return value, so it is given again each time.
  request.mockReset().mockReturnValue(0 as never);
  told.mockReset().mockReturnValue();
  MyData.user = Object.assign(new UserData(), { level: 60, vip: 0, unionID: 0, barrierID: 31, json: {} });
  Object.assign(MyData, {
    taskDataInfo: {},
    taskBaseInfo: {},
    MilestoneData: {},
    MileAwardData: [],
    limitActivity: {},
  });
  // Treats every feature as open, so the level or progress of the user cannot block a test.
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
});
afterEach(() => closeWindows());

const service = () => DailyTaskService.instance;

/** Sends tasks from the server: type, id, state. */
function tell(...tasks: [taskType: number, taskId: number, state: number][]): void {
  // The key joins id and type, 10101 for task 101 of type 1. A later call thus replaces the same
  // task and keeps the others.
  for (const [taskType, taskId, state] of tasks)
    MyData.taskDataInfo[100 * taskId + taskType] = { taskType, taskId, state, schedule: 0, oprState: 0 };
  EventMgr.dispatch("SORTTASKLIST_ALL");
}
const lit = (...keys: string[]) => keys.map((key) => RedMgr.getTips(key));

test("Tasks are sorted by their state, and light the red dots of their lists and of running activities", () => {
  tell([1, 101, 2], [1, 102, 0], [1, 103, 1], [1, 104, 0], [9, 5, 1]);
  // The finished 103 leads, the running 102 and 104 keep their order, and the claimed 101 is last.
  expect(
    service()
      .getDayList()
      .map(({ taskId }) => taskId),
  ).toEqual([103, 102, 104, 101]);
  // The finished task of type 9 does not light its activity yet, as limitActivity has no entry
  // 105.
  expect(lit("V_TASK", "V_WEEKTASK", "V_ACTIVE_105")).toEqual([true, false, false]);
  MyData.limitActivity[105] = partly({});
  // Claims the only finished daily task, which turns V_TASK off. The same event checks the
  // activities again, and 105 is running by now.
  tell([1, 103, 2]);
  expect(lit("V_TASK", "V_ACTIVE_105")).toEqual([false, true]);
});

test("The seven-day programme has three pages of tasks, one of gifts, and red dots up to the current day", () => {
  // The ids hold day, page and number: day 1 page 2, day 2 page 3, day 3 page 1, and a day 9 that
  // is no part of the programme.
  tell([5, 10_203, 1], [5, 20_305, 1], [5, 30_101, 1], [5, 90_101, 1]);
  // It is the second day, and the gift of the first day is taken.
  MyData.Activity102info = { days: 2, gotAwards: [10_401] };
  const ids = service()
    .getActivity102list(2)
    .map((page) => page.map(({ taskId }) => taskId));
  // Gifts come from the table, so page four is filled although the server sent none of them.
  expect(ids).toEqual([[], [], [20_305], [20_401, 20_402]]);
  service().CheckOpenSeverRed(1);
  // Day 3 has a finished task as well, but it is still ahead, so its dot stays off.
  expect(lit("V_OPENSERVER_DAY1", "V_OPENSERVER_DAY2", "V_OPENSERVER_DAY3")).toEqual([true, true, false]);
  // These dots are about day 1, the day passed above. Page 2 has the finished 10203, and page 4 is
  // off because gift 10401 is taken.
  expect(lit(...[1, 2, 3, 4].map((page) => `V_OPENSERVER_TASK${page}`))).toEqual([false, true, false, false]);
});

// The first sum is 3 for the claimed 30103, 1 for the step before the running 30202, and 0 for id
// 1, which has no row.
test("Achievement points count the claimed steps, also at the end of a chain", () => {
  const step = (taskId: number, state: number) => ({ taskId, state }) as TaskData;
  // The first achievement has 14 steps.
  expect(achievementPoints([step(30_103, 2), step(30_202, 0), step(1, 2)])).toBe(4);
  expect([0, 1, 2].map((state) => achievementPoints([step(30_114, state)]))).toEqual([13, 13, 14]);
});

test("A task shows its progress, but an arena rank only shows whether it was reached", () => {
  const task = (state: number, schedule: number) => ({ state, schedule }) as TaskData;
  // Holds just the two fields that progressOf reads, hence the cast.
  const row = { condition: 0, param: "10_3" } as never;
  // A count of 12 is capped at 10, 4 stays as it is, and a finished task is full even with a count
  // of 0.
  expect([task(0, 12), task(0, 4), task(1, 0)].map((data) => progressOf(row, data).value)).toEqual([
    10, 4, 10,
  ]);
  // Condition 19 is the arena rank. Its param does not become the maximum, which is 1.
  expect(progressOf({ condition: 19, param: "100" } as never, task(1, 0))).toEqual({ max: 1, value: 1 });
});

test("The link of a task opens the right place, or tells the player why it cannot", () => {
  const go = vi.spyOn(Commander, "execute").mockReturnValue();
  expect(service().guideAchievementById(107)).toBe(true);
  expect(go).toHaveBeenCalledExactlyOnceWith("home:3");
  // The user has unionID 0, and the message says that the player has not joined a legion.
  expect(service().guideAchievementById(138)).toBe(false);
  expect(told).toHaveBeenCalledExactlyOnceWith("未加入军团");
  // There is no link to a window that does not exist yet.
  const [worldBosses, starWars] = [303, 301];
  for (const type of [worldBosses, starWars]) expect(service().guideAchievementById(type)).toBe(false);
  // The one call is still that of link 107, so no refused link led anywhere.
  expect(go).toHaveBeenCalledTimes(1);
});

test("The task window shows which chests are ready, and claims a chest, a task or everything", async () => {
  tell([1, 101, 1], [1, 102, 0]);
  // Sixty points reach the first two chests, and the first, 10001, is already taken.
  MyData.taskBaseInfo[1] = { taskType: 1, activeValue: 60, awardIds: [10_001] };
  FairyGUI.open(["NewDailyTaskView", "0"]);
  await passTime(500);
  const [view] = FairyGUI.getOpenUI("NewDailyTaskView") as [NewDailyTaskView];
  const chests = [0, 1, 2, 3].map((index) => view.dailyTaskList.cellAt(index)!);
  expect(chests.map((cell) => cell.getController("type")!.page)).toEqual([
    "taken",
    "ready",
    "short",
    "short",
  ]);
  // The three taps are in the order of the requests expected below. Cell 0 is task 101, since
  // finished tasks are sorted before running ones.
  chests[1]!.emit("touchTap");
  view.totalList.cellAt(0)!.child("reciveBtn")!.emit("touchTap");
  view.reciveAllBtn.emit("touchTap");
  // Keeps only the code and the values of each request, so that further arguments such as
  // callbacks are not compared.
  expect(request.mock.calls.map(([id, values]) => [id, values])).toEqual([
    [code.TASK_GET_ACTIVE_AWARD_C, { taskType: 1, awardId: 10_002 }],
    [code.TASK_GET_AWARD_C, { taskType: 1, taskId: 101 }],
    [code.TASK_GET_AWARD_ONE_KEY, { taskType: 1 }],
  ]);
  // Task 101 is now claimed and 102 still running, so nothing is left to claim.
  tell([1, 101, 2]);
  await passTime(100);
  expect(view.reciveAllBtn.enabled).toBe(false);
});

test("A reached task is announced after the fight", async () => {
  // Any window that is asked about counts as open, which stands for a fight going on.
  const isFighting = vi.spyOn(FairyGUI, "isUiShow").mockReturnValue(true);
  const open = vi.spyOn(FairyGUI, "open").mockReturnValue();
  AchievementService.ins().announce(180_111);
  await passTime(2000);
  expect(open).not.toHaveBeenCalled();
  isFighting.mockReturnValue(false);
  await passTime(2000);
  expect(open).toHaveBeenCalledExactlyOnceWith(["AchievementTips", 180_111]);
  // The next tests open real windows and need the true methods back.
  isFighting.mockRestore();
  open.mockRestore();
});

/** Sets the states of a milestone's three tasks. */
function reach(milestone: number, ...states: number[]): void {
  for (const [index, state] of states.entries()) {
    // The tasks of milestone 13011 are 130111, 130112 and 130113.
    const id = 10 * milestone + index + 1;
    MyData.MilestoneData[id] = { id, state, schedule: 5 };
  }
  EventMgr.dispatch(GameEvent.MILESTONE_UPDATE);
}

test("Milestones to claim come first and claimed ones last, and only claimable tasks light a tab", () => {
  const achievements = AchievementService.ins();
  reach(13_011, 2, 2, 2);
  // Three claimed tasks leave the tab dark, even though the milestone itself is not in
  // MileAwardData yet.
  expect(lit("V_ACHIEVEMENT_3")).toEqual([false]);
  // The second task is finished but not claimed, and this is what lights the tab below.
  reach(13_021, 2, 1, 0);
  reach(13_032, 2, 0, 0);
  MyData.MileAwardData = [13_011];
  expect(lit("V_ACHIEVEMENT_3")).toEqual([true]);
  const order = achievements.getAchievementDetailList(3).map(({ row }) => row.id);
  // 13021 has a task to claim, 13032 is partly claimed, 13012 was never reported, and 13011 is
  // among the taken awards.
  expect([order.slice(0, 3), order.at(-1)]).toEqual([[13_021, 13_032, 13_012], 13_011]);
  // Only claimed tasks count: three of 13011 and one each of 13021 and 13032. The finished one of
  // 13021 is left out.
  expect(achievements.getAchievementProgressByType(3)).toEqual({ max: 24, count: 5 });
});

test("An open milestone stays open and in place when tasks change, and closes when another one opens", async () => {
  reach(13_011, 1, 0, 0);
  FairyGUI.open("AchievementView");
  await passTime(500);
  const [view] = FairyGUI.getOpenUI("AchievementView") as [AchievementView];
  view.typeList.cellAt(3)!.emit("touchTap");
  await passTime(100);
  const heights = () => [0, 1].map((index) => view.detailList.cellAt(index)!.height);
  const open = async (index: number) => {
    view.detailList.cellAt(index)!.child("openBtn")!.emit("touchTap");
    await passTime(100);
  };
  await open(0);
  // A folded milestone is 158 high, and each of its three tasks adds 142, which makes 584.
  const unfolded = 158 + 3 * 142;
  expect(heights()).toEqual([unfolded, 158]);
  reach(13_011, 2, 0, 0);
  // After sorting, this one would come first.
  reach(13_021, 1, 0, 0);
  await passTime(100);
  // The same heights at the same places show that the list was not sorted again under the open
  // milestone.
  expect(heights()).toEqual([unfolded, 158]);
  await open(1);
  expect(heights()).toEqual([158, unfolded]);
});
