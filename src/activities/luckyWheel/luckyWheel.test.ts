/*
 * Plays the wheel through its real window with a faked server, bag and clock. The tests change
 * info, goodsId and tokens, which the fakes read at the moment of each call, and then look at the
 * requests sent, the notices and the reward window. beforeEach restores these values and opens the
 * page afresh, so the tests do not depend on their order.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { TipsFrameView } from "#home/dialogs/TipsFrameView.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GainitemView } from "#home/rewards/GainitemView.ts";
import type { Component } from "#kit/Component.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import "#home/bars/ResourceBarLayer.ts";
import { ActivityTimeMainView } from "../ActivityTimeMainView.ts";
import "./HappyTurn.ts";

const start = 1_700_000_000;
const items = Array.from({ length: 18 }, (_, index) => index + 1);
/**
 * The answer to the next request for the wheel's data; a test can replace it while the page is
 * open.
 */
let info: object;
/** The result of the next draw; undefined for a refusal. */
let goodsId: { id: number; num: number }[];
/**
 * The count reported for every item in the bag, gold bars included.
 */
let tokens: number;
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");

// The result is dropped with void, because vitest would treat a returned function as a clean-up
// step.
beforeAll(async () => void (await useGame("ActivityTimeView", "ActivityGroup", "GainitemView")));
beforeEach(async () => {
  await closeWindows();
  info = {
    items,
    hasGetAwardId: [],
    itemData: items.map((id) => ({ id, num: 0 })),
    dailyFreeTimes: 0,
    dailyLimit: 10,
  };
  [tokens, goodsId] = [20, [{ id: 1, num: 1 }]];
  told.mockReset().mockReturnValue(undefined as never);
  request.mockReset().mockImplementation((id, _values, reply, refused) => {
    // Without params the refusal callback is called. Both callbacks run inside the request itself,
    // so a tap has its answer before the next line of a test.
    const answer = (params?: object) =>
      params
        ? (reply as (event: object) => void)({ retCode: 0, params })
        : (refused as (event: object) => void)({ retCode: 1 });
    // The page gets a copy, so changes made to it cannot leak back into info.
    if (id === code.ACTIVITY_403_DRAWINFO) answer(structuredClone(info));
    if (id === code.ACTIVITY_403_DRAW)
      answer(goodsId.length ? { goodsId, dailyFreeTimes: 0, dailyLimit: 10 } : undefined);
    return 0 as never;
  });
  vi.spyOn(BagService.instance, "getItemCount").mockImplementation(() => tokens);
  Object.assign(MyData, {
    beginDate: "2023-01-02 00:00:00",
    loginServerTime: start,
    loginClientTime: frames.now,
  });
  MyData.user = Object.assign(new UserData(), { level: 55, genTime: start, json: {} });
  // The activity ends 90,000 seconds, or 25 hours, after the start, so it stays open during the
  // tests.
  MyData.limitActivity = partly({ 403: { ActivityId: 403, LeftTime: start + 90_000 } });
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  await openWindow(ActivityTimeMainView.name, 47);
});

const tap = (name: string) =>
  FairyGUI.click(FairyGUI.control(ActivityTimeMainView.name, `viewStack/${name}`)!);
/**
 * Counts requests sent, whether or not they were refused.
 */
const draws = () => request.mock.calls.filter(([id]) => id === code.ACTIVITY_403_DRAW).length;
const isSeen = () => FairyGUI.isOpenUI(GainitemView.name);
const isWon = () =>
  (FairyGUI.control(ActivityTimeMainView.name, "viewStack/turnItem1") as Component).getController("state")!
    .selectedIndex;

// Prize 1 needs 19 + 1 steps, or 1600 ms. At 1520 ms nothing may be revealed yet; at 1620 ms both
// the window and the grey state must be there. The second tap falls into the running draw and
// brings a notice, not a request.
test("The wheel's light makes a full turn, and the prize turns grey only when it gets there", async () => {
  tap("onceBtn");
  tap("tenBtn");
  await passTime(19 * 80);
  expect([draws(), isSeen(), isWon()]).toEqual([1, false, 0]);
  expect(told.mock.calls).toEqual([["正在抽奖"]]);
  await passTime(100);
  expect([isSeen(), isWon()]).toEqual([true, 1]);
});

test.each(["while the light runs", "before the server has answered"])(
  "A player who leaves the wheel %s still sees his prize",
  async (moment) => {
    // Taken before the mock is replaced, since the delayed answers still have to come from it.
    const answer = request.getMockImplementation()!;
    const answers: (() => void)[] = [];
    request.mockImplementation((...question) => void answers.push(() => answer(...question)) as never);
    // splice empties the queue, so the second call does not deliver an answer twice.
    const answerAll = () => answers.splice(0).forEach((call) => call());
    tap("onceBtn");
    if (moment.startsWith("while")) answerAll();
    await passTime(200);
    FairyGUI.close(ActivityTimeMainView.name);
    await passTime(200);
    answerAll();
    await passTime(100);
    expect([draws(), isSeen()]).toEqual([1, true]);
  },
);

// The empty list makes the first draw fail at once. The second tap follows directly, so it would
// send nothing if the refusal had left the wheel busy.
test("Several prizes are shown without waiting, and a refused draw does not block the wheel", async () => {
  goodsId = [];
  tap("tenBtn");
  goodsId = [2, 3].map((id) => ({ id, num: 5 }));
  tap("tenBtn");
  await passTime(100);
  expect([draws(), isSeen()]).toEqual([2, true]);
});

test("Gold bars replace missing tokens after a confirmation, up to the daily limit", async () => {
  tokens = 4;
  tap("tenBtn");
  await passTime(100);
  const [question] = FairyGUI.getOpenUI(TipsFrameView.name) as TipsFrameView[];
  // Nothing has been sent yet: the request waits for the confirmation.
  expect([draws(), question!.content.text]).toEqual([0, expect.stringContaining("600")]);
  FairyGUI.click(question!.btnConfirm);
  await passTime(100);
  expect(draws()).toBe(1);
  // One draw fewer than the ten that are needed, which is enough for a refusal.
  info = { ...info, dailyLimit: 9 };
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  // The confirmed draw brought a single prize, so its light runs for 1600 ms and has to finish
  // first.
  await passTime(2000);
  tap("tenBtn");
  expect([draws(), told.mock.calls]).toEqual([1, [["今日金条抽奖次数不足"]]]);
});
