/*
 * Runs the offer code against mocked popups and small made-up tables, and checks when an offer
 * opens, what a countdown shows and which requests go out. Time moves only when a test steps the
 * frames, and timers and server time follow it. The setup lines run once, while the state in
 * `MyData` and the packs of `LimitGiftService` start afresh before each test. Popups are caught at
 * `NoticeService`, so no window is really opened.
 */
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { MonthlyCardType } from "#declarations/shops.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { pretend } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import * as tutorial from "#home/navigation/tutorial.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { ActivityService } from "../ActivityService.ts";
import { dailyGift, dayOfGift, endOfType } from "./limitedGifts.ts";
import { LimitGiftService } from "./LimitGiftService.ts";
import { isCardRunning, offerFirstRecharge } from "./payments.ts";

const now = 1_700_000_000;
/**
 * One mock stands in for both `popup` and `popupEach`, so a test sees all popups in one list,
 * whichever method opened them.
 */
const popup = vi.fn<NoticeService["popupEach"]>(() => 1);
vi.spyOn(NoticeService.prototype, "popup").mockImplementation(popup);
vi.spyOn(NoticeService.prototype, "popupEach").mockImplementation(popup);
const isInTutorial = vi.spyOn(tutorial, "isInTutorial").mockReturnValue(false);
const counted = vi.spyOn(net, "windowOPenData").mockReturnValue();
/**
 * Goes in steps of 100 ms rather than one jump, so that a timer which starts during the wait can
 * still run out within it.
 */
const wait = (milliseconds: number) => {
  for (let left = milliseconds; left > 0; left -= 100) frames.step(100);
};

services.setup();
for (const name of ["LimitGift2ActivityView", "FirstRechargeView"]) register(name, class {});
const table = (name: string, rows: object[]) => ({ name, keys: ["id"], rows }) as never;
useTables(
  table("activityLimitGift", [
    { id: 1, type: 29, time: 1000 },
    { id: 2, type: 29, time: 1000 },
    { id: 3, type: 29, time: 1000 },
    { id: 301, type: 30, time: 1000 },
  ]),
  table("common", [{ id: 31702, common: [300, 500, 600] }]),
  table("activityLimitGift2", [
    { id: 2, time: 500 },
    { id: 3, time: 500 },
  ]),
);

beforeEach(() => {
  // `mockClear` forgets the calls but keeps the return values set above.
  for (const spy of [popup, counted]) spy.mockClear();
  pretend({ runtime: "web", system: "Android" });
  frames.step(0);
  // Both login times are set together, so that server time starts at `now` again, however far
  // earlier tests have moved the frames.
  Object.assign(MyData, { loginServerTime: now, loginClientTime: frames.now, curServerTime: 0 });
  MyData.user = Object.assign(new UserData(), { loginDays: 3, json: {} });
  Object.assign(LimitGiftService.instance, { giftsData: {}, laterGift: 0 });
});
afterAll(() => void (MyData.user = null!));

/**
 * `left` counts seconds from `now`; with 0 the offer is already over, as the end itself no longer
 * counts as open.
 */
const offer = (conditionGiftId: number, left: number) => ({ conditionGiftId, endTime: now + left });
const push = (value: number, ...conditionData: ReturnType<typeof offer>[]) =>
  LimitGiftService.instance.updateGiftData({ conditionData, value });

test("A new pack opens after a short delay, waits for draws to end, and stays closed in the tutorial", () => {
  const service = LimitGiftService.instance;
  // With `value` 0 the packs are stored without a popup. Pack 2 is dropped at once, so one pack
  // remains.
  push(0, offer(1, 60), offer(2, 0));
  wait(4000);
  expect([service.giftCount, service.endTime, popup.mock.calls.length]).toEqual([1, now + 60, 0]);
  push(1, offer(3, 600));
  // The delay is 3000 ms: nothing may open after 2800, but the window must be there after 3200.
  wait(2800);
  expect(popup).not.toHaveBeenCalled();
  wait(400);
  expect(popup).toHaveBeenCalledExactlyOnceWith("LimitGift2ActivityView", 3);

  const isDrawing = vi.spyOn(NoticeService.instance, "holdsNews").mockReturnValue(true);
  // Only one later offer is remembered, so 5 replaces 4.
  push(1, offer(4, 600), offer(5, 600));
  wait(4000);
  expect(popup).toHaveBeenCalledTimes(1);
  isDrawing.mockReturnValue(false);
  service.openLaterGift();
  expect(popup).toHaveBeenLastCalledWith("LimitGift2ActivityView", 5);

  isInTutorial.mockReturnValueOnce(true);
  push(1, offer(6, 600));
  // More than 60 seconds have now passed since the start, so `getGiftsData` removes pack 1. Pack 6
  // is stored in spite of the tutorial, but not shown.
  wait(60_000);
  expect([popup.mock.calls.length, Object.keys(service.getGiftsData())]).toEqual([2, ["3", "4", "5", "6"]]);
  pretend({ system: "iOS" });
  // Elsewhere this empty push would clear the packs; on iOS it returns before that, so all four
  // stay.
  push(0);
  expect(service.giftCount).toBe(4);
});

test("The first recharge is offered twice at most, and never after a payment", () => {
  const paid = { rechargeNum: 6, fristRechargeData: [], awardIds: [] };
  // Each row has one reason to refuse: two offers already shown, or a payment made.
  for (const [shown, state] of [
    [2, undefined],
    [0, paid],
  ] as const) {
    MyData.user.json.windowsNumData = { 1: shown };
    offerFirstRecharge(state);
    wait(1500);
  }
  expect(popup).not.toHaveBeenCalled();
  MyData.user.json.windowsNumData = { 1: 1 };
  offerFirstRecharge(undefined);
  wait(1500);
  // The second offer is reported as number 2, which is the stored 1 plus the new one.
  expect([popup.mock.calls, counted.mock.calls]).toEqual([[["FirstRechargeView"]], [[1, 2]]]);
});

test("The countdown of limited gifts shows the first one to end, and a month card lasts 30 days", () => {
  const bought = { bt: now - 990, buyCount: 1, canBuyCount: 1 };
  const left = (age: number) => ({ bt: now - age, buyCount: 0, canBuyCount: 1 });
  MyData.user.json.limitPackage = {
    buyMap: { 1: left(900), 2: left(960), 3: bought },
    buyMap2: { 2: left(100) },
  };
  // Gifts 1 and 2 have 100 and 40 seconds left, so 40 wins. Gift 3 would end after 10 but is
  // bought and does not count. Kind 28 has no gifts and gives 0.
  expect([endOfType(29).left(), endOfType(28).left()]).toEqual([40, 0]);
  // The gift of day 2 is still open on login day 3: 500 seconds less the 100 that have passed.
  expect([dayOfGift(), dailyGift.left()]).toEqual([2, 400]);
  MyData.user.json.limitPackage!.buyMap2![2]!.buyCount = 1;
  expect([dayOfGift(), dailyGift.left()]).toEqual([3, -1]);

  // The present time is 06:13:20 on 15 November 2023 in UTC+8.
  MyData.user.json.monthCard = {
    smallCardBeginDate: "2023-10-16 07:00:00",
    bigCardBeginDate: "2023-10-16 06:00:00",
  };
  // Thirty days before the present time is 06:13:20 on 16 October. The normal card began after
  // that and still runs; the super card began 13 minutes too early.
  expect([MonthlyCardType.normal, MonthlyCardType.super].map(isCardRunning)).toEqual([true, false]);
});

test("Older limited gifts are requested once, and shown again shortly before they end", () => {
  const service = ActivityService.instance;
  const request = vi.spyOn(MyClient.inst, "rpc").mockReturnValue(0 as never);
  // `splice(0)` also empties the list, so each call returns just the requests since the last one.
  const asked = () =>
    request.mock.calls.splice(0).map(([id, values]) => [id, (values as { kind: number }).kind]);
  const claim = NetConst.GW_CLIENT_SMALL_CLAIM;
  MyData.beginTime = now - 3.5 * 86_400;
  // The older windows open only while `LimitGiftService` holds a pack, so one has to last through
  // the whole test.
  push(0, offer(7, 6000));

  service.checkLimitTime();
  // The second call finds the timer of the first one running and adds none.
  service.checkLimitTime();
  wait(299_000);
  expect(asked()).toEqual([]);
  wait(2000);
  expect(asked()).toEqual([[claim, 4]]);
  EventMgr.dispatch(GameEvent.GET_LIMITGIFT_2, 3);
  EventMgr.dispatch(GameEvent.GET_LIMITGIFT, 1);
  wait(200);
  expect(popup.mock.calls).toEqual([
    ["LimitGift2ActivityView", 7],
    ["LimitGiftActivityView", 29],
  ]);

  popup.mockClear();
  const begin = MyData.serverTime;
  // The start is chosen so that `left` seconds of the 500 remain. Only 300 is in the table's list,
  // so the count rises once.
  const reminders = [301, 300, 299].map((left) => {
    MyData.user.json.limitPackage = {
      buyMap2: { 3: { bt: begin + left - 500, buyCount: 0, canBuyCount: 1 } },
    };
    service.checkReduceLimit2Time();
    return popup.mock.calls.length;
  });
  expect(reminders).toEqual([0, 1, 1]);
  // Must not send a request, because day 3 is already in `buyMap2`. The last check on `asked`
  // covers this too.
  service.dispatLimitGift2();

  // An offer made just now blocks a new one for the day; one made a day ago does not.
  for (const age of [0, 86_400]) {
    MyData.user.json.limitPackage = { buyMap: { 301: { bt: begin - age, buyCount: 0, canBuyCount: 1 } } };
    service.checkBrakvaneRecruitGift();
  }
  expect(asked()).toEqual([[claim, 1]]);
  request.mockRestore();
});
