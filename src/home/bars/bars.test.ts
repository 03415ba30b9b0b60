/*
 * Tests the gold shop, the layer with the currency bar, the time until a refresh, and the gold
 * that is free or costs gold bars. Network calls are replaced by spies that answer at once or hand
 * the callback to the test, so no server is needed. Layer updates and windows depend on engine
 * frames, which the tests advance by hand. The layer is shared by all tests, so each one has to
 * leave it without windows or prices of its own.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import * as goldShop from "#assets/ui/BuyMoneyView/BuyMoneyView.ts";
import { secondsUntil } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import type { View } from "#kit/layout/layout.ts";
import { net } from "#net/net.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import type { Window } from "#shell/windows/Window.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { BuyMoneyView } from "./BuyMoneyView.ts";
import { MoneyData } from "./MoneyData.ts";
import type { ResourceBarLayer } from "./ResourceBarLayer.ts";
import "./ResourceBarLayer.ts";

const { DIADOM, GOLD, jingjitiaozhanquan: ticket } = MoneyType;
/**
 * A price of 0 becomes a null `BuyPrice`, which makes the offer free. `LeftTimes` of 0 means sold
 * out.
 */
const offer = (Id: number, LeftTimes: number, price = 0) => {
  const ItemInfo = { ItemId: GOLD, ItemCount: 20_000 };
  return { Id, LeftTimes, ItemInfo, BuyPrice: price ? { ItemId: DIADOM, ItemCount: price } : null };
};
const bought = vi.fn();
let layer: ResourceBarLayer;

beforeAll(async () => {
  await useGame("BuyMoneyView");
  layer = MyGame.inst.resourceBarLayer as ResourceBarLayer;
  vi.spyOn(TipsViewSystem, "show").mockReturnValue();
  vi.spyOn(net, "GetShopData").mockImplementation((_type, _shop, answer) =>
    answer!({ params: { ShopItems: [offer(1, 1), offer(2, 3, 20), offer(3, 0, 50)] } } as never),
  );
  // Only the offer's id and the answer callback are recorded. Nothing is answered here, so a test
  // can do it later with the shop data it needs.
  vi.spyOn(net, "BuyShopItem").mockImplementation((...args) => bought(args[2], args[4]));
});
beforeEach(() => {
  bought.mockClear();
  // The two diamond amounts make 15 together, which is less than the price of 20 used below.
  MyData.user = { level: 9, vip: 0, diamond: 10, diamond2: 5, money: 12_345, json: {}, jsonExt: {} } as never;
  // The first dispatch creates the layer's bar; later ones keep it and set the fixed currencies of
  // the windows again.
  EventMgr.dispatch(GameEvent.ENTER_GAME);
});

/**
 * Lets about half a second of engine time pass in 15 frames. The zero timeout before each frame
 * gives pending promises and timers a chance to run.
 */
async function pass(): Promise<void> {
  for (let step = 0; step < 15; step++) {
    await new Promise((resolve) => setTimeout(resolve, 0));
    frames.step(33);
  }
}

test.each([
  ["03:30", "11:30:00", 1800],
  ["exactly then", "12:00:00", 7 * 3600],
  ["until midnight", "19:30:00", 4.5 * 3600],
])("The time until the next refresh: %s", (_name, time, seconds) => {
  // The offset is written out so that the result does not depend on the time zone of the machine.
  const now = Date.parse(`2026-12-22T${time}+08:00`) / 1000;
  expect(secondsUntil("00:00,12:00,19:00", now)).toBe(seconds);
});

test("Gold offers need enough gold bars, and sold-out ones only show a message", async () => {
  MyData.redInfoNew = { 22: 1 };
  MoneyData.getBuyMoneyRed();
  expect(RedMgr.getTips("M_BUY_MONEY")).toBe(true);
  FairyGUI.open("BuyMoneyView");
  await pass();
  const [window] = FairyGUI.getOpenUI("BuyMoneyView") as BuyMoneyView[];
  const button = (index: number) =>
    (window.offers.cellAt(index) as unknown as View<typeof goldShop.GoldOffer>).buyBtn;
  expect([0, 1, 2].map((index) => [button(index).title, button(index).grayed])).toEqual([
    ["免费", false],
    ["20", false],
    ["50", true],
  ]);
  // The sold-out offer is tapped first, so its message is the first call. The second costs 20 with
  // only 15 at hand, so just the free offer reaches the server.
  for (const index of [2, 1, 0]) FairyGUI.click(button(index));
  expect(vi.mocked(TipsViewSystem.show).mock.calls[0]).toEqual(["没有剩余购买次数，请等待刷新"]);
  expect(bought.mock.calls.map(([id]) => id)).toEqual([1]);
  // The answer uses up the free offer. What is left costs gold bars, so the red dot goes out and
  // its entry is removed.
  bought.mock.calls[0][1]({ params: { ShopItems: [offer(1, 0), offer(2, 3, 20)] } });
  expect([button(0).grayed, RedMgr.getTips("M_BUY_MONEY"), MyData.redInfoNew]).toEqual([true, false, {}]);
  expect(layer.bar!.types).toEqual([DIADOM]);
  FairyGUI.close("BuyMoneyView");
  await pass();
  expect(layer.children).toEqual([]);
});

test("The currency bar shows the currencies of the topmost window and of the prices in it", () => {
  const highest = vi.spyOn(FairyGUI, "getShowWindowList");
  const screen = vi.spyOn(FairyGUI, "getTopScreen");
  const makeWindow = (className: string) =>
    Object.assign(new Container(), { className }) as unknown as Window;
  // The last window given is the highest. With none, the layer falls back to the top screen.
  const follow = (...windows: Window[]) => {
    highest.mockReturnValue(windows);
    EventMgr.dispatch(GameEvent.windowListChanged);
  };
  // Changes of prices are applied by a deferred call, so a frame has to pass before the bar is
  // read. A bar without a parent is not shown.
  const shown = () => (frames.step(33), layer.bar!.parent ? [...layer.bar!.types] : []);
  const [market, dialog] = ["OpenServerActivityView", "SomeDialog"].map(makeWindow);
  follow(market);
  // The layer hands over GOLD first; the order seen here is made by the bar.
  expect(shown()).toEqual([DIADOM, GOLD]);
  follow(market, dialog);
  expect(shown()).toEqual([]);
  // The dialog has an empty list of its own, which still counts as the current one, so a call for
  // another window is ignored.
  layer.showResources("Another", [GOLD]);
  expect(shown()).toEqual([]);

  // The prices of a screen are on the stage before it is the highest one. They are shown again after a dialog was
  // closed.
  const arena = makeWindow("ArenaMainView");
  const price = arena.addChild(new Container());
  layer.addResource(ticket, price);
  // The price is registered, but the dialog is still the highest window and does not contain it.
  expect(shown()).toEqual([]);
  screen.mockReturnValue(arena);
  for (const windows of [[], [dialog], []]) follow(...windows);
  expect(shown()).toEqual([ticket]);
  layer.showResources("ArenaMainView", [DIADOM]);
  // The window's own currencies come first, then those of its prices, without duplicates.
  expect(shown()).toEqual([DIADOM, ticket]);
  layer.delResource(price);
  expect(shown()).toEqual([DIADOM]);
  layer.hideResources("ArenaMainView");
  expect(shown()).toEqual([]);
  highest.mockRestore();
  screen.mockRestore();
});

test("Gold is free after a waiting time or costs gold bars, and a message shows the amount received", () => {
  const money = MoneyData.inst;
  expect([1, 2].map((id) => money.GetInfo(id))).toEqual([
    { gold: 2400, zs: 0 },
    { gold: 11_600, zs: 20 },
  ]);
  // Both cases fit a waiting time of 28,800 seconds, or 8 hours: after 800 seconds 28,000 are
  // left, and after 30,000 none.
  const waits = [30_000, 800].map((ago) => {
    MyData.user.json = { getGold: { time: MyData.serverTime - ago } };
    return [money.GetTime(), money.isshowTime()];
  });
  expect(waits).toEqual([
    [0, false],
    [28_000, true],
  ]);
  const buy = vi.spyOn(net, "getGold").mockImplementation((_id, answered) => {
    answered!({ m_nGold: 11_600, m_nVipGold: 232 } as never);
  });
  // Nothing really opens, so the question can be taken from the arguments and confirmed by hand.
  const opened = vi.spyOn(FairyGUI, "open").mockReturnValue();
  const view = new BuyMoneyView();
  view.rpcGetGold(2);
  // Offer 2 costs 20 gold bars and the player has 15, so no request is sent. With 100 the question
  // appears, and only its confirmation sends one.
  expect(buy).not.toHaveBeenCalled();
  MyData.user.diamond = 100 as never;
  view.rpcGetGold(2);
  const [, question] = opened.mock.lastCall![0] as unknown as [
    string,
    { content: string; onConfirm(): void },
  ];
  expect(question.content).toBe("本次操作需要花费金条，是否继续？");
  question.onConfirm();
  expect(TipsViewSystem.show).toHaveBeenLastCalledWith("获得11600钻石，荣耀加成232");
  // The free gold is requested without a question.
  view.rpcGetGold(1);
  expect(buy.mock.calls.map(([id]) => id)).toEqual([2, 1]);
  opened.mockRestore();
});
