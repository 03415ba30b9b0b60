/*
 * Checks the black market window from the tap on a draw button to the window with the gains, and
 * the scrolling of its news. The simulated server answers a draw within the request itself, with
 * the ids in drawn or with a refusal if there are none. Time passes only through passTime, so the
 * tests can look at the window while the light is still running. The market data is a single
 * shared object, so its pool is set anew before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GainitemView } from "#home/rewards/GainitemView.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { Component } from "#kit/Component.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime, tap } from "#tests/useLayouts.ts";
import "#home/bars/ResourceBarLayer.ts";
import { QuarterBoxView } from "./QuarterBoxView.ts";
import { WishingwellData } from "./WishingwellData.ts";

/** Two prizes that can be won only once, and six others. */
const items = [101, 151, 152, 153, 102, 154, 155, 156];
const market = WishingwellData.inst();
const info = (activeValue: number, won: number[]) => ({
  type: 1,
  items,
  activeValue,
  awardIds: [],
  freeRefresh: 0,
  freeNum: 0,
  itemData: won.map((id) => ({ id, num: 1 })),
});
function tell(record: ReturnType<typeof info>): void {
  market.getMarketInfo(record);
  // The window reads the pool from the market data and not from the event, so the record has to be
  // stored first.
  EventMgr.dispatch(code.ACTIVITY_201_INFO_C, record);
}
/** The results of the next draws; undefined for a refusal. */
let drawn: number[];
const request = vi.spyOn(MyClient.inst, "rpc");
vi.spyOn(DBGraphRender.prototype, "load").mockReturnValue();
const told = vi.spyOn(TipsViewSystem, "show");

beforeAll(async () => void (await useGame("QuarterBoxView", "GainitemView")));
beforeEach(async () => {
  await closeWindows();
  vi.spyOn(BagService.instance, "checkEnough").mockReturnValue(true);
  vi.spyOn(MyClient.inst, "sendMsg").mockReturnValue(undefined as never);
  MyData.user = Object.assign(new UserData(), { level: 80, json: {} });
  told.mockReset().mockReturnValue(undefined as never);
  drawn = [102];
  market.getMarketInfo(info(90, []));
  request.mockReset().mockImplementation((id, _values, reply, refused) => {
    if (id !== code.ACTIVITY_201_DRAW_C) return 0 as never;
    if (!drawn.length) (refused as (event: object) => void)({ retCode: 1 });
    else {
      // The new state comes before the reply, while the draw is still under way. The window has to
      // hold it back, or the greyed prize and the 100 points would give the result away.
      tell(info(100, drawn));
      (reply as (event: object) => void)({ retCode: 0, params: { goodsId: drawn } });
    }
    return 0 as never;
  });
});

const open = () => openWindow<QuarterBoxView>(QuarterBoxView.name);
const draws = () => request.mock.calls.filter(([id]) => id === code.ACTIVITY_201_DRAW_C).length;
const gains = () =>
  (FairyGUI.getOpenUI(GainitemView.name)[0] as GainitemView | undefined)?.list.data.map(
    ({ itemID }: { itemID: number }) => itemID,
  );

test("The result of a draw is shown only after the light has reached the prize", async () => {
  const window = await open();
  const isGone = () => (window.itemList.cellAt(4) as Component).child("item")!.grayed;
  FairyGUI.click(window.onceBtn);
  await passTime(200);
  await tap(window.tenBtn);
  // Prize 102 is in cell 4, the last on the light's way, so the run takes eight steps of 80 ms.
  // Until then the old state stays visible, and the tap for ten draws sends no request.
  expect([draws(), isGone(), window.progress.value, gains()]).toEqual([1, false, 90, undefined]);
  expect(told.mock.calls).toEqual([["正在开启黑市，请勿重复点击"]]);
  // The light needs eight steps to get there, and stays for a ninth.
  await passTime(400);
  expect([isGone(), window.progress.value, gains()]).toEqual([true, 100, [1020, 20_005]]);
});

test("After a refused draw, the player can draw again", async () => {
  const window = await open();
  drawn = [];
  await tap(window.onceBtn);
  await tap(window.onceBtn);
  expect([draws(), told.mock.calls]).toEqual([2, []]);
});

// Prize 103 is not among the items, so the light has no place to run to. In the second case the
// reply has already come when the window closes. A full run for 102 would take 720 ms, so gains
// after 400 ms prove that nothing waited for the light.
test.each([
  ["that is not on display", () => void (drawn = [103]), () => {}],
  ["of a market that is closed meanwhile", () => {}, () => FairyGUI.close("QuarterBoxView")],
])("A prize %s is shown at once", async (_, before, after) => {
  const window = await open();
  before();
  FairyGUI.click(window.onceBtn);
  after();
  await passTime(400);
  expect(gains()).toHaveLength(2);
});

test("The list of news scrolls only if it has more lines than fit", async () => {
  const window = await open();
  const news = (count: number) => {
    const [itemID, itemType] = [20_004, 30_000];
    const line = { playerId: 1, playerName: "[b]夜航星", itemID, itemType, itemQuantity: 2, time: 0 };
    market.getBlackMarketLogs({ Record: [{ type: 1, Records: Array(count).fill(line) }] });
    EventMgr.dispatch(code.ACTIVITY_201_RECORD_INFO);
  };
  news(8);
  await passTime(3000);
  expect(window.newsList.scrollPane!.posY).toBe(0);
  // Twelve lines are four more than fit. After a pause of 1000 ms the list moves for 4 × 600 ms,
  // so it reaches 4 × 34 = 136 at 3400 ms, before the next pause ends and the loop starts again.
  news(12);
  await passTime(3400);
  expect(window.newsList.scrollPane!.posY).toBeCloseTo(4 * 34, 0);
});
