/*
 * Drives the real camp window with clicks and touches, while the requests to the server are
 * replaced by spies. Each test puts a plain hire record into the player's data, opens the window
 * and lets time pass so that it is drawn. The record object is then changed in place and an event
 * is dispatched, just as an answer from the server would lead to a redraw. The first test covers
 * choosing and refreshing, the second one the protection against double taps.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import "#battle/fights/FightService.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SuperBossOptType } from "#declarations/sharedWorlds.ts";
import type { Container } from "#engine/Container.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { SuperBossServices } from "../SuperBossServices.ts";
import type { SuperBossBuyView } from "./SuperBossBuyView.ts";
import "./SuperBossBuyView.ts";

beforeAll(async () => {
  await useGame("SuperBoss");
});
afterEach(async () => {
  // The windows close while the spies are still in place. Only then do the real methods return.
  await closeWindows();
  vi.restoreAllMocks();
});

test("The chosen hero is hired even if his place in the list has changed meanwhile", async () => {
  const toast = vi.spyOn(TipsViewSystem, "show").mockImplementation(() => {});
  const choose = vi.spyOn(SuperBossServices.ins(), "chooseHero").mockImplementation(() => {});
  const refresh = vi.spyOn(SuperBossServices.ins(), "refreshHero").mockImplementation(() => {});
  // The player cannot pay at first. With refreshTimes at 0, a refresh depends on this answer
  // alone.
  const canPay = vi.spyOn(UIUtils, "checkItemOrMoneyCount").mockReturnValue(false);
  const camp = { arrHero: [] as object[], refreshTimes: 0, refreshHero: [10_510, 10_511] };
  // The window reads this same camp object, so later changes to it show up at the next redraw.
  MyData.user = Object.assign(new UserData(), { json: { superBossHireInfo: camp }, jsonExt: {} });
  FairyGUI.open("SuperBossBuyView");
  await passTime();
  const view = FairyGUI.getOpenUI("SuperBossBuyView")[0] as SuperBossBuyView;

  // Nothing is selected yet, so this click must only show the hint.
  FairyGUI.click(view.chooseBtn);
  expect(toast.mock.calls).toEqual([["请选择你要雇佣的英雄"]]);
  view.buyList.selectedIndex = 1;
  // Hero 10510 moves from the offers to the hired ones. The chosen 10511 slides from index 1 to
  // index 0.
  Object.assign(camp, { arrHero: [{ heroID: 10_510, BlSkill: 0 }], refreshHero: [10_511] });
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  await passTime();
  FairyGUI.click(view.chooseBtn);
  // Position 1 belongs to 10511 in the new list. The old index would have given 2. The fourth
  // argument is the callback, which is cut off before comparing.
  expect(choose.mock.calls[0]!.slice(0, 3)).toEqual([SuperBossOptType.OPT_HIRE, 1, 0]);

  FairyGUI.click(view.refreshBtn);
  canPay.mockReturnValue(true);
  FairyGUI.click(view.refreshBtn);
  // The first click was refused for lack of money and the second one went through, hence exactly
  // one call.
  expect(refresh).toHaveBeenCalledTimes(1);
});

test("A double tap dismisses only one hero, even though the next one moves into his place", async () => {
  const arrHero = [10_510, 10_511, 10_512].map((heroID) => ({ heroID, BlSkill: 0 }));
  const camp = { arrHero, refreshTimes: 0, refreshHero: [] };
  MyData.user = Object.assign(new UserData(), { json: { superBossHireInfo: camp }, jsonExt: {} });
  // Plays the server: it removes the hero at the position counted from 1 and announces the change,
  // so the next hero moves under the same finger.
  vi.spyOn(SuperBossServices.ins(), "chooseHero").mockImplementation((_deed, position) => {
    arrHero.splice(position - 1, 1);
    EventMgr.dispatch(GameEvent.SUPER_BOSS_HIRE_UPDATE);
  });
  FairyGUI.open("SuperBossBuyView");
  await passTime();
  const { herosList } = FairyGUI.getOpenUI("SuperBossBuyView")[0] as SuperBossBuyView;
  // The point is taken once, before any hero leaves, so that each tap hits the same spot on the
  // screen.
  const { x, y } = FairyGUI.reach((herosList.cellAt(0) as unknown as Container).child("deedBtn"))!;
  const { touches } = MyGame.inst.stage!;
  // Waits, taps once at that spot and tells how many heroes remain.
  const leftAfter = async (pause: number) => {
    await passTime(pause);
    touches.begin(x, y);
    touches.end(x, y);
    return arrHero.length;
  };
  // The calls run one after the other, from left to right. The tap after a pause of 200 is ignored
  // and the count stays at 2, while the one after 600 dismisses the next hero.
  expect([await leftAfter(600), await leftAfter(200), await leftAfter(600)]).toEqual([2, 2, 1]);
});
