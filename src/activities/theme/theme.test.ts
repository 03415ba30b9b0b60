/*
 * Tests the pages of the theme window through the real interface: activities and progress are put
 * into the services, controls are tapped by path, and requests are caught by a spy instead of
 * being sent. `run` starts an activity with its rules and `show` replaces the player's progress,
 * which redraws open pages. Time is moved on with `passTime`, so a test has to let it pass before
 * it looks at windows, cells or the light. The player and the spy are reset before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import type { Button } from "#kit/Button.ts";
import type { Component } from "#kit/Component.ts";
import type { List } from "#kit/List.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "#home/bars/ResourceBarLayer.ts";
import "#home/dialogs/ConfirmView.ts";
import "#home/rewards/GainitemView.ts";
import "../ActivityMainView.ts";
import { ActivityService } from "../ActivityService.ts";
import "./ActivityThemeMainView.ts";
import "./DailyGiftActivityView.ts";
import "./DropExchangeView.ts";
import "./ThemeDailyShopView.ts";
import "./ThemeLotteryView.ts";
import { ActivityThemeData } from "./ActivityThemeData.ts";

const start = 1_700_000_000;
const themeWindow = "ActivityThemeMainView";
/**
 * The spy is shared by the tests. Its reset return value of 0 means that a request stays
 * unanswered unless a test sets an implementation.
 */
const request = vi.spyOn(MyClient.inst, "rpc");

beforeAll(async () => void (await useGame("ActivityTimeView", "ActivityTheme", "GainitemView", "Shop")));
beforeEach(async () => {
  await closeWindows();
  request.mockReset().mockReturnValue(0 as never);
  // Pairing the server time with the current frame time makes the server's clock begin at `start`.
  Object.assign(MyData, { loginServerTime: start, loginClientTime: frames.now, limitActivity: {} });
  Object.assign(MyData, { beginDate: "2023-01-02 00:00:00", joinDate: "2023-01-02 00:00:00" });
  // The user must be in place before the event tells the services that the game was entered. VIP 0
  // is the starting level that the daily gifts test relies on.
  MyData.user = Object.assign(new UserData(), { level: 55, vip: 0, genTime: start, json: {}, jsonExt: {} });
  EventMgr.dispatch(GameEvent.ENTER_GAME);
});

/** Starts an activity, with some progress of the player. */
function run(id: number, conf: object, progress: object): void {
  // The activity began before the server's clock starts and ends 90000 seconds after it, which is
  // beyond the time that the tests let pass.
  const times = { beginTime: start - 100, endTime: start + 90_000 };
  ActivityService.instance.updateDynamicActivity({ id, conf, ...times });
  // The rules are stored before the event for the progress goes out, so that listeners find both.
  show(id, progress);
}
function show(id: number, progress: object): void {
  // The map is missing from the fresh user's data, so the first call in a test creates it.
  (MyData.user.json.dynamicActivity ??= {})[id] = progress;
  EventMgr.dispatch(GameEvent.ACTIVITY_DYNAMIC_UPDATE, String(id));
}
async function openPage(id: number): Promise<void> {
  FairyGUI.open([themeWindow, id]);
  // Gives the window time to open, as its controls are looked up right afterwards.
  await passTime(600);
}
/**
 * Paths begin below the window's `viewStack`, so tests name just the controls of the page. A
 * number in a path picks the row of a list.
 */
const control = (path: string) => FairyGUI.control(themeWindow, `viewStack/${path}`)!;
const tap = (path: string) => FairyGUI.click(control(path));
const textOf = (path: string) => (control(path) as unknown as { text: string }).text;

/**
 * The amount encodes place and level, so an expected number tells which prize was chosen: 32 is
 * place 3 at level 2.
 */
const prize = (pos: number, lv = 1) => ({ pos, lv, type: 1, reward: [30_000, 20_004, 10 * pos + lv] });
/**
 * The ring has 22 places with levels 1 and 2. The shop has a null entry and goods with a limit of
 * 0, so both cases are covered.
 */
const lottery = {
  common: { cost1: [30_000, 2101, 1], cost10: [30_000, 2101, 10], help: 313 },
  reward: Array.from({ length: 22 }, (_, index) => [prize(index + 1), prize(index + 1, 2)]).flat(),
  tentimes: [{ id: 2, reward: [30_000, 20_005, 1] }],
  shop: [
    { id: 1, goods: [30_000, 20_009, 1], cost: [30_000, 2100, 500], limit: 3 },
    null,
    { id: 3, goods: [30_000, 20_004, 2], cost: [30_000, 2100, 80], limit: 0 },
  ],
};
const drawn = (record: object) => ({ data: { themeDraw: record } });

test("The ring shows each prize at its level up to the first missing one, and the shop what is left", () => {
  run(313, lottery, drawn({ updateHole: { 2: 2, 3: 0 }, shopBuy: { 1: 3 } }));
  const counts = () => ActivityThemeData.getLotteryList().map(({ reward }) => reward[2]);
  // Place 2 is at level 2 and gives 22. Level 0 for place 3 counts as level 1 and gives 31.
  expect(counts().slice(0, 4)).toEqual([11, 22, 31, 41]);
  expect(counts()).toHaveLength(22);
  show(313, drawn({ updateHole: { 5: 3 } }));
  // Place 5 is set to level 3, for which there is no prize, so the list ends after four entries.
  expect(counts()).toEqual([11, 21, 31, 41]);
  show(313, drawn({ shopBuy: { 1: 3 } }));
  const [row] = ActivityThemeData.getShopData();
  // The bought-out goods have 0 left and are finished. The limit of 0 becomes 999, and the index 2
  // shows that the null entry still counts as a position.
  expect(row!.map(({ id, limit, isFinished, index }) => [id, limit, isFinished, index])).toEqual([
    [1, 0, 1, 0],
    [3, 999, 0, 2],
  ]);
});

test("A draw is requested once, and its result stays hidden until the light stops or the page closes", async () => {
  run(313, lottery, drawn({ dailyDrawCount: 0 }));
  const answers: (() => void)[] = [];
  // Each draw request adds two functions: its reply at an even index and its refusal at the next
  // one. Other requests are ignored, so the length of the array shows how many draws were
  // requested.
  request.mockImplementation((id, _values, reply, refused) => {
    if (id !== NetConst.GW_CLIENT_THEME_DRAW) return 0 as never;
    const params = { m_vecDrawHole: [3], m_jsonDrop: { 30_000: { 20_004: 31 } } };
    answers.push(() => (reply as (event: object) => void)({ retCode: 0, params }));
    answers.push(() => (refused as (event: object) => void)({ retCode: 3 }));
    return 0 as never;
  });
  await openPage(313);
  expect([textOf("btnOne/cost"), textOf("btnTen/cost")]).toEqual(["0", "10"]);
  tap("btnOne");
  tap("btnOne");
  // Two taps gave a single request, as the first was still pending.
  expect(answers).toHaveLength(2);
  // After a refusal, the player can draw again.
  answers[1]!();
  tap("btnOne");
  expect(answers).toHaveLength(4);
  // The new progress arrives before the reply and raises place 3 to level 2. Shown at once, it
  // would reveal the result.
  show(313, drawn({ dailyDrawCount: 1, updateHole: { 3: 2 } }));
  answers[2]!();
  await passTime(500);
  const third = () => (control("prizeList") as List).cellAt(2)!.data.reward[2];
  // While the light runs, the old prize 31 and the free price are still there and no reward window
  // is open.
  expect([third(), textOf("btnOne/cost"), FairyGUI.isOpenUI("GainitemView")]).toEqual([31, "0", false]);
  await passTime(5000);
  // After the light has stopped, the held-back update appears together with the rewards.
  expect([third(), textOf("btnOne/cost"), FairyGUI.isOpenUI("GainitemView")]).toEqual([32, "1", true]);

  FairyGUI.close("GainitemView");
  await passTime(600);
  tap("btnTen");
  answers[4]!();
  // The light needs 66 steps from place 3 back to place 3, so closing the window now interrupts
  // it. The rewards must still be shown.
  await passTime(200);
  FairyGUI.close(themeWindow);
  await passTime(600);
  expect(FairyGUI.isOpenUI("GainitemView")).toBe(true);
});

test("Daily gifts depend on the VIP level, and a used-up paid gift can be reset after a confirmation", async () => {
  // A score of 0 makes the gift free with a price of 0; another score gives a price of 6.
  const gift = (score: number) => ({ repeatTimes: 1, score, Price: score && 6, prize: [[10_000, 1001, 5]] });
  const conf = {
    common: { updateNum: 1 },
    lvLimit: { 1: { lvMin: 0, lvMax: 4, giftID: [1, 2] }, 2: { lvMin: 4, lvMax: 9, giftID: [3] } },
    gift: { 1: gift(0), 2: gift(31_202), 3: gift(0) },
    languageConfig: { gift: { 1: [29_120, 29_123], 2: [29_121, 29_124], 3: [29_120, 29_123] } },
  };
  run(312, conf, { data: { resetTimes: 0, repeatTimes: {} }, gift: {} });
  await openPage(312);
  const states = () =>
    (control("giftList") as List).data.map((_: unknown, row: number) => {
      const cell = (control("giftList") as List).cellAt(row) as unknown as Component;
      return cell.getController("state")!.page;
    });
  // VIP 0 falls into the first band with gifts 1 and 2. The free one is still open, which lights
  // the red dot.
  expect([states(), RedMgr.getTips("V_THMEM_312")]).toEqual([["free", "paid"], true]);
  tap("giftList/0/freeBtn");
  expect(request.mock.lastCall?.slice(0, 2)).toEqual([NetConst.GW_CLIENT_DAILY_GIFT_OPT, { m_nType: 1 }]);
  show(312, { data: { resetTimes: 0, repeatTimes: { 1: 1, 2: 2 } }, gift: {} });
  await passTime(60);
  // With the free gift taken the dot goes out. The paid gift counts as spent although its 2
  // purchases exceed the limit of 1.
  expect([states(), RedMgr.getTips("V_THMEM_312")]).toEqual([["taken", "spent"], false]);
  tap("giftList/1/resetBtn");
  // The reset is sent after the confirmation, so the dialog needs time to open before its button
  // is tapped.
  await passTime(600);
  FairyGUI.click(FairyGUI.control("ConfirmView", "btnConfirm")!);
  expect(request.mock.lastCall![1]).toEqual({ m_nType: 2 });
  // The level is set before `show`, because the event in it makes the page read the level again.
  // Level 4 belongs to the second band, since the upper end of a band is excluded, and this leaves
  // gift 3 alone.
  MyData.user.vip = 4;
  show(312, { data: { resetTimes: 1, repeatTimes: { 1: 1 } }, gift: {} });
  await passTime(60);
  expect(states()).toEqual(["free"]);
});

test("Exchanges that are used up move to the end of the list", async () => {
  const deal = (id: number, num2: number) => ({
    id,
    item1: 2201,
    num1: 5,
    item2: 2202,
    num2,
    gift: 20_004,
    giftNum: 1,
    limit: 2,
  });
  // With 7 of each coin, deal 1 can be paid with its 5, while deal 2 lacks one of its 8.
  vi.spyOn(BagService.instance, "getItemCount").mockReturnValue(7);
  run(
    318,
    { score: [2201, 2202], convert: [deal(1, 0), deal(2, 8)], jump: [904] },
    { data: { reward: { 1: 1 } } },
  );
  await openPage(318);
  const ids = () => (control("exchangeList") as List).data.map(({ config }: any) => config.id);
  // Deal 1 has a second price of 0, so its second coin is hidden. One of its two exchanges is
  // used, so it is still open and keeps its place.
  expect([ids(), control("exchangeList/0/item2").visible, control("exchangeList/1/item2").visible]).toEqual([
    [1, 2],
    false,
    true,
  ]);
  tap("exchangeList/0/btnExchange");
  expect(request.mock.lastCall![1]).toEqual({ m_nGiftId: 1, m_nNum: 1 });
  show(318, { data: { reward: { 1: 2 } } });
  await passTime(60);
  // The second exchange uses up deal 1. It moves behind deal 2, and its button, now in row 1, is
  // disabled.
  expect([ids(), (control("exchangeList/1/btnExchange") as Button).enabled]).toEqual([[2, 1], false]);
});

test("The theme window does not stay open when no theme is running", async () => {
  // Activities are kept in the service, so emptying its map removes those that earlier tests may
  // have started.
  ActivityService.instance.activityMap = {};
  await openPage(313);
  expect(FairyGUI.isOpenUI(themeWindow)).toBe(false);
});
