/*
 * Tests the window of the intelligence tasks with its real layout and without a server. The window
 * is opened once and shared by the tests; each one feeds it tasks through the event that the
 * window listens to. Requests are replaced by recorders, and so is the opening of further windows,
 * which lets a test read the outcome of a tap from the recorded calls. Tickets and player data are
 * plain values that a test sets before it brings tasks.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { expedition } from "#assets/tables/expedition.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { net } from "#net/net.ts";
import type { VoyageItem } from "#schema/Voyage_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import { speedPrice, TaskState } from "./TaskListItem.ts";
import type { TavernNewView } from "./TavernNewView.ts";

const { ready, running, done } = TaskState;
/**
 * `TaskId` only has to be given when two tasks share a `VoyageId` and must be told apart.
 */
const task = (VoyageId: number, State: TaskState, TaskId = VoyageId) =>
  ({ VoyageId, State, TaskId, Endtime: 0, CampId: [], CardId: [] }) as unknown as VoyageItem;

let view: TavernNewView;
/**
 * Read by the replaced `getItemCount` at each call, so a test changes the stock by assigning here.
 */
let tickets: number;
/**
 * `refreshExpeditions` is read through a getter, so the getter is replaced and returns an object
 * with one recorder for each kind.
 */
const refreshes = vi.spyOn(net, "refreshExpeditions", "get");
const asked = vi.fn();
const opened = vi.fn();

beforeAll(async () => {
  await useGame("TavernNewView");
  // The window shows resources as soon as it loads, so this layer must exist before it is opened.
  MyGame.inst.resourceBarLayer = { showResources() {}, hideResources() {} } as never;
  vi.spyOn(DBGraphRender.prototype, "load").mockReturnValue();
  // `onShow` requests the tasks, so this must be replaced before the window opens.
  vi.spyOn(net, "getExpeditionInfo").mockReturnValue();
  vi.spyOn(BagService.instance, "getItemCount").mockImplementation(() => tickets);
  refreshes.mockReturnValue({
    free: () => asked("free"),
    ticket: () => asked("ticket"),
    goldBars: () => asked("goldBars"),
  } as never);
  await import("./TavernNewView.ts");
  MyData.user = { json: {}, barrierID: 1, offerScore: 500, diamond: 0, diamond2: 0 } as never;
  MyData.mainFBInfo = partly({ ingFbId: 1 });
  FairyGUI.open("TavernNewView");
  await passTime(500);
  view = FairyGUI.getOpenUI("TavernNewView")[0] as never;
  // Replaced only now, because the window under test had to be opened by the real method. From
  // here on, windows are recorded and not opened.
  vi.spyOn(FairyGUI, "open").mockImplementation(opened);
});
// Clears the recorded calls but keeps the replaced behaviour, which is set up only once.
beforeEach(() => void vi.clearAllMocks());

const bring = (...tasks: VoyageItem[]) => EventMgr.dispatch("GETEXPEDITIONINFO_DATA", tasks);

test("Finished tavern tasks come first, then offered ones, each group with the best first", () => {
  // The two tasks with `VoyageId` 1003 tie in state and in rank, so they keep the order in which
  // they came: 1, then 2. The running 6001 is last despite the highest number.
  bring(task(1003, done, 1), task(5002, done), task(1003, done, 2), task(6001, running), task(2002, ready));
  expect(view.taskList.data.map(({ TaskId }: VoyageItem) => TaskId)).toEqual([5002, 1, 2, 2002, 6001]);
  expect([view.reciveBtn.enabled, view.reciveBtn.grayed]).toEqual([true, false]);
  bring();
  expect([view.reciveBtn.enabled, view.reciveBtn.grayed, view.emptyTxt.visible]).toEqual([false, true, true]);
});

// The columns are the name, the tickets, the gold bars, the offered task and the one expected
// outcome. The running 6001 shows that a good task raises no question once it was started, and 29
// is one gold bar below the price.
test.each([
  ["a ticket is used before gold bars", 1, 30, task(3001, ready), "ticket"],
  ["gold bars serve without a ticket", 0, 30, task(6001, running), "goldBars"],
  ["who has too few is told, not asked", 0, 29, task(6001, ready), "ConfirmWarnView"],
  ["good tasks are not given up without a question", 1, 0, task(4001, ready), "ConfirmView"],
])("Refreshing tavern tasks: %s", (_name, held, goldBars, offered, outcome) => {
  tickets = held;
  MyData.user.diamond2 = goldBars as never;
  bring(offered);
  view.refreshBtn1.emit("touchTap");
  // The first argument of `open` is a list with the name of the window in front and its data
  // behind it.
  const windows = opened.mock.calls.map(([target]) => target[0]);
  // Requests and windows are joined into one list, so the check also fails if anything happens
  // besides the expected outcome.
  expect([...asked.mock.calls.flat(), ...windows]).toEqual([outcome]);
  if (outcome !== "ConfirmView") return;
  // Plays the player's consent. Only now may the request go out, and it must still use the ticket.
  opened.mock.lastCall![0][1].onConfirm();
  expect(asked).toHaveBeenCalledExactlyOnceWith("ticket");
});

test("Free refreshes of tavern tasks are offered first", () => {
  const shown = () => [view.refreshBtn0.visible, view.refreshBtn1.visible];
  MyData.Stateinfo = partly({ voyageTimes: 1 });
  bring();
  expect(shown()).toEqual([true, false]);
  MyData.Stateinfo = partly({ voyageTimes: 0 });
  // The tasks are brought again because the window reads `Stateinfo` only when it draws.
  bring();
  expect(shown()).toEqual([false, true]);
});

test("Tavern rewards are collected one after another, and the next one also after a refusal", async () => {
  const told = vi.spyOn(TipsViewSystem, "show").mockReturnValue();
  // The replaced request never answers by itself, so the first collection stays pending until the
  // test answers it.
  const collect = vi.spyOn(net, "GetExpeditionTaskReward").mockReturnValue();
  bring(task(1001, done), task(1002, done), task(1003, done));
  await passTime(100);
  const tap = (row: number) => (view.taskList.cellAt(row) as any).child("receiveBtn").emit("touchTap");
  const all = vi.spyOn(net, "GetExpeditionTaskRewardAll").mockReturnValue();
  tap(0);
  tap(1);
  view.reciveBtn.emit("touchTap");
  expect(told.mock.calls).toEqual([["情报任务正在完成中"], ["情报任务正在完成中"]]);
  expect(all).not.toHaveBeenCalled();
  // The fourth argument is the callback for a refusal. Calling it ends the pending collection, so
  // the tap on the third row sends the second request.
  const refused = collect.mock.lastCall![3]!;
  refused(5);
  tap(2);
  expect(collect).toHaveBeenCalledTimes(2);
});

test("Finishing a tavern task early costs ten gold bars for each started hour", () => {
  // Hours are rounded up: 3601 seconds are one hour and a second, so two hours are charged, which
  // makes 20. With no time left the price is 0.
  expect([7200, 7199, 3601, 1, 0].map(speedPrice)).toEqual([20, 20, 20, 10, 0]);
  // Holds the table against the code: all rows must share one cost, and its amount must equal the
  // price of a single started hour.
  expect(new Set(expedition.rows.map(({ speedUpCost }) => speedUpCost))).toEqual(
    new Set([`10000_${MoneyType.DIADOM}_${speedPrice(1)}`]),
  );
});
