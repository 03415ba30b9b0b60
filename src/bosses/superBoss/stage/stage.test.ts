/*
 * Tests the windows of a super boss stage: the stage window with its fight and sweep button, the
 * window that sells action points, and the display of buffs before a fight. Each test starts with
 * a new user who has 6 action points and no recorded stages. A test changes that state or the
 * result of a spy, acts on the open window, and then checks its texts, the spied calls, the sent
 * requests or the collected toasts.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { FightService } from "#battle/fights/FightService.ts";
import "#bloodWeapons/weapons/BloodWeaponData.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { type Heard, hearRequests } from "#tests/hearRequests.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import { SuperBossData } from "../SuperBossData.ts";
import { SuperBossServices } from "../SuperBossServices.ts";
import type { SuperBossBuyPowerView } from "./purchases.ts";
import type { SuperBossBuffView } from "./SuperBossBuffView.ts";
import type { SuperCopyInfoView } from "./SuperCopyInfoView.ts";
import "./purchases.ts";
import "./SuperBossBuffView.ts";
import "./SuperCopyInfoView.ts";

const toasts: string[] = [];
/**
 * Looked up at each call, because `beforeEach` replaces the whole user. A constant would keep
 * pointing to the map info of an earlier one.
 */
const map = () => MyData.user.json.superBossMapInfo!;

beforeAll(async () => {
  await useGame("SuperBoss", "FightView");
});
beforeEach(() => {
  // Emptied in place, since the spy and the tests share this one array.
  toasts.length = 0;
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void toasts.push(text));
  const superBossMapInfo = { actionPower: 6, buyPower: 0, mapInfo: {}, rewardMap: {} };
  MyData.user = Object.assign(new UserData(), { vip: 0, json: { superBossMapInfo }, jsonExt: {} });
});
afterEach(async () => {
  await closeWindows();
  vi.restoreAllMocks();
});

test("A difficulty is fought until it is beaten and then swept, if attempts and action points are left", async () => {
  // Both services do nothing here, so challenge counts and action points change only where the
  // test changes them.
  const fight = vi.spyOn(FightService.instance, "superBossBattle").mockImplementation(() => {});
  const sweep = vi.spyOn(SuperBossServices.ins(), "sweepCopy").mockImplementation(() => {});
  const view = await openWindow<SuperCopyInfoView>("SuperCopyInfoView", { id: 1001, diff: 1 });
  expect([view.conditionList.numItems, view.battleBtn.title]).toEqual([2, "挑战"]);

  // Reports a result for stage 1001 as JSON text keyed by the stage id, then lets time pass so
  // that the window can redraw.
  const win = async (star: number, challengeCount: number) => {
    SuperBossData.updateItem(JSON.stringify({ 1001: { star, challengeCount, resetCount: 0 } }));
    await passTime();
  };
  // With 4 challenges counted, 1 is left, so the limit is 5. The stars turn the button from 挑战
  // into 扫荡.
  await win(2, 4);
  expect([view.battleBtn.title, view.countTxt.text]).toEqual(["扫荡", "剩余次数：1"]);
  FairyGUI.click(view.battleBtn);
  expect(sweep).toHaveBeenCalledExactlyOnceWith(1, 1, 1001, 2);

  // 5 points are too few, which gives the first toast. The points are still short when the fifth
  // challenge is counted, so the second toast also shows that attempts are checked before points.
  map().actionPower = 5;
  FairyGUI.click(view.battleBtn);
  await win(1, 5);
  FairyGUI.click(view.battleBtn);
  expect([toasts, view.pages.isReset, fight.mock.calls]).toEqual([["体力不足", "次数不足"], "yes", []]);

  // The next day
  Object.assign(map(), { actionPower: 6, mapInfo: { 1: { 1001: { star: 1, challengeCount: 0 } } } });
  // The map info was changed directly, without `updateItem`, so the window has to be told by hand.
  // It then shows 5 - 0 = 5 attempts.
  EventMgr.dispatch(GameEvent.SUPER_BOSS_UPDATE);
  await passTime();
  expect(view.countTxt.text).toBe("剩余次数：5");
  FairyGUI.click(view.battleBtn);
  // With 2 stars the same selection was swept, with 1 star it is fought: both calls contain 1,
  // 1001, 2. The first two arguments of the fight are left out of the comparison.
  expect(fight.mock.calls[0]!.slice(2, 5)).toEqual([1, 1001, 2]);
  expect(FairyGUI.isOpenUI("SuperCopyInfoView")).toBe(false);
});

test("Action points can be bought as often as the VIP level allows, if the player can pay", async () => {
  const buy = vi.spyOn(SuperBossServices.ins(), "sendBuyPowerOrReset").mockImplementation(() => {});
  const pay = vi.spyOn(UIUtils, "checkItemOrMoneyCount").mockReturnValue(false);
  const view = await openWindow<SuperBossBuyPowerView>("SuperBossBuyPowerView");
  // The user has VIP level 0, which allows no purchase. The toast names the limit although the
  // player could not pay either, so the limit is checked first.
  FairyGUI.click(view.buyBtn.ui);
  expect(toasts).toEqual(["今日购买次数已用完"]);
  MyData.user.vip = SuperBossData.maxPowerCountVipInfo.vip;
  FairyGUI.click(view.buyBtn.ui);
  // Covers both clicks so far: the first was stopped by the VIP limit, the second by the failed
  // payment check.
  expect(buy).not.toHaveBeenCalled();
  pay.mockReturnValue(true);
  FairyGUI.click(view.buyBtn.ui);
  expect(buy).toHaveBeenCalledOnce();
});

test("A double tap buys action points only once, even if the server answers quickly", async () => {
  const heard: Heard[] = [];
  hearRequests(heard);
  vi.spyOn(UIUtils, "checkItemOrMoneyCount").mockReturnValue(true);
  MyData.user.vip = SuperBossData.maxPowerCountVipInfo.vip;
  const { buyBtn } = await openWindow<SuperBossBuyPowerView>("SuperBossBuyPowerView");
  const { x, y } = FairyGUI.reach(buyBtn.ui)!;
  const { touches } = MyGame.inst.stage!;
  // Waits, taps the button, answers the latest request and returns how many requests were sent so
  // far. If a tap sends nothing, the earlier request is answered once more.
  const purchasesAfter = async (pause: number) => {
    await passTime(pause);
    touches.begin(x, y);
    touches.end(x, y);
    heard.at(-1)!.reply();
    return heard.length;
  };
  // The tap after 200 ms adds no request, although the first one has already been answered. So the
  // button is held back by time and not by an open request; after another 600 ms it works again.
  expect([await purchasesAfter(600), await purchasesAfter(200), await purchasesAfter(600)]).toEqual([
    1, 1, 2,
  ]);
});

test("Before a super boss fight, its buffs are shown for a few seconds, those of the heroes first", async () => {
  const closed = vi.fn();
  // The spy is also passed as the owner of the listener, so that `removeEvents` can find it at the
  // end.
  EventMgr.addEventListener(GameEvent.SUPER_BOSS_BUFF_CLOSE, closed, closed);
  const view = await openWindow<SuperBossBuffView>("SuperBossBuffView", [201, 999, 101], true);
  // Three ids lead to only two rows, and the row of type 1 comes first.
  expect(view.list.data.map(({ type }: { type: number }) => type)).toEqual([1, 2]);
  await passTime(2000);
  expect(closed).not.toHaveBeenCalled();
  // 2000 + 2500 ms: the window has to close by itself between 2 and 4.5 seconds after opening, and
  // report it exactly once.
  await passTime(2500);
  expect([closed.mock.calls.length, FairyGUI.isOpenUI("SuperBossBuffView")]).toEqual([1, false]);
  // Restoring the mocks does not remove listeners, so this one has to be removed here.
  EventMgr.removeEvents(closed);
});
