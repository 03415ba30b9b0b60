/*
 * Tests the sign-in page inside its window against a simulated server. `rpc` is replaced by a mock
 * that answers from `record`, so a test sets the record first, then opens the window and lets time
 * pass before it looks at the cells. The clock starts shortly before midnight, which lets one test
 * cross into a new month.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { day, midnight } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Component } from "#kit/Component.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "#home/bars/ResourceBarLayer.ts";
import "../ActivityMainView.ts";
import "./SignInActivityView.ts";

const window = "ActivityMainView";
/** The time is shortly before midnight on the last day of February. */
const evening = midnight(Date.UTC(2023, 1, 28, 4) / 1000) + day - 5;
/**
 * The spies stay for the whole run; their calls and answers are reset before each test.
 */
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");
/** The server's record. */
let record: object;

beforeAll(async () => void (await useGame("ActivityTimeView", "ActivityWonderfulView")));
beforeEach(async () => {
  await closeWindows();
  told.mockReset().mockReturnValue(undefined as never);
  request.mockReset().mockImplementation((id, _, reply) => {
    // The copy keeps the page from changing the test's record. Requests other than the one for the
    // sign-in state get empty params.
    const params = id === code.ACTIVITY202_SIGNIN_INFO_C ? structuredClone(record) : {};
    // The reply comes before `rpc` returns, so there is no moment of waiting unless a test
    // replaces this mock.
    (reply as (event: object) => void)?.({ retCode: 0, params });
    return 0 as never;
  });
  Object.assign(MyData, { beginDate: "2023-01-02 00:00:00", joinDate: "2023-01-02 00:00:00" });
  // Server time and client time are set as a pair, which makes the present frame count as
  // `evening`.
  Object.assign(MyData, { loginServerTime: evening, loginClientTime: frames.now });
  MyData.user = Object.assign(new UserData(), { level: 55, genTime: evening, json: {} });
  MyData.limitActivity = partly({ 202: { ActivityId: 202, LeftTime: -1 } });
  // These events come last because the player and the activity must already be in `MyData` when
  // listeners react.
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  EventMgr.dispatch(GameEvent.ENTER_GAME);
});

const cell = (place: number) => FairyGUI.control(window, `viewStack/itemList/${place}`) as Component;
/** The states of the first days. */
const states = () => [0, 1, 2].map((place) => cell(place).getController("type")!.page);
const claims = () => request.mock.calls.filter(([id]) => id === code.ACTIVITY_202_REWARD_C).length;

test.each([
  ["not signed", 1, 0, ["received", "canReceive", "cantReceive"], true],
  ["signed", 2, 0, ["received", "receiveAgain", "cantReceive"], false],
  ["signed and paid", 2, 1, ["received", "receiveAgain", "cantReceive"], true],
  ["signed twice", 2, 2, ["received", "received", "cantReceive"], false],
])(
  "The days of the month are claimed in order: %s",
  async (name, monthTimes, isRecharge, expected, isLit) => {
    // A sign-in one day earlier leaves today open. With `monthTimes` 1 today's place is then 1,
    // and with a sign-in today and `monthTimes` 2 it is also 1, so each row of the table taps the
    // same cell.
    const lastSigninTime = name === "not signed" ? evening - day : evening;
    record = { activityId: 202, lastSigninTime, monthTimes, isRecharge };
    FairyGUI.open([window, 16]);
    await passTime(600);
    expect([states(), RedMgr.getTips("V_ACTIVE_202")]).toEqual([expected, isLit]);
    FairyGUI.click(cell(1));
    // A lit red dot and a successful claim go together: the tap sends one request if the dot is
    // lit and none otherwise.
    expect(claims()).toBe(Number(isLit));
    expect(told.mock.calls).toEqual(name === "signed" ? [["请先充值达到60金条"]] : []);
  },
);

test("At midnight the next day can be claimed, with the rewards of the new month", async () => {
  record = { activityId: 202, lastSigninTime: evening, monthTimes: 1, isRecharge: 0 };
  FairyGUI.open([window, 16]);
  await passTime(600);
  const countNow = () => (FairyGUI.control(window, "viewStack/countTxt") as unknown as { text: string }).text;
  expect(countNow()).toBe("1/28");
  // The two waits make 6600 milliseconds, which is past the 5 seconds left before midnight.
  await passTime(6000);
  // The sign-in time stays on the previous day and the count starts again, so place 0 becomes
  // today's. The total changes from 28 to 31 days.
  record = { ...record, monthTimes: 0 };
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  await passTime(60);
  expect([countNow(), states()]).toEqual(["0/31", ["canReceive", "cantReceive", "cantReceive"]]);
});

test("A second tap does not claim the day's second reward, even while the page is being updated", async () => {
  record = { activityId: 202, lastSigninTime: evening - day, monthTimes: 1, isRecharge: 1 };
  FairyGUI.open([window, 16]);
  await passTime(600);
  // The usual answer is fetched before the mock is replaced; afterwards the same call would return
  // the replacement.
  const answer = request.getMockImplementation()!;
  const waiting: (() => void)[] = [];
  request.mockImplementation((id, ...rest) => {
    if (id !== code.ACTIVITY202_SIGNIN_INFO_C) return answer(id, ...rest);
    // The record is read when the answer is released, not when the request is sent, so the page
    // receives the state set further down.
    waiting.push(() => answer(id, ...rest));
    return 0 as never;
  });
  for (let count = 0; count < 2; count++) FairyGUI.click(cell(1));
  expect(claims()).toBe(1);
  record = { ...record, lastSigninTime: evening, monthTimes: 2 };
  for (const arrive of waiting) arrive();
  await passTime(60);
  FairyGUI.click(cell(1));
  // The update has arrived and `isRecharge` is 1, so this third tap claims the second reward.
  expect(claims()).toBe(2);
});
