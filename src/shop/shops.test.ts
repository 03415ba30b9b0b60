/*
 * Tests the shop windows and the purchase dialog from the outside: windows are opened, buttons are
 * tapped, and the shown texts, colours and outgoing requests are compared. The network client is
 * replaced, so a request lands in sent and stays unanswered until a test calls its onReply or
 * onError, which lets answers come late or be refused. Offers are built from the exchange table,
 * so the expected prices depend on its rows. Before each test the records are emptied and the user
 * gets 1000 gold bars.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { exchange } from "#assets/tables/exchange.ts";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import "#home/bars/ResourceBarLayer.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import type { OPShopInfoRet } from "#schema/Shop_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import "#services/money/MoneyService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import type { ShopBuyTipView } from "./goods/ShopBuyTipView.ts";
import "./goods/ShopBuyTipView.ts";
import type { LimiteShopMainView } from "./LimiteShopMainView.ts";
import "./LimiteShopMainView.ts";
import type { ShopMainView } from "./ShopMainView.ts";
import "./ShopMainView.ts";

/**
 * The ids serve both as the ShopId of a request and as the type of the rows in the exchange table.
 */
const [supplies, army, recruits, drops] = [4, 1, 31, 61];
let toasts: string[];
/**
 * The callbacks are the ones that the window passed in, so calling one plays the part of the
 * server.
 */
let sent: { id: number; values: any; onReply(event: object): void; onError(event: object): void }[];

beforeAll(() => useGame("Shop"));
beforeEach(() => {
  // The mocks below look up these variables when they are called, so they fill the arrays of the
  // current test.
  [toasts, sent] = [[], []];
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void toasts.push(text));
  vi.spyOn(MyClient.inst, "underWay").mockReturnValue([]);
  vi.spyOn(MyClient.inst, "rpc").mockImplementation(((
    id: number,
    values: object,
    onReply: any,
    onError: any,
  ) => sent.push({ id: Number(id), values, onReply, onError })) as never);
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  MyData.user = Object.assign(new UserData(), { json: {}, diamond2: 1000, money: 0 });
});
// The windows close while the mocks are still in place, so a request made during closing is only
// recorded.
afterEach(async () => {
  await closeWindows();
  vi.restoreAllMocks();
});

/**
 * Turns a table entry into the form that a server answer has. The entry "0" stands for no price or
 * discount and becomes null.
 */
const travelling = (text: string) => {
  if (text === "0") return null;
  const { type, itemID, count } = readEntry(text);
  return { ItemType: type, ItemId: itemID, ItemCount: count, ItemStatus: 0 };
};

/**
 * Fields in more win over the defaults because they are spread last. Three purchases are left for
 * each of the goods.
 */
function offerOf(shop: number, more: Partial<OPShopInfoRet> = {}): OPShopInfoRet {
  const ShopItems = exchange.rows
    .filter(({ type }) => type === shop)
    .map((row) => ({
      Id: row.id,
      ItemInfo: travelling(row.itemId)!,
      LeftTimes: 3,
      BuyPrice: travelling(row.price),
      BuyDiscount: travelling(row.discount),
    }));
  return { ShopId: shop, ShopItems, Type: 1, RefreshCount: 0, RefreshPrice: null, ...more } as OPShopInfoRet;
}

const open = (shop: number) => openWindow<ShopMainView>("ShopMainView", String(shop));
/** Answers the last request. */
async function answer(params: OPShopInfoRet): Promise<void> {
  sent.at(-1)!.onReply({ params, retCode: 0 });
  await passTime();
}
/**
 * The list's data consists of rows that are arrays of goods, so it is flattened before the ids are
 * read.
 */
const shownIn = (list: { data: any }) => list.data.flat().map(({ ShopItems }: any) => ShopItems.Id);

test("Each tab shows its own shop, even if the answer for another one arrives late", async () => {
  const view = await open(army);
  expect(sent.at(-1)!.values).toEqual({ Type: 1, ShopId: army });
  // Kept in a variable, because after the change of tab the last entry of sent belongs to the
  // other shop.
  const late = sent.at(-1)!;
  view.selectTab(2);
  await passTime();
  late.onReply({ params: offerOf(army), retCode: 0 });
  expect(shownIn(view.guildShopList)).toEqual([]);
  await answer(offerOf(recruits));
  // The thousands of a goods id give its shop: 31005 / 1000 rounds down to 31.
  expect(Math.floor(shownIn(view.guildShopList)[0] / 1000)).toBe(recruits);
  // Selects a camp, and then all again
  view.raceList.emit("itemTap", { index: 1, cell: view.raceList.cellAt(1) });
  const camps = () => new Set(shownIn(view.guildShopList).map((id: number) => orderOf(id)));
  expect([...camps()]).toEqual([2]);
  // A second tap on the same entry lifts the filter, so goods of six camps are listed again.
  view.raceList.emit("itemTap", { index: 1, cell: view.raceList.cellAt(1) });
  expect(camps().size).toBe(6);
  // If there are no goods, a message is shown
  view.selectTab(3);
  await passTime();
  sent.at(-1)!.onError({ retCode: 1 });
  expect(view.nothing.visible).toBe(true);
});
/**
 * The hundreds of order give the camp, so an order of 203 yields 2. It can stand below the test
 * that uses it, because tests run only after the whole module has been evaluated.
 */
const orderOf = (id: number) => Math.floor(exchange.rows.find((row) => row.id === id)!.order / 100);

test("Refreshing a shop is free at first, and then needs enough gold bars", async () => {
  const view = await open(supplies);
  const price = { ItemType: 10000, ItemId: 1001, ItemCount: 20, ItemStatus: 0 };
  // Both answers carry the same price and differ only in RefreshCount: 1 shows the free page, 2
  // the paid one.
  await answer(offerOf(supplies, { RefreshCount: 1, RefreshPrice: price }));
  expect([view.pages.refresh, view.pages.line]).toEqual(["free", "note"]);
  await answer(offerOf(supplies, { RefreshCount: 2, RefreshPrice: price }));
  expect([view.pages.refresh, view.pages.line, view.updateBtn.cost.text]).toEqual(["paid", "time", "20"]);
  view.updateBtn.emit("touchTap");
  expect(sent.at(-1)!.values).toEqual({ Type: 4, ShopId: supplies });
  // One bar less than the price of 20, so the tap must show a message and send nothing.
  MyData.user.diamond2 = 19 as never;
  const before = sent.length;
  view.updateBtn.emit("touchTap");
  expect([sent.length, toasts]).toEqual([before, ["资源不足"]]);
});

test("The purchase dialog sells goods at their price, up to the number left", async () => {
  const view = await open(army);
  await answer(offerOf(army));
  const [first] = view.guildShopList.data[0];
  EventMgr.dispatch(GameEvent.SHOP_BUY_SELECT, [first]);
  await passTime();
  const dialog = FairyGUI.getOpenUI("ShopBuyTipView")[0] as ShopBuyTipView;
  // LeftTimes is 3, so adding ten stops at 3. One piece costs 20 without and 14 with the discount,
  // hence 3 × 20 = 60 and 3 × 14 = 42.
  dialog.addTenBtn.emit("touchTap");
  expect([dialog.countTxt.text, dialog.oldPriceTxt.text, dialog.priceTxt.text]).toEqual(["3", "60", "42"]);
  expect(toasts).toEqual(["已达购买最大上限"]);
  dialog.buyBtn.emit("touchTap");
  expect(sent.at(-1)).toMatchObject({
    id: code.SHOP_C,
    values: { Type: 2, ShopId: army, ShopItemId: first.ShopItems.Id, ShopItemNum: 3 },
  });
  // After a refusal the dialog stays open, and the shop requests its offers again
  sent.at(-1)!.onError({ retCode: 1 });
  await passTime();
  expect(sent.at(-1)!.values).toEqual({ Type: 1, ShopId: army });
  expect(dialog.stage).toBeTruthy();
  // Three pieces still cost 42, so with 41 bars no request may go out.
  MyData.user.diamond2 = 41 as never;
  const before = sent.length;
  dialog.buyBtn.emit("touchTap");
  expect(sent).toHaveLength(before);
});

test("Prices are red while the player cannot pay them, and change as soon as he can", async () => {
  const view = await open(army);
  await answer(offerOf(army));
  const item = FairyGUI.control("ShopMainView", "guildShopList/0/item1") as unknown as {
    saleBtn: { titleColor: number };
  };
  EventMgr.dispatch(GameEvent.SHOP_BUY_SELECT, [view.guildShopList.data[0][0]]);
  await passTime();
  const dialog = FairyGUI.getOpenUI("ShopBuyTipView")[0] as ShopBuyTipView;
  const colors = () => [item.saleBtn.titleColor, dialog.priceTxt.color];
  const [white, red] = [0xffffff, 0xff5a4e];
  expect(colors()).toEqual([white, white]);
  // A single piece costs 14, so 13 and 14 are the two sides of the limit. The event announces the
  // new balance to both open windows.
  for (const [bars, color] of [
    [13, red],
    [14, white],
  ] as const) {
    MyData.user.diamond2 = bars as never;
    EventMgr.dispatch(GameEvent.resourceResult);
    await passTime();
    expect(colors()).toEqual([color, color]);
  }
});

test("An activity's shop is paid with the items that the activity drops", async () => {
  MyData.Activity203info = { cfgId: 1 };
  FairyGUI.open("LimiteShopMainView");
  await passTime();
  await answer(offerOf(drops));
  const view = FairyGUI.getOpenUI("LimiteShopMainView")[0] as LimiteShopMainView;
  const prices = view.guildShopList.data.flat().map(({ ShopItems }: any) => ShopItems.BuyPrice.ItemId);
  // Comparing sets checks every price at once, and an empty list would fail too.
  expect(new Set(prices)).toEqual(new Set([10_001]));
});

test("For goods of a game mode, the purchase dialog passes the chosen count to the mode", async () => {
  vi.spyOn(BagService.instance, "checkEnough").mockReturnValue(true);
  const confirm = vi.fn();
  const goods = { itemID: 20_004, sales: 3, need: 1001, needNum: 10, limit: 5 };
  FairyGUI.open(["ShopBuyTipView", goods, 201, 3, confirm, null]);
  await passTime();
  const dialog = FairyGUI.getOpenUI("ShopBuyTipView")[0] as ShopBuyTipView;
  // Of the 5 allowed pieces 3 are gone, so ten is cut to 2, and 2 × 10 gives the price of 20.
  dialog.addTenBtn.emit("touchTap");
  expect(dialog.priceTxt.text).toBe("20");
  dialog.buyBtn.emit("touchTap");
  expect(confirm).toHaveBeenCalledWith(2);
});
