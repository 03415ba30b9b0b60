/*
 * Opens real activity windows against a replaced `MyClient.rpc` and checks what the player sees
 * while time passes. The replaced call answers from `fund`, which plays the server's memory, so a
 * claim shows up in the next answer. Before a test, the windows are closed and the player, the
 * clock and the list of running activities are set again. The tests then change
 * `MyData.limitActivity` or the replies and let the window's timer react.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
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
import "#social/share/ShareActivityPage.ts";
import "../ActivityMainView.ts";
import "../ActivitySuperDisCountView.ts";
import "../levelFund/ActivityLevelFundView.ts";
import "#shop/offers/MonthlyCardView.ts";

/**
 * In seconds, like the end times, which are written as offsets from it. The level fund ends at
 * start + 90_000, which is 25 hours later, hence the "1天" in the first test.
 */
const start = 1_700_000_000;
/** The server's record of the level fund. */
let fund: { isBuyId: boolean; isGotRewardId: number[] };
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");

beforeAll(async () => void (await useGame("ActivityTimeView", "ActivityWonderfulView")));
beforeEach(async () => {
  await closeWindows();
  // Four rewards are already taken, so at level 55 the list has claimed, claimable and unreached
  // goals at once.
  fund = { isBuyId: true, isGotRewardId: [1, 2, 3, 4] };
  request.mockReset().mockImplementation((id, values, reply) => {
    if (id === code.GROWN_FUND_REWARD_C) fund.isGotRewardId.push((values as { id: number }).id);
    // The page stores the answer it gets. Without the copy, a later push into `fund` would also
    // change that stored answer, and a page that never asked again could pass.
    const params = id === code.GROWN_FUND_INFO_C ? structuredClone(fund) : {};
    // Answers before `rpc` returns. Tests that need a later or a failed answer replace the
    // implementation.
    (reply as (event: object) => void)?.({ retCode: 0, params });
    return 0 as never;
  });
  told.mockReset().mockReturnValue(undefined as never);
  Object.assign(MyData, { beginDate: "2023-01-02 00:00:00", joinDate: "2023-01-02 00:00:00" });
  Object.assign(MyData, { loginServerTime: start, loginClientTime: frames.now, beginTime: start - 86_400 });
  MyData.user = Object.assign(new UserData(), { level: 55, genTime: start, json: {} });
  MyData.limitActivity = partly({ 302: { ActivityId: 302, LeftTime: start + 90_000 } });
  // The events come last, so that their listeners find the new player, clock and activities.
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  EventMgr.dispatch(GameEvent.ENTER_GAME);
});

async function openWindow(...target: [name: string, ...data: unknown[]]): Promise<Component> {
  FairyGUI.open(target);
  await passTime(600);
  return FairyGUI.getOpenUI(target[0])[0].ui!;
}
const textOf = (view: Component, name: string) => (view.child(name) as unknown as { text: string }).text;
/** 0 for a goal that is not reached, 1 if it can be claimed, 2 if it was claimed. */
const stateOf = (window: string, row: number) =>
  (FairyGUI.control(window, `viewStack/itemList/${row}`) as Component).getController("type")!.selectedIndex;
const tap = (window: string, path: string) => FairyGUI.click(FairyGUI.control(window, path)!);

test("A page shows the player's progress, and updates itself and its red dot after a claim", async () => {
  const window = "ActivitySuperDisCountView";
  const view = await openWindow(window);
  expect([textOf(view, "nameTxt"), textOf(view, "timeTxt")]).toEqual([
    "等级基金",
    expect.stringContaining("1天"),
  ]);
  expect([0, 3, 4, 5].map((row) => stateOf(window, row))).toEqual([2, 2, 1, 0]);
  expect(RedMgr.getTips("V_ACTIVE_302")).toBe(true);
  tap(window, "viewStack/itemList/4/reciveBtn");
  // The second tap comes after the answers, but before the frame that shows them.
  await new Promise((resolve) => setTimeout(resolve, 0));
  tap(window, "viewStack/itemList/4/reciveBtn");
  // `ActivityPage.claim` ignores a call that equals the claim it still holds. The answer alone
  // does not release that claim; `commitProperties` does, in the next frame.
  expect(request.mock.calls.filter(([id]) => id === code.GROWN_FUND_REWARD_C)).toHaveLength(1);
  await passTime(60);
  expect([stateOf(window, 4), RedMgr.getTips("V_ACTIVE_302")]).toEqual([2, false]);

  await closeWindows();
  await openWindow(window);
  // `fund` has kept the claim, so the new request on opening must agree with the stored answer.
  expect(stateOf(window, 4)).toBe(2);
});

test("A page whose request has failed stays hidden, and offers to try again", async () => {
  const answering = request.getMockImplementation()!;
  request.mockImplementation((id, values, reply, refused) => {
    // Only the question for the progress is refused. Other requests still get their usual answers.
    if (id !== code.GROWN_FUND_INFO_C) return answering(id, values, reply);
    // The refusal has to come later than the call: `showPage` listens for "answer" only after
    // `switchPage`, so a refusal during the switch would go unheard and the retry button would
    // stay hidden.
    queueMicrotask(() => (refused as (event: object) => void)({ retCode: 1 }));
    return 0 as never;
  });
  // With a stored answer, the page would be drawn and visible in spite of the refusal.
  MyData.Activity302info = null!;
  const window = "ActivitySuperDisCountView";
  await openWindow(window);
  // Looked up again at each call, so that the second check does not rely on an old object. The
  // parent of the buy button is the page itself.
  const page = () => FairyGUI.control(window, "viewStack/buyBtn")!.parent!;
  const shown = () => [page().visible, FairyGUI.control(window, "failure")!.visible];
  expect(shown()).toEqual([false, true]);
  request.mockImplementation(answering);
  // The button calls `refresh` on the open page. The successful answer then hides the failure
  // notice and makes the page visible.
  tap(window, "failure/btnGoto");
  await passTime(60);
  expect(shown()).toEqual([true, false]);
});

test.each([
  ["that ends", () => (MyData.limitActivity[302]!.LeftTime = start + 3)],
  [
    "that the server ends",
    () =>
      EventMgr.once(`${GameEvent.showUI}ActivitySuperDisCountView`, () => (MyData.limitActivity = {}), {}),
  ],
])("The window of an activity %s closes with a message", async (_, end) => {
  // Runs before the window opens. The second case therefore only registers a listener here, and
  // empties the list when the window is shown. The missing entry then counts as an end at 0, which
  // is long ago.
  end();
  await openWindow("ActivitySuperDisCountView");
  // An end at start + 3 is accepted only after two more seconds of patience, at about start + 5.
  // With the 600 ms of opening, this wait reaches start + 7.6.
  await passTime(7000);
  expect(FairyGUI.isOpenUI("ActivitySuperDisCountView")).toBe(false);
  expect(told).toHaveBeenCalledExactlyOnceWith("活动已到期");
});

test("The window stays open if its activity starts again within a second after its end", async () => {
  MyData.limitActivity[302]!.LeftTime = start + 3;
  await openWindow("ActivitySuperDisCountView");
  // Together with the opening, 4 seconds have passed: one second after the end, but still within
  // the patience of two. The later wait goes well beyond it, so a window that ignored the new end
  // would have closed.
  await passTime(3400);
  MyData.limitActivity = partly({ 302: { ActivityId: 302, LeftTime: start + 604_800 } });
  await passTime(4000);
  expect([FairyGUI.isOpenUI("ActivitySuperDisCountView"), told.mock.calls]).toEqual([true, []]);
});

test("A newly started activity gets its tab at once, and the open page stays", async () => {
  const window = "ActivitySuperDisCountView";
  const view = await openWindow(window);
  const tabs = () => (view.child("iconList") as unknown as { numItems: number }).numItems;
  const before = tabs();
  MyData.limitActivity = partly({
    ...MyData.limitActivity,
    307: { ActivityId: 307, LeftTime: start + 604_800 },
  });
  // Long enough for one tick of the window's timer, which compares the tabs once a second.
  await passTime(1200);
  expect([before, tabs(), textOf(view, "nameTxt")]).toEqual([1, 2, "等级基金"]);
});

test("An activity with a page of its own appears in the window of its group", async () => {
  const view = await openWindow("ActivityMainView", "210");
  expect(textOf(view, "nameTxt")).toBe("分享有礼");
  expect(FairyGUI.control("ActivityMainView", "viewStack/btnShare")).toBeDefined();
  // On this event, the base class ActivityWindow closes itself. This window has to stay open.
  EventMgr.dispatch(GameEvent.NON_RECHARGE_CLOSE);
  await passTime();
  expect(FairyGUI.isOpenUI("ActivityMainView")).toBe(true);
});

test("A window that is opened again for another activity shows that one", async () => {
  const window = "ActivitySuperDisCountView";
  const view = await openWindow(window, "210");
  expect([textOf(view, "nameTxt"), FairyGUI.control(window, "viewStack/btnShare") !== undefined]).toEqual([
    "分享有礼",
    true,
  ]);
  // Without an id, `wanted` becomes 0. No tab matches, so the index −1 is raised to 0 and the
  // first tab opens.
  await openWindow(window);
  expect([textOf(view, "nameTxt"), FairyGUI.control(window, "viewStack/buyBtn") !== undefined]).toEqual([
    "等级基金",
    true,
  ]);
  // Even with no limited activity running, the wanted id is looked up in `iconInfo` and gets its
  // tab.
  MyData.limitActivity = {};
  await openWindow(window, "210");
  expect(FairyGUI.control(window, "viewStack/btnShare")).toBeDefined();
});
