/*
 * Checks the lineups, the assistant's values and the daily chest by opening the windows and
 * tapping in them. The function that sends requests is replaced by a spy, so a test decides
 * whether a reply comes at all. Each test starts with a new player and an empty list of calls, and
 * its windows are closed afterwards. The two views are also imported for their side effect, since
 * they register themselves on loading.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { AssistantItemType } from "#declarations/assistant.ts";
import { MyClient } from "#net/MyClient.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { DailyTaskService } from "../daily/DailyTaskService.ts";
import { AssistantData, type AssistantRow } from "./AssistantData.ts";
import type { AssistantView } from "./AssistantView.ts";
import { BeStrongData } from "./BeStrongData.ts";
import type { BeStrongView } from "./BeStrongView.ts";
import "./AssistantView.ts";
import "./BeStrongView.ts";

const request = vi.spyOn(MyClient.inst, "rpc");

beforeAll(async () => {
  await useGame("BeStrong", "AssistantUI");
  services.setup();
});
beforeEach(() => {
  // The reset also removes the replies that an earlier test set up and the calls that it counted.
  // By default a request returns 0 and its callback never runs.
  request.mockReset().mockReturnValue(0 as never);
  // The ids 101 and 102 lie between 100 and 200, so DailyTaskService counts them as two claimed
  // daily tasks.
  const json = { dailyTask: { idMap: { 101: 1, 102: 1 }, friendGifts: 3, left: { draws: 1, highDraws: 0 } } };
  MyData.user = Object.assign(new UserData(), { level: 60, vip: 0, unionID: 0, barrierID: 31, json });
  MyData.user.jsonExt = { secretaryReward: 0 };
  // Everything counts as opened, so the results do not depend on the player's level or progress.
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
});
afterEach(() => closeWindows());

test("A hero of a recommended lineup lights its tab until the player has activated him there", async () => {
  const hero = 20_302;
  const lineups = (state: number) => [{ id: 101, Cards: [{ id: 101, cardId: hero, state }] }];
  MyData.BeStrongLineUpData = lineups(0);
  BeStrongData.checkRed();
  // The values are in the order of advice 0 and 1. Only the second dot is on, because lineup 101
  // belongs to advice 1.
  expect([0, 1].map((advice) => RedMgr.getTips(`V_STRONG_${advice}`))).toEqual([false, true]);

  FairyGUI.open("BeStrongView");
  await passTime(500);
  const [view] = FairyGUI.getOpenUI("BeStrongView") as [BeStrongView];
  // Looks the list up again at each call and borrows the type of campList, since child does not
  // know that it returns a list.
  const heroes = () => view.campList.cellAt(0)!.child("frontList") as unknown as typeof view.campList;
  // The first hero has a card with state 0. The second is missing from Cards, so it has no record.
  expect([0, 1].map((index) => heroes().cellAt(index)!.getController("type")!.page)).toEqual([
    "ready",
    "none",
  ]);
  heroes().cellAt(0)!.emit("touchTap");
  // The spy never runs the callback, so the request for new lineups does not follow and the last
  // call is the activation itself.
  const [id, values] = request.mock.lastCall!;
  expect(id).toBe(code.LIGHT_STRONG_LINE_UP);
  expect(values).toEqual({ id: 101, cardId: hero });
  // No reply is simulated, so the test stores the server's new state itself. State 1 is lit, which
  // no longer turns on the dot.
  MyData.BeStrongLineUpData = lineups(1);
  BeStrongData.checkRed();
  expect(RedMgr.getTips("V_STRONG_1")).toBe(false);
});

test("The assistant reads values from other screens, adds up groups, and omits unknown values", () => {
  const row = (changes: Partial<AssistantRow>) =>
    ({ id: 1, dataType: AssistantItemType.MyData, data: "", max: 0, ...changes }) as AssistantRow;
  const read = (changes: Partial<AssistantRow>) => AssistantData.getAssistantInfo(row(changes));
  expect(read({ data: "json.dailyTask.friendGifts", max: 5 })).toMatchObject({ value: 3, max: 5 });
  // A path that leads to no value gives undefined instead of 0, so such a row can be left out.
  expect(read({ data: "json.dailyTask.unknown" })).toBeUndefined();
  const { Fun, Child } = AssistantItemType;
  // The maximum also limits the sum.
  expect(read({ data: "json.dailyTask.friendGifts", max: 2 })).toMatchObject({ value: 2, max: 2 });
  // Nine tasks in the daily list become the maximum of row 150.
  vi.spyOn(DailyTaskService.instance, "getDayList").mockReturnValue(Array(9).fill({}));
  expect(read({ dataType: Fun, id: 150 })).toMatchObject({ value: 2, max: 9 });
  expect(read({ dataType: Fun, id: 190 })).toMatchObject({ value: 0, max: 1 });
  expect(read({ dataType: Child, id: 999 })).toBeUndefined();
  // Takes the first group that has children, so the check does not depend on the id of a certain
  // row.
  const group = AssistantData.getShowInfos(1).find(({ children }) => children.length)!;
  expect(group.value).toBe(group.children.reduce((sum, { value }) => sum + Number(value), 0));
});

test("The assistant's daily chest can be opened once, and again after midnight", async () => {
  // Replies at once with success, so the callback has already run when emit returns.
  request.mockImplementation((_id, _values, callback) => {
    (callback as (reply: object) => void)({ retCode: 0, params: {} });
    return 0 as never;
  });
  FairyGUI.open("AssistantView");
  await passTime(500);
  const [view] = FairyGUI.getOpenUI("AssistantView") as [AssistantView];
  view.chestTouch.emit("touchTap");
  // The first tap has set the flag to 1, so this one returns before it sends a request.
  view.chestTouch.emit("touchTap");
  expect(request).toHaveBeenCalledTimes(1);
  expect(view.pages.welfareDaily).toBe("taken");
  // The view does not reset the flag by itself. The test does so and then sends the event that
  // makes the window read it again.
  MyData.user.jsonExt.secretaryReward = 0;
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  expect(view.pages.welfareDaily).toBe("waiting");
});
