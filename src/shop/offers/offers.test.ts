/*
 * Runs the offer pages in their real windows against a faked server and checks what the player
 * sees and which requests go out. The answers table, filled by a test before it opens a window,
 * feeds the mocked rpc method. Before each test, the windows are closed and the mocks, the clock
 * and the user are set up anew. Tests then change the data, dispatch the matching event and let
 * time pass before they look again, as the pages redraw with a delay.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { iconInfo } from "#assets/tables/iconInfo.ts";
import { ActivityService } from "#activities/ActivityService.ts";
import { LimitGiftService } from "#activities/offers/LimitGiftService.ts";
import type { Goal } from "#activities/pages/GoalRow.ts";
import "#activities/ActivityMainView.ts";
import "#activities/ActivitySuperDisCountView.ts";
import { redNewType } from "#declarations/activities.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { List } from "#kit/List.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "./AllGiftView.ts";
import "./DailyFirstRechargeView.ts";
import "./LimitGift2ActivityView.ts";
import "./LimitGiftActivityView.ts";
import "./MonthlyCardView.ts";
import type { Pack } from "./PackRow.ts";
import "./packPages.ts";
import "./rebates.ts";

/**
 * The server time at which every test begins. End times are given relative to it.
 */
const start = 1_700_000_000;
const request = vi.spyOn(MyClient.inst, "rpc");
const order = vi.spyOn(net, "genPayOrder");
const told = vi.spyOn(TipsViewSystem, "show");
/** The server's answers, by the ids of the messages. */
let answers: Record<number, object>;

const packages = ["ActivityTimeView", "ActivityWonderfulView", "EverydayRecharge"];
beforeAll(async () => void (await useGame(...packages, "ActivityLimitGift", "ActivityLimitGift2")));
// Windows are closed first, while the mocks of the previous test are still in place.
beforeEach(async () => {
  await closeWindows();
  answers = {};
  request.mockReset().mockImplementation((id, _values, reply) => {
    // Replies at once and with success. An id without an entry gets empty params, and the clone
    // keeps the pages from changing the test's own objects.
    (reply as (event: object) => void)?.({ retCode: 0, params: structuredClone(answers[Number(id)] ?? {}) });
    return 0 as never;
  });
  MyGame.inst.resourceBarLayer = { showResources() {}, addResource() {}, delResource() {} } as never;
  order.mockReset().mockReturnValue();
  told.mockReset().mockReturnValue(undefined as never);
  // Ties the server time to the current frame time, so that it moves on from start as passTime
  // runs.
  Object.assign(MyData, { loginServerTime: start, loginClientTime: frames.now, beginTime: start - 86_400 });
  MyData.user = Object.assign(new UserData(), { level: 55, genTime: start, json: {} });
});

/**
 * Makes the given activity the player's only one, opens the window at a row, and waits until the
 * page has settled.
 */
async function openPage(window: string, row: number, activity: number): Promise<void> {
  MyData.limitActivity = partly({ [activity]: { ActivityId: activity, LeftTime: -1 } });
  FairyGUI.open([window, row]);
  await passTime(600);
}
const control = <Found>(window: string, path: string) => FairyGUI.control(window, path) as Found;
const tap = (window: string, path: string) => FairyGUI.click(control(window, path));
const textOf = (window: string, path: string) => control<{ text: string }>(window, path).text;

test("A page of packs sells what is left, hands out paid ones, and shows the time until renewal", async () => {
  const window = "ActivitySuperDisCountView";
  // leftIdTimes pairs a pack with the purchases left: "2_2" leaves two of pack 2. Pack 3 is listed
  // in hasRewardId, which makes it paid for but not handed out.
  const info = { isGotRewardId: [1], isBuyId: [], hasRewardId: [3], leftIdTimes: "1_0,2_2,3_1,4_0,5_1" };
  answers[code.SUPER_GIFTS_WEEK_INFO_C] = info;
  const flag = redNewType.activity304;
  // Both the flag and the red dot are switched on beforehand, so the later check proves that the
  // page clears them.
  MyData.redInfoNew = { [flag]: 1 };
  RedMgr.updateValue("V_ACTIVE_304", true);
  await openPage(window, 19, 304);
  const pages = [0, 1, 2, 3].map((place) => {
    return control<{ pages: { recive: string } }>(window, `viewStack/itemList/${place}`).pages.recive;
  });
  // Packs 1 and 4 have nothing left. Pack 3 also has one left, but being paid for takes precedence
  // over being open.
  expect(pages).toEqual(["soldOut", "open", "paid", "soldOut"]);
  const packs = control<List>(window, "viewStack/itemList").data as Pack[];
  expect(packs.filter(({ isRecommended }) => isRecommended).map(({ id }) => id)).toEqual([2]);
  expect(textOf(window, "timeTxt")).toContain("4天17小时");
  // No free pack is left
  expect([flag in MyData.redInfoNew, RedMgr.getTips("V_ACTIVE_304")]).toEqual([false, false]);
  tap(window, "viewStack/itemList/1/buyBtn");
  expect(order).toHaveBeenCalledExactlyOnceWith("30402", 30, "招募周礼包");
  // Forgets the requests made while opening, so that only those caused by the claim are compared.
  request.mockClear();
  tap(window, "viewStack/itemList/2/getBtn");
  // The claim is followed by a new request for the page's data, in this order.
  expect(request.mock.calls.map(([id]) => Number(id))).toEqual([
    code.SUPER_GIFTS_WEEK_REWARD_C,
    code.SUPER_GIFTS_WEEK_INFO_C,
  ]);
});

test("Packs without a request of their own follow the player's record", async () => {
  const window = "ActivitySuperDisCountView";
  ActivityService.instance.updateActivity(105, { ...iconInfo.rows.find(({ id }) => id === 105)! });
  MyData.user.json.limitActivity = { packs: { 1: 1 } };
  await openPage(window, 105, 105);
  const packs = () => control<List>(window, "viewStack/itemList").data as Pack[];
  const left = () => packs().map((pack) => pack.left);
  // Pack 1 was bought once and has one purchase left, so its limit is two. The second purchase
  // below brings it to 0.
  expect(left()).toEqual([1, 2, 2]);
  MyData.user.json.limitActivity = { packs: { 1: 2 } };
  // Changing the record alone does not redraw the page; this event does.
  EventMgr.dispatch(GameEvent.limitActivityDataResult);
  await passTime(60);
  const first = control<{ pages: { recive: string } }>(window, "viewStack/itemList/0");
  expect([left(), first.pages.recive]).toEqual([[0, 2, 2], "soldOut"]);
});

test("Payment days are shown in their goals, and shared gifts depend on what others buy", async () => {
  const window = "ActivityMainView";
  answers[code.ACTIVITY_RECHARGE_DAY_INFO_C] = { rechargeDay: 3, getAwardIds: [1, 2] };
  await openPage(window, 29, 311);
  const goals = control<List>(window, "viewStack/itemList").data as Goal[];
  // Takes the goals for 2, 3 and 4 days. With 3 days paid, the first is taken, the second is
  // reached but not taken, and the third is still short.
  expect(goals.slice(1, 4).map(({ title, isTaken }) => [title, isTaken])).toEqual([
    ["累计充值(2/2)天", true],
    ["累计充值(3/3)天", false],
    ["累计充值(3/4)天", false],
  ]);

  // The goal for 3 days can be claimed, which is enough for a red dot.
  expect(RedMgr.getTips("V_ACTIVE_311")).toBe(true);

  await closeWindows();
  const info = { freeAwardIds: [1], highAwardIds: [], buyNum: 5, isBuy: 0 };
  answers[code.ACTIVITY_212_INFO] = info;
  await openPage(window, 54, 212);
  const states = () =>
    [0, 1].map(
      (place) => control<{ pages: { state: string } }>(window, `viewStack/itemList/${place}`).pages.state,
    );
  // The free gift is already taken, and the other one waits because 5 purchases by others are too
  // few.
  expect([states(), RedMgr.getTips("V_ACTIVE_212")]).toEqual([["taken", "waits"], false]);
  // One more purchase and the player's own order open both gifts, although the id of the free one
  // stays in freeAwardIds.
  MyData.Activity212info = { ...info, buyNum: 6, isBuy: 1 };
  EventMgr.dispatch(code.ACTIVITY_212_INFO);
  await passTime(60);
  expect([states(), RedMgr.getTips("V_ACTIVE_212")]).toEqual([["open", "open"], true]);
});

test("The daily recharge reward shows how much is missing", async () => {
  const recharge = { seriesID: 2, dailyPay: 1200, dailyPayReward: 0, seriesDailyPayDay: 2 };
  MyData.user.json.recharge = { ...recharge, seriesDailyPayBeginTime: start - 86_400 };
  FairyGUI.open("DailyFirstRechargeView");
  await passTime(400);
  const window = "DailyFirstRechargeView";
  expect([textOf(window, "goldTxt"), textOf(window, "progressTxt")]).toEqual([
    "今日再充180金条即可领取",
    "2/5",
  ]);
  expect(control<List>(window, "dayList").children).toHaveLength(2);
  // The payment now reaches the goal that was 180 gold bars away, so the button can claim the
  // reward.
  MyData.user.json.recharge.dailyPay = 3000;
  EventMgr.dispatch("rechargeDataResult");
  await passTime(60);
  tap(window, "getBtn");
  // The mock is not cleared after opening, so this also demands that opening the window sends no
  // request.
  expect(request).toHaveBeenCalledOnce();
});

test("When a pack's offer ends, the next one is shown; after the last one, the dialog closes", async () => {
  const window = "LimitGiftActivityView";
  const conditionData = [
    { conditionGiftId: 1, endTime: start + 3 },
    { conditionGiftId: 2, endTime: start + 6 },
  ];
  // The offers end 3 and 6 seconds after the start.
  LimitGiftService.instance.updateGiftData({ conditionData, value: 0 });
  FairyGUI.open(window);
  await passTime(500);
  expect(textOf(window, "nameTxt")).toBe("5星养成礼包");
  // About 3.5 seconds have now passed, so the first offer is over and the second still runs.
  await passTime(3000);
  expect(textOf(window, "nameTxt")).toBe("6星养成礼包");
  await passTime(3500);
  // After about 7 seconds both offers have ended, each with its own notice.
  expect([FairyGUI.isOpenUI(window), told.mock.calls]).toEqual([false, [["礼包已过期"], ["礼包已过期"]]]);
});
