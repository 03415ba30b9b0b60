/*
 * Checks the result of a fight on two levels. The first tests call the pure functions for best
 * hero, damage rows and reward formats with small hand-made reports. The others open the tower's
 * result window in a running game, let time pass and watch buttons, closing and taps. Those depend
 * on the shared setup hooks and on `openTower`.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import type { BattleReport, ReportUnit } from "#declarations/BattleReport.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Shape } from "#engine/Shape.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { passTime } from "#tests/useLayouts.ts";
import { FightSettlementExpCopyView_Tower } from "./FightSettlementExpCopyView.ts";
import type { FightSettlementParams } from "./records.ts";
import { itemsOf } from "./rewardItems.ts";
import { bestOf, rowsOf } from "./teams.ts";

/**
 * `pos` is the slot, which is also the key of the damage in `hurtMap1`.
 */
const unit = (pos: number) => ({ heroID: 10_303, pos, level: 1, race: 1, hp: 1, hpMax: 1, power: 0 });
const reportOf = (
  hurtMap1: Record<string, number>,
  units: ReportUnit[] = [unit(0), unit(3)],
): BattleReport => ({
  roleArr1: units,
  roleArr2: [],
  eventArr: [],
  winTeamID: 1,
  hurtMap1,
});

// Each row expects slot, damage and percentage, rounded down: 2 of 3 gives 66. In the last row
// slot 5 leads but has no unit, so slot 0 stands in with its own 10 of 40, which is 25 percent.
test.each([
  ["the most damage", reportOf({ 0: 100, 3: 300 }), [3, 300, 75]],
  ["the lower slot of equals", reportOf({ 0: 50, 3: 50 }), [0, 50, 50]],
  ["the super weapon", reportOf({ 3: 1, 6: 2 }, [unit(3), unit(6)]), [6, 2, 66]],
  ["the first where nobody hurt", reportOf({}), [0, 0, 0]],
  ["the first for a slot that nobody holds", reportOf({ 0: 10, 5: 30 }), [0, 10, 25]],
])("The best hero of a fight: %s", (_, report, expected) => {
  const { unit: best, hurt, share } = bestOf(report);
  expect([best?.pos, hurt, share]).toEqual(expected);
});

test("Damage statistics leave out the super weapon and compare each hero with the whole side", () => {
  const rows = rowsOf([unit(0), unit(6)], { 0: 30, 2: 10, 6: 500 }, true);
  // Slot 6 is dropped before the sum, so the total is 30 + 10 = 40 and not 540. Slot 2 has no
  // unit: its damage still counts, but its row has no card.
  expect(rows.map(({ value, max, mvp, card }) => [value, max, mvp, card?.defId])).toEqual([
    [30, 40, true, 10_303],
    [10, 40, false, undefined],
  ]);
  expect(rowsOf([unit(0)], { 0: 30 }, false)[0]!.mvp).toBe(false);
  // The largest value is 0 here, and a row needs more than 0 to be marked as best.
  expect(rowsOf([unit(0)], { 0: 0 }, true)[0]!.mvp, "nobody hurt").toBe(false);
});

test("The result window shows rewards in every format in which fights send them", () => {
  const gold = { type: 10_000, itemID: 1001, count: 5 };
  expect(itemsOf({ 10_000: { 1001: 5 } })).toEqual([gold]);
  expect(itemsOf({ ShowItems: [{ ItemType: 10_000, ItemId: 1001, ItemCount: 5 }] })).toEqual([gold]);
  // Only some fields are compared, because `cellsOf` builds these cells and may add to them.
  expect(itemsOf([{ type: 1, id: 2004, num: 3 }])).toMatchObject([{ itemID: 2004, count: 3 }]);
  expect([itemsOf(null), itemsOf({}), itemsOf([])]).toEqual([[], [], []]);
});

beforeAll(async () => {
  await useGame("FightSettlement");
});
// The spies are set anew for each test, since `restoreAllMocks` removes them after each one.
beforeEach(() => {
  vi.spyOn(SoundMgr.inst, "playSound").mockImplementation(() => undefined as never);
  vi.spyOn(DBGraphRender.prototype, "load").mockImplementation(() => {});
  MyData.user = Object.assign(new UserData(), { level: 10, exp: 300, head: 10_101, json: {} });
});
afterEach(() => void vi.restoreAllMocks());

const tower = 202;

/**
 * Fields in `more` replace the defaults, which describe a won fight. The window is looked up only
 * after time has passed, so that it has had the chance to open.
 */
async function openTower(
  more: Partial<FightSettlementParams>,
  time?: number,
): Promise<FightSettlementExpCopyView_Tower> {
  const params: FightSettlementParams = { isWin: true, report: reportOf({ 0: 1 }), type: tower, ...more };
  FairyGUI.open(["FightSettlementExpCopyView_Tower", params]);
  await passTime(time);
  return FairyGUI.getOpenUI("FightSettlementExpCopyView_Tower")[0] as FightSettlementExpCopyView_Tower;
}

test("A result button with a countdown presses itself once, and then the fight closes", async () => {
  const [goOn, left] = [vi.fn(), vi.fn()];
  EventMgr.addEventListener(GameEvent.fightCloseUI, left, left);
  const window = await openTower({ buttons: [{ title: "下一层", type: 1, time: 2, onClick: goOn }] });
  expect(window.frame.labelCountdown.visible).toBe(false);
  await passTime(1200);
  expect(goOn).not.toHaveBeenCalled();
  // The wait runs well past the two seconds, so a second press would show up in the count of
  // calls.
  await passTime(3000);
  expect([goOn.mock.calls.length, left.mock.calls.length]).toEqual([1, 1]);
  expect(FairyGUI.isOpenUI("FightSettlementExpCopyView_Tower")).toBe(false);
  EventMgr.removeEvents(left);
});

test("A result window that closes by itself does not press its button", async () => {
  const goOn = vi.fn();
  // The button has no `time`, so only the window's own timer can end this.
  await openTower({ autoCloseTime: 1, buttons: [{ title: "返回", type: 3, onClick: goOn }] });
  await passTime(3000);
  expect(FairyGUI.isOpenUI("FightSettlementExpCopyView_Tower")).toBe(false);
  expect(goOn).not.toHaveBeenCalled();
});

test("A tap right after the end of a fight does not press a button of the result yet", async () => {
  const goOn = vi.fn();
  // The two clicks enclose the moment at which buttons start to react: 300 ms after opening is too
  // early, 440 ms is late enough.
  const { frame } = await openTower({ buttons: [{ title: "返回", type: 3, onClick: goOn }] }, 300);
  const back = frame.listButton.cellAt(0)!;
  FairyGUI.click(back);
  expect(goOn).not.toHaveBeenCalled();
  await passTime(140);
  FairyGUI.click(back);
  expect(goOn).toHaveBeenCalledOnce();
});

test("After a tap has closed the result, a quick second tap does not reach the screen below", async () => {
  const window = await openTower({});
  const { stage, uiLayer2 } = MyGame.inst;
  // The shape stands for the screen below. At index 0 it lies under everything else in the layer,
  // and its size covers the tapped point.
  const coins = uiLayer2.addChildAt(new Shape(640, 1136), 0);
  const collect = vi.fn();
  coins.on("touchTap", collect);
  const tap = () => {
    stage!.touches.begin(320, 900);
    stage!.touches.end(320, 900);
  };
  tap();
  window.close();
  await passTime(200);
  // 200 ms after closing, the tap must still be swallowed; 400 ms later the same tap must arrive,
  // which shows that the block ends.
  tap();
  expect(collect).not.toHaveBeenCalled();
  await passTime(400);
  tap();
  expect(collect).toHaveBeenCalledOnce();
  coins.dispose();
});
