/*
 * Drives the bag and its dialogs for selling, using and choosing items through their real layouts
 * and tables, while spies stand in for the server calls that the tests check. A test fills
 * BagService with `hold` and `giveSpecial`, shows a window with `open`, presses controls with
 * `tap`, and then reads the window's state or the arguments that a spy received. Services, player
 * data and open windows are shared between tests, so the hooks reset them. Drawing is not
 * immediate: after most actions that change a list or close a window, a test has to await
 * `passTime` before it looks.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { card } from "#assets/tables/card.ts";
import { drop } from "#assets/tables/drop.ts";
import { dropGroup } from "#assets/tables/dropGroup.ts";
import { hero } from "#assets/tables/hero.ts";
import { item } from "#assets/tables/item.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { specialItem } from "#assets/tables/specialItem.ts";
import * as layouts from "#assets/ui/BagView/NewBagView.ts";
import * as buttons from "#assets/ui/common/buttons.ts";
import * as cells from "#assets/ui/common/cells.ts";
import * as frameLayouts from "#assets/ui/common/frames.ts";
import * as values from "#assets/ui/common/values.ts";
import * as dialogs from "#assets/ui/ItemTipsView/uses.ts";
import { ItemQuickType, ItemTipsSourceType } from "#declarations/items.ts";
import { frames } from "#engine/frames.ts";
import type { Button } from "#kit/Button.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { setDebug } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime, useLayouts, useStage } from "#tests/useLayouts.ts";
import * as ways from "../navigation/ways.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { ItemChooseView } from "./ItemChooseView.ts";
import { ItemDailyView } from "./ItemDailyView.ts";
import { ItemOptionalView } from "./ItemOptionalView.ts";
import { ItemQuickTipsView } from "./ItemQuickTipsView.ts";
import { NewBagView } from "./NewBagView.ts";

const [giftBox, purse, fiveStarBox, fourStarBox, choiceBox] = [20_110, 20_101, 20_208, 22_208, 20_111];
const [badge, rifle, boots] = [2004, 40_108, 40_401];
const bag = ItemTipsSourceType.bag;

/**
 * Messages shown to the player, in order. Reading them with `pop` also removes the latest, so a
 * later check can prove that nothing new was said.
 */
let told: string[] = [];

beforeAll(() => {
  setDebug(false);
  useStage();
  useLayouts("common", buttons, cells, frameLayouts, values);
  useLayouts("CommonPlus");
  useLayouts("BagView", layouts);
  useLayouts("ItemTipsView", dialogs);
  useTables(card, drop, dropGroup, hero, item, languageConfig, specialItem);
  services.setup();
});
// The spy is made anew for each test because `restoreAllMocks` removes it afterwards. Ordinary
// items are not cleared here: a test that depends on them calls `hold`, which replaces the whole
// stock.
beforeEach(() => {
  told = [];
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void told.push(text));
  MyData.user = Object.assign(new UserData(), { json: {}, cardMaxCount: 100 });
  BagService.instance.specialItems.clear();
});
// Windows close while the spies are still in place, so anything they call on closing does not
// reach the real functions.
afterEach(async () => {
  await closeWindows();
  vi.restoreAllMocks();
});

const records = (counts: Record<number, number>) =>
  Object.entries(counts).map(([id, count]) => ({ itemID: Number(id), count }));
const hold = (counts: Record<number, number>) =>
  BagService.instance.updateItems({ value: 0, itemInfos: records(counts) });

/**
 * Windows are opened and found by class name, so the class must have the name it is registered
 * under. If the window did not open, the result is undefined despite its type.
 */
async function open<Window>(type: new () => Window, ...args: unknown[]): Promise<Window> {
  FairyGUI.open([type.name, ...args]);
  await passTime();
  return FairyGUI.getOpenUI(type.name)[0] as unknown as Window;
}

const tap = (...controls: Button[]) => controls.forEach((control) => FairyGUI.click(control));
const isOpen = (type: { name: string }) => FairyGUI.getOpenUI(type.name).length > 0;

// The bag

const shown = ({ list2 }: NewBagView) => (list2.data as { itemID: number }[]).map(({ itemID }) => itemID);

const tab = (view: NewBagView, page: number) => view.getTabObj(page) as Button;

/**
 * `uuid` tells boxes of the same kind apart, and `defId` becomes the item id of the cell.
 */
function giveSpecial(uuid: string, defId = 30_001): void {
  const itemInfo = [{ uuid, defId, useNum: 0, lastGetAwardTime: new Uint64(), createTime: new Uint64() }];
  BagService.instance.updateSpecialItem({ type: 0, itemInfo });
}

test("Each page of the bag shows its kind, with the best equipment and the openable items first", async () => {
  // The boots have the higher id but come after the rifle, which shows that quality and stars
  // outweigh the id. 110405 and 424242 are held too, yet appear on none of the three pages
  // checked.
  hold({ [boots]: 2, [badge]: 5, [rifle]: 1, 110405: 9, [giftBox]: 1, [fourStarBox]: 1, 424242: 1 });
  giveSpecial("1");
  const view = await open(NewBagView);
  expect([shown(view), tab(view, 0).selected, tab(view, 3).visible]).toEqual([[rifle, boots], true, false]);
  tap(tab(view, 1));
  await passTime(40);
  expect(shown(view)).toEqual([fourStarBox, 30_001, giftBox, badge]);
  // The first three cells are boxes that can be opened and have a red dot; the badge has none.
  const dots = [0, 1, 2, 3].map((index) => (view.list2.cellAt(index) as any).imgRed.visible);
  expect(dots).toEqual([true, true, true, false]);
  await passTime(100);
  tap(tab(view, 2));
  await passTime(40);
  // Nothing held belongs to the third page, so its list is empty and the note appears. Visiting
  // the page also sets `isClickTab2`.
  expect([shown(view), view.nothing.visible, BagService.instance.isClickTab2]).toEqual([[], true, true]);
  expect(view.nothing.title).toContain("勋章");
});

test("The bag updates when items arrive, and a page with only a special item is not shown as empty", async () => {
  hold({});
  giveSpecial("1");
  const view = await open(NewBagView);
  // The window starts on the equipment page, which a special item does not fill.
  expect(view.nothing.visible).toBe(true);
  tap(tab(view, 1));
  await passTime(40);
  expect([shown(view), view.nothing.visible]).toEqual([[30_001], false]);
  // Unlike `hold`, this adds to the stock. The window is already open and must redraw by itself;
  // the badge goes last because it cannot be opened.
  BagService.instance.updateItemFrom({ itemInfo: records({ [badge]: 3 }) });
  await passTime(40);
  expect(shown(view)).toEqual([30_001, badge]);
});

test("A tap on an item in the bag opens its description, or the choice of its contents", async () => {
  const opening = vi.spyOn(ways, "openScreen").mockImplementation(() => {});
  hold({ [badge]: 5, [fiveStarBox]: 2 });
  giveSpecial("7");
  const view = await open(NewBagView);
  tap(tab(view, 1));
  await passTime(40);
  for (const cell of view.list2.children) FairyGUI.click(cell);
  // The calls follow the order of the cells. Only the special item passes a uuid, since its item
  // id alone does not say which box was tapped.
  expect(opening.mock.calls).toEqual([
    ["ItemOptionalView", fiveStarBox, 2, bag],
    ["ItemTipsView", 30_001, 1, bag, null, null, "7"],
    ["ItemTipsView", badge, 5, bag],
  ]);
});

// Counts

test("An amount stays within its limits, and input that is not a number changes nothing", async () => {
  hold({ [rifle]: 5 });
  // Calling `done` at once lets the sale finish without a server.
  const sale = vi.spyOn(net, "equipSell").mockImplementation((_id, _count, done) => done?.());
  const view = await open(ItemQuickTipsView, rifle, ItemQuickType.SELL);
  const field = view.count.count;
  // Imitates a player who types and then leaves the field, since the input is judged on
  // `focusOut`. The message is popped, so input that causes none yields undefined.
  const type = (text: string) => {
    field.text = text;
    field.emit("focusOut");
    return [view.nowCount, field.text, view.money.text, told.pop()];
  };
  // With 5 held, 150 is cut to 5 and 0 is raised to 1, each with a message. Empty text and "1e1"
  // restore the previous amount silently, although `Number` would read them as 0 and 10. The price
  // is rounded only for display: five times 1.3万 would be 6.5万, not 6.4万.
  expect(type("150")).toEqual([5, "5", "6.4万", "已经超过最大值了"]);
  expect(type("")).toEqual([5, "5", "6.4万", undefined]);
  expect(type("0")).toEqual([1, "1", "1.3万", "已经超过最小值了"]);
  expect(type("1e1")).toEqual([1, "1", "1.3万", undefined]);
  // One step up from 1 gives the 2 that are sold. `slice` drops the callback, which cannot be
  // compared usefully.
  tap(view.count.add, view.btn);
  await passTime();
  expect([sale.mock.lastCall?.slice(0, 2), isOpen(ItemQuickTipsView)]).toEqual([[rifle, 2], false]);

  hold({ [purse]: 300 });
  const uses = await open(ItemQuickTipsView, purse, ItemQuickType.USE);
  tap(uses.count.cutTenBtn, uses.count.addTenBtn, uses.count.addTenBtn);
  // The limit is 99 even though 300 are held. From 99, the taps lead to 89, 99 and 109, and the
  // last is cut back to 99 with the message.
  expect([uses.nowCount, told.pop()]).toEqual([99, "已经超过最大值了"]);
});

// Choices

test("Choosing one of several things in a box sends its position to the server", async () => {
  const use = vi.spyOn(net, "itemUse").mockImplementation(() => {});
  const view = await open(ItemChooseView, choiceBox);
  const [, , third] = view.listItems.children as any[];
  // 430 is the height of four rows with their gaps: 100 × 4 + 10 × 3.
  expect([third.itemName.text, view.listItems.height]).toEqual(["勇气徽章", 430]);
  tap(third.btnSelected);
  await passTime();
  // The arguments are the box, an amount of 1 and the position counted from zero, so the third
  // choice is sent as 2.
  expect([use.mock.lastCall, isOpen(ItemChooseView)]).toEqual([[choiceBox, 1, 2], false]);
});

test("To open several boxes, the player first chooses an item, and then an amount within the limits", async () => {
  const choose = vi.spyOn(net, "itemOptional").mockImplementation(() => {});
  const view = await open(ItemOptionalView, fourStarBox, 15, bag);
  const { addTenBtn, addOneBtn, cutOneBtn, heroList } = view;
  tap(addTenBtn, view.btnSure);
  // Without a choice, both the amount button and the confirm button are refused with the same
  // message, and the amount stays at 1.
  expect([view.curNum, ...told]).toEqual([1, "请先选择1个物品", "请先选择1个物品"]);
  heroList.selectedIndex = 1;
  tap(addTenBtn);
  expect([view.curNum, cutOneBtn.enabled]).toEqual([11, true]);
  tap(addTenBtn);
  // 11 + 10 would be 21, so the amount stops at the 15 boxes given to the window, and the button
  // for one more is disabled.
  expect([view.curNum, addOneBtn.enabled, told.at(-1)]).toEqual([15, false, "已达最大可获得数量"]);
  tap(view.btnSure);
  await passTime();
  expect(choose.mock.lastCall).toEqual([fourStarBox, 10_405, 15]);
  expect(isOpen(ItemOptionalView)).toBe(false);

  // Without the bag as its source, the window is only a preview and hides the controls for
  // confirming and adding.
  const preview = await open(ItemOptionalView, fourStarBox, 15);
  expect([preview.btnSure.visible, preview.addOneBtn.visible]).toEqual([false, false]);
});

// Boxes with several uses

test("A box with several rewards counts down to the next one, and closes when it is used up", async () => {
  const now = Date.now() / 1000;
  // Both clocks are set to the same moment, so the countdown starts from a known server time.
  [MyData.curServerTime, MyData.curClientTime] = [now, frames.now];
  const sync = (type: number, useNum: number) => {
    const info = { uuid: "1", defId: 30_002, useNum, createTime: new Uint64() };
    // An hour ago plus 1500 milliseconds. As a reward comes an hour after the last one, 1.5
    // seconds of waiting remain.
    const due = Uint64.Create(Math.floor((now - 3600) * 1000) + 1500);
    BagService.instance.updateSpecialItem({ type, itemInfo: [{ ...info, lastGetAwardTime: due }] });
    EventMgr.dispatch(code.SYNC_SPECIAL_ITEM_INFO);
  };
  sync(0, 1);
  const view = await open(ItemDailyView, "1");
  const pages = () => view.listItems.children.map((cell) => (cell as any).getController("type").page);
  // One of the four rewards has been used, so the first is taken and the others wait.
  expect([pages(), view.btnGet.enabled]).toEqual([["taken", "waiting", "waiting", "waiting"], false]);
  expect((view.listItems.children[1] as any).labWait.text).toMatch(/^00:00:0\d\n可领取$/);
  // Longer than the remaining 1.5 seconds, so the second reward becomes ready without news from
  // the server.
  await passTime(3000);
  expect([pages()[1], view.btnGet.enabled]).toEqual(["ready", true]);
  // All four rewards are now used, which closes the window.
  sync(1, 4);
  await passTime();
  expect(isOpen(ItemDailyView)).toBe(false);
});
