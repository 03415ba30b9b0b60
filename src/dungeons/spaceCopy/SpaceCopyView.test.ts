/*
 * Tests the floor window together with the real service, whose sending methods are replaced by a
 * recorder. Each test feeds run data through onGetData, opens the window, taps or dispatches
 * events, and compares what is visible, said or sent. Answers to requests don't come by
 * themselves, so a test that needs one calls the handler by hand.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { BraidData } from "#schema/Braid_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime, tap } from "#tests/useLayouts.ts";
import { runRecord, unit } from "#tests/spaceRun.ts";
import { useGame } from "#tests/useGame.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";
import type { SpaceCopyView } from "./SpaceCopyView.ts";
import "./SpaceCopyView.ts";

/** The data of a run. By default the boss is still alive. */
const record = (more: Partial<BraidData> = {}) => runRecord({ monsterId: 30_005, ...more });

const said = vi.spyOn(TipsViewSystem, "show");
const sent = vi.fn();
let service: SpaceCopyServices;

beforeAll(async () => void (await useGame("TrialView")));
beforeEach(() => {
  service = SpaceCopyServices.instance;
  // Both ways of sending are replaced, and only the request code is recorded.
  for (const word of ["rpc", "question"] as const)
    vi.spyOn(service, word).mockImplementation((...[id]) => sent(id));
  // The recorders said and sent are created once for all tests, so the calls of earlier tests have
  // to be forgotten.
  vi.clearAllMocks();
  said.mockReturnValue();
});
afterEach(closeWindows);

test("When a hero falls, the next one is selected, and without heroes no action is possible", async () => {
  service.onGetData(record());
  const view = await openWindow<SpaceCopyView>("SpaceCopyView");
  expect([view.btnNext.visible, view.boxImg.visible, view.heroList.selectedIndex]).toEqual([false, false, 0]);
  // Hero 1 has 0 health and hero 2 has 50, so the selection moves from place 0 to place 1.
  service.onGetData(record({ soldiers: [unit(1, 0), unit(2, 50)] }));
  expect([view.heroList.selectedIndex, service.currentCard?.seqId]).toEqual([1, 2]);
  service.onGetData(record({ soldiers: [unit(1, 0), unit(2, 0)] }));
  for (const button of [view.hpBtn, view.mon4.touchloder]) await tap(button);
  // The beaten monster is the boss, so the floor is cleared: the button to go on appears, and
  // poison only gives a notice.
  service.onGetData(record({ monsters: [unit(1, 0)] }));
  await tap(view.skillBtn);
  expect([view.btnNext.visible, said.mock.calls.flat()]).toEqual([
    true,
    ["所有英雄已阵亡", "没有可出战的英雄", "守卫已被击败，请前往下一层"],
  ]);
});

test("If a run ends during a fight, the fight finishes first, and then the next run is requested", async () => {
  service.onGetData(record());
  await openWindow<SpaceCopyView>("SpaceCopyView");
  const { isOpenUI } = FairyGUI;
  const fight = vi
    .spyOn(FairyGUI, "isOpenUI")
    .mockImplementation((name) => name === "FightView" || isOpenUI.call(FairyGUI, name));
  // Looks like the next run: no heroes and 172,800 seconds left, which is two days.
  service.onGetData(record({ soldiers: [], remainResetTime: 172_800 }));
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  await passTime();
  // Neither the new data nor the new day may close the window or send a request while the fight is
  // open.
  expect([FairyGUI.isOpenUI("SpaceCopyView"), sent.mock.calls]).toEqual([true, []]);
  fight.mockRestore();
  // The closing event leads to updateView, which now finds no heroes and starts anew with a single
  // request.
  EventMgr.dispatch(`${GameEvent.closeUI}FightView`);
  await passTime();
  expect([FairyGUI.isOpenUI("SpaceCopyView"), sent.mock.calls]).toEqual([false, [[code.BRAID_DATA_C]]]);
});

test("A merchant's offer opens even if the player has left before the answer", async () => {
  const merchant = 4;
  service.onGetData(record({ supplyStoreData: [{ supplyId: merchant, count: 1 }] }));
  const view = await openWindow<SpaceCopyView>("SpaceCopyView");
  await tap(view.itemBtn);
  // The fourth argument of rpc is the handler of the answer. Calling it after the windows are
  // closed imitates a late answer.
  const [, , , answer] = vi.mocked(service.rpc).mock.lastCall!;
  closeWindows();
  const open = vi.spyOn(FairyGUI, "open").mockReturnValue();
  answer!({ params: { supplyId: merchant, count: 1 } } as never);
  expect(open).toHaveBeenCalledExactlyOnceWith(["SpaceShopBuyView"]);
  open.mockRestore();
});
