/*
 * Plays through one visit to the tower screen, with the calls to the server replaced by spies.
 * Progress is written into MyData and then announced by an event or by closing a dialog. Each step
 * builds on the state left by the one before, so their order matters.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NumDataType } from "#declarations/player.ts";
import type { Component } from "#kit/Component.ts";
import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import type { NewTowerView } from "./NewTowerView.ts";
import "./NewTowerView.ts";
import "./TowerRewardView.ts";

beforeAll(() => useGame("TowerView", "ExplorationView"));
afterAll(closeWindows);

test("The secret base shows the price of sweeps, and its bar claims the next reward or lists later ones", async () => {
  // Collects errors for the check at the end of the test.
  const told = vi.spyOn(console, "error").mockImplementation(() => {});
  const claim = vi.spyOn(net, "towerGetReward").mockReturnValue(undefined as never);
  const sweep = vi.spyOn(net, "towerMop").mockReturnValue(undefined as never);
  const json = { privilegeData: { 107: 1, 108: 2 } };
  MyData.user = Object.assign(new UserData(), { json, diamond: 0, diamond2: 100 });
  MyData.PlayerInfo = partly({ NumData: [] });
  MyData.trailTowerInfo = partly({ ingId: 4, ingAwardId: 0 });

  FairyGUI.open("NewTowerView");
  await passTime();
  const view = FairyGUI.getOpenUI("NewTowerView")[0] as unknown as NewTowerView;
  // The list runs downwards from floor 12 while floor 4 is present, so cell 9 is floor 3, the last
  // cleared one.
  const floor = () => view.towerList.cellAt(9) as Component;
  const marks = () => [floor().child("imgRed")!.visible, floor().child("itemcost")!.visible];
  expect(marks()).toEqual([true, false]);
  // The one sweep counted here uses up the free one, so the price replaces the red dot.
  MyData.PlayerInfo = partly({ NumData: [{ type: NumDataType.TRIAL_TOWER, num: 1 }] });
  EventMgr.dispatch(GameEvent.PLAYER_UPDATE_NUMDATA);
  await passTime();
  expect(marks()).toEqual([false, true]);
  FairyGUI.click(floor().child("fastBtn")!);
  expect(sweep.mock.lastCall![0]).toBe(3);

  const bar = view.arwardBar;
  // Three floors are cleared, but the bar stops at the floor of the reward, which is 2.
  expect(bar.lblProgress.text).toBe("已通关2/2");
  FairyGUI.click(bar.ui);
  expect(claim.mock.lastCall![0]).toBe(2);
  MyData.trailTowerInfo = partly({ ingId: 4, ingAwardId: 2 });
  EventMgr.dispatch(GameEvent.towerDataResult);
  FairyGUI.click(bar.ui);
  await passTime();
  // Still one claim: the next reward is out of reach, so the second tap opened the list.
  expect([claim.mock.calls.length, FairyGUI.isOpenUI("TowerRewardView")]).toEqual([1, true]);

  // The rewards were claimed in the dialog above.
  MyData.trailTowerInfo = partly({ ingId: 6, ingAwardId: 5 });
  // No event is sent here. The bar is refreshed because the screen becomes active again.
  FairyGUI.close("TowerRewardView");
  await passTime();
  expect(bar.lblProgress.text).toBe("已通关5/10");
  // The animations of heroes are not available in tests.
  expect(told.mock.calls.filter(([text]) => !/skeleton/.test(text))).toEqual([]);
});
