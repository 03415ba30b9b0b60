/*
 * Opens two reward windows by name and reads their state back from the open window. A small class
 * takes the place of the arena service, and its request function is the mock `asked`, which is
 * cleared after each test so that calls do not add up.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { dropGroup } from "#assets/tables/dropGroup.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime } from "#tests/useLayouts.ts";
import "./BoxTipView.ts";
import { DBGraphRender } from "../widgets/DBGraphRender.ts";
import type { SelectGiftView } from "./SelectGiftView.ts";
import "./SelectGiftView.ts";

const asked = vi.fn();

class ArenaService extends BaseService {
  /**
   * Each drop is a JSON string because the view parses it; three drops with one item each give
   * three cards.
   */
  championDroptList = [1, 2, 3].map((count) => JSON.stringify({ 10000: { 1002: count } }));
  sendReciveReward = asked;
}
standIn("ArenaService", ArenaService);

beforeAll(async () => {
  await useGame("ArenaView");
  vi.spyOn(DBGraphRender.prototype, "load").mockImplementation(() => {});
});
afterEach(async () => {
  asked.mockClear();
  FairyGUI.close("BoxTipView");
  await passTime(300);
});

test("The window of a box shows the given items or drop group, and does not open without either", async () => {
  const items = [{ type: 10000, itemID: 1002, count: 5 }];
  const shown = async (...args: unknown[]) => {
    FairyGUI.open(["BoxTipView", ...args]);
    await passTime(300);
    const [window] = FairyGUI.getOpenUI("BoxTipView");
    // Gives undefined if no window has opened, which the last expectation of this test relies on.
    return window && [window.ui!.child("list")!.data, window.ui!.getController("c1")!.selectedIndex];
  };
  expect(await shown(items, 1)).toEqual([items, 1]);
  const [{ id }] = dropGroup.rows;
  expect(await shown(id)).toEqual([expect.arrayContaining([expect.objectContaining({ type: 10000 })]), 0]);
  // A window left open from the previous call would be found again and hide that nothing opened.
  FairyGUI.close("BoxTipView");
  await passTime(300);
  expect(await shown(0)).toBeUndefined();
});

test("The player has to choose a reward card, or one is chosen after nine seconds", async () => {
  FairyGUI.open("SelectGiftView");
  await passTime(300);
  const [window] = FairyGUI.getOpenUI("SelectGiftView") as SelectGiftView[];
  window.close();
  // 300 + 8500 = 8800 ms is just short of the ninth tick; the next 500 ms pass it.
  await passTime(8500);
  expect([FairyGUI.isOpenUI("SelectGiftView"), asked.mock.calls]).toEqual([true, []]);
  await passTime(500);
  // Index 1 is sent as 2, and the earlier `close` had no effect.
  expect(asked.mock.calls).toEqual([[2]]);
  expect((window.list.data as { reward: boolean }[]).map(({ reward }) => reward)).toEqual([
    false,
    true,
    false,
  ]);
  window.close();
  await passTime(300);
  expect(FairyGUI.isOpenUI("SelectGiftView")).toBe(false);
});
