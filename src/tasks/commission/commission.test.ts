/*
 * Takes one open window through a whole day: no tokens, some tokens, a claimed reward and the next
 * morning. After each step it compares the same four values.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import type { ContractCommissionView } from "./ContractCommissionView.ts";
import "./ContractCommissionView.ts";

beforeAll(async () => void (await useGame("contractCommission")));

test("The commission counts tokens, and its reward can be claimed until the server has granted it", async () => {
  // The request is only recorded, so the reply comes when the test calls the recorded callback.
  const claim = vi.spyOn(net, "extraClientSend").mockReturnValue();
  MyData.user = { json: { contractEntrust: {} } } as never;
  FairyGUI.open("ContractCommissionView");
  await passTime(300);
  const view = FairyGUI.getOpenUI("ContractCommissionView")[0] as unknown as ContractCommissionView;
  // A function, so that each comparison reads the window's current state.
  const shown = () => [view.pro.value, view.pro.max, view.pages.isReceive, view.itemFrame.ui.touchable];
  expect(shown()).toEqual([0, 10, "no", true]);

  MyData.user.json.contractEntrust = { 1: 4, 6: 2 };
  EventMgr.dispatch(GameEvent.UPDATE_INFO_COMMISSION);
  view.itemFrame.ui.emit("touchTap");
  // The tap has sent the claim, but without a reply the reward still counts as unclaimed.
  expect(shown()).toEqual([6, 10, "no", true]);
  MyData.user.json.contractEntrust[10_000] = 1;
  // The third argument of the request is the callback for its reply. The mark is part of the sum,
  // so the bar shows 4 + 2 + 1 = 7.
  claim.mock.lastCall![2]!();
  expect(shown()).toEqual([7, 10, "yes", false]);
  // A new day starts while the page is open.
  MyData.user.json.contractEntrust = {};
  EventMgr.dispatch(GameEvent.UPDATE_INFO_COMMISSION);
  expect(shown()).toEqual([0, 10, "no", true]);
});
