/*
 * Checks how rewards become cells, how the windows that show them follow one another, and how
 * experience and new levels are displayed. One stage serves the whole run, while the player's data
 * and the mocks are renewed for each test. The window tests open a window through `FairyGUI`, let
 * time pass, then read its fields or tap the stage. Listeners in `EventMgr` are not cleared by the
 * hooks, so a test that adds one removes it at its end.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { playerLv } from "#assets/tables/playerLv.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { Stage } from "#engine/Stage.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { BagService, type DropRecord } from "#services/items/BagService.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime } from "#tests/useLayouts.ts";
import { GainitemData } from "./GainitemData.ts";
import { GainitemView } from "./GainitemView.ts";
import { HookGainitemView } from "./HookGainitemView.ts";
import { PlayerUpgradView } from "./PlayerUpgradView.ts";
import { cellsOf } from "./rewardCells.ts";
import * as titles from "./titles.ts";

let stage: Stage;

beforeAll(async () => {
  stage = await useGame("GainitemView");
});
// The user is a new object for each test, because tests below write other levels and experience
// into it.
beforeEach(() => {
  vi.spyOn(SoundMgr.inst, "playSound").mockImplementation(() => undefined as never);
  vi.spyOn(titles, "playTitle").mockImplementation(() => {});
  MyData.user = Object.assign(new UserData(), { level: 10, exp: 300, vip: 0, head: 10101, json: {} });
});
afterEach(() => void vi.restoreAllMocks());

function tapOnce(): void {
  stage.touches.begin(320, 1100);
  stage.touches.end(320, 1100);
}

/**
 * The wait comes first because a tap right after opening does not close a reward window, as the
 * test with several rewards shows.
 */
async function tapAside(): Promise<void> {
  await passTime(800);
  tapOnce();
  await passTime();
}

/**
 * A cell becomes a pair of id and count. Only marked cells get "month" as a third element, so that
 * plain ones can be compared as pairs.
 */
const shownIds = (rewards: Parameters<typeof cellsOf>[0]) =>
  cellsOf(rewards).map(({ itemID, count, isMonth }) => [itemID, count, ...(isMonth ? ["month"] : [])]);

test("Rewards given as counts are sorted by value, lists keep their order, and each hero gets a cell", () => {
  const things = {
    10000: { 1001: 50 },
    30000: { 2004: 7, 20005: 3, 20006: 1 },
    60000: { 10_511: 1 },
  };
  // The count does not decide the order: 2004 with 7 comes after 20005 with 3, and the single
  // 10511 comes first.
  expect(shownIds(things)).toEqual([
    [10_511, 1],
    [20_006, 1],
    [1001, 50],
    [20_005, 3],
    [2004, 7],
  ]);
  const list = [
    { type: 1, id: 2004, num: 5 },
    { type: 2, id: 10_405, num: 3 },
  ];
  // Three of 10405 become three cells of one each, while five of 2004 stay together in one cell.
  expect(shownIds(list)).toEqual([[2004, 5], ...Array(3).fill([10_405, 1])]);
  // Both parts are sorted as one list, yet 2004 keeps two cells, 5 and 1, since only the things
  // from part 2 carry the month mark.
  const bonus = { dropType: 3 as const, 1: { 30000: { 2004: 5 } }, 2: { 30000: { 2004: 1, 20_006: 1 } } };
  expect(shownIds(bonus)).toEqual([
    [20_006, 1, "month"],
    [2004, 5],
    [2004, 1, "month"],
  ]);
  expect(cellsOf(null)).toEqual([]);
});

test("An item that appears twice in a reward is added up", () => {
  const gained = (ItemId: number, ItemCount: number) => ({ ItemType: 30000, ItemId, ItemCount });
  const rewards = [gained(2004, 5), gained(20_005, 1), gained(2004, 7)];
  // The two entries of 2004 give 5 + 7 = 12, although another item stands between them.
  expect(dropOf(rewards as never)).toEqual({ 30000: { 2004: 12, 20005: 1 } });
});

test("Several rewards at once are shown one after another, and the closing event comes once at the end", async () => {
  const told = vi.fn();
  // `told` is passed twice: as the callback, and as the key by which `removeEvents` finds the
  // listener at the end.
  EventMgr.addEventListener(GameEvent.CLOSE_GAIN_VIEW, told, told);
  const push = (id: number) =>
    BagService.instance.onDrop({ dropType: 0, 30000: { [id]: 1 } } as unknown as DropRecord);
  FairyGUI.open(["GainitemView", { 30000: { 2004: 1 } }]);
  // While the window loads, two more come.
  for (const id of [20_005, 20_006]) push(id);
  await passTime();
  const seen: number[] = [];
  // Each pass closes one window and the next pass finds its successor. The loop ends when no such
  // window is open any more.
  for (let window: GainitemView; (window = FairyGUI.getOpenUI("GainitemView")[0] as GainitemView);) {
    seen.push(window.list.data[0].itemID);
    expect(told).not.toHaveBeenCalled();
    // An impatient player taps before all rewards are visible.
    tapOnce();
    // The early tap must leave the same window open. Only the second tap, after another 800,
    // closes it.
    await passTime(100);
    expect(FairyGUI.getOpenUI("GainitemView")[0]).toBe(window);
    await passTime(800);
    tapOnce();
    // A screen shows gains of its own while the first window closes.
    if (seen.length === 1) FairyGUI.open(["GainitemView", { 30000: { 20_011: 1 } }]);
    await passTime();
  }
  // 20011 was opened while the first window closed, and it comes before 20005 and 20006, which had
  // been waiting since the start.
  expect([seen, told.mock.calls.length, BagService.instance.isOpenGaintView]).toEqual([
    [2004, 20_011, 20_005, 20_006],
    1,
    false,
  ]);
  EventMgr.removeEvents(told);
});

test("After a draw on the black market, the player can draw again from the result window", async () => {
  const again = vi.fn();
  EventMgr.addEventListener(GameEvent.HEISHIAGAIN, ({ params }) => again(params), again);
  // The last two arguments, 2 and 10, come back as the parameters of the event when the button is
  // clicked.
  FairyGUI.open(["GainitemView", [{ type: 1, id: 2004, num: 1 }], 1, 2, 10]);
  await passTime();
  const [window] = FairyGUI.getOpenUI("GainitemView") as GainitemView[];
  expect([window!.btnAgain.visible, window!.btnAgain.title]).toEqual([true, "再抽十次"]);
  FairyGUI.click(window!.btnAgain);
  await passTime();
  // The nesting is calls, then arguments, then the value: one call with one argument, which is the
  // array `[2, 10]`.
  expect([again.mock.calls, FairyGUI.isOpenUI("GainitemView")]).toEqual([[[[2, 10]]], false]);
  EventMgr.removeEvents(again);
});

test("Experience from idle income fills the bar level by level", async () => {
  const data = GainitemData.instance;
  // The first row belongs to level 1, so a level is found at its number minus one.
  const needed = (level: number) => playerLv.rows[level - 1]!.exp;
  data.setOldData(10, 300);
  // A segment holds where the bar starts, where it ends, and its maximum. Here 300 + 50 stays
  // within level 10.
  expect(data.getExpArr(50)).toEqual([[300, 350, needed(10)]]);
  // This is the rest of level 10, the whole of level 11, and 25 more. The user is then set to the
  // matching result, level 12 with 25.
  const gain = needed(10) - 300 + needed(11) + 25;
  Object.assign(MyData.user, { level: 12, exp: 25 });
  const segments = data.getExpArr(gain);
  expect(segments).toEqual([
    [300, needed(10), needed(10)],
    [0, needed(11), needed(11)],
    [0, 25, needed(12)],
  ]);

  FairyGUI.open(["HookGainitemView", { 10000: { 1004: gain, 1002: 99.7 } }]);
  await passTime(600);
  const [window] = FairyGUI.getOpenUI("HookGainitemView") as HookGainitemView[];
  // After 600 the bar is in its second segment, and after 1000 more it rests in the last one.
  expect(window!.expPro.max).toBe(needed(11));
  await passTime(1000);
  expect([window!.expPro.value, window!.expPro.max]).toEqual([25, needed(12)]);
  expect(window!.list.data.map((cell: { count: number }) => cell.count)).toContain(99);
  await tapAside();
  expect(FairyGUI.isOpenUI("HookGainitemView")).toBe(false);
});

test("The level-up window shows the rewards of all new levels and what unlocks next", async () => {
  const show = async (from: number, to: number) => {
    MyData.oldLv = from;
    MyData.user.level = to;
    FairyGUI.open("PlayerUpgradView");
    await passTime();
    const [window] = FairyGUI.getOpenUI("PlayerUpgradView") as PlayerUpgradView[];
    const { item: cell, oldLv, curLv, ui } = window!;
    // This is read while the window is still open. `MyData.oldLv` is expected to have moved up to
    // the new level by then.
    const seen = [oldLv.text, curLv.text, cell.data!.count, ui!.getController("type")!.page, MyData.oldLv];
    await tapAside();
    return seen;
  };
  // Indexes 10 to 12 are levels 11, 12 and 13: the levels reached, without the one the player
  // started from.
  const bars = playerLv.rows.slice(10, 13).reduce((sum, { zs }) => sum + zs, 0);
  expect(await show(10, 13)).toEqual(["10", "13", bars, "next", 13]);
  expect((await show(149, 150))[3]).toBe("last");
  expect(FairyGUI.isOpenUI("PlayerUpgradView")).toBe(false);
});
