/*
 * Exercises the bag service against a few table rows that are loaded once, with window opening and
 * the shortage prompt replaced by spies. Before each test the spies are cleared, the services are
 * set up again and the clock is set to one fixed moment. The tests then feed server-style messages
 * through `fill`, `change` or events, and check the stored counts, the order of events, or what
 * the spies received.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import type { SpecialItemInfo } from "#schema/Item_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import * as ak from "#shell/ak.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { standInService } from "#tests/standIn.ts";
import "../money/MoneyService.ts";
import { BagService } from "./BagService.ts";

/**
 * Noon UTC on May 10th in seconds, which is 20:00 in UTC+8, so the next midnight there is four
 * hours away.
 */
const now = Date.UTC(2021, 4, 10, 12) / 1000;
const opened = vi.spyOn(ak.FairyGUI, "open").mockImplementation(() => undefined as never);
const shortage = vi.spyOn(UIUtils, "checkItemOrMoneyCount").mockReturnValue(false);

standInService("SmithyService", { updateRedByType() {} });
beforeAll(() => {
  const set = (name: string, head: string[], ...data: unknown[][]) =>
    ak.JsonTableMgr.setJson(name, { head, keys: ["id"], data });
  // The `itemtype` 10000 sends 1001 and 1028 to the money service in `checkEnough`; the other rows
  // are counted in the bag.
  set(
    "item",
    ["id", "bagtype", "usetype", "color", "itemtype"],
    [1001, 0, 0, 5, 10000],
    [1028, 0, 0, 5, 10000],
    [40101, 1, 5, 2, 30000],
    [40102, 1, 5, 2, 30000],
    [40117, 1, 5, 6, 30000],
    [110401, 3, 4, 4, 30000],
    [110402, 3, 4, 4, 30000],
    [110501, 3, 4, 5, 30000],
    [2065, 2, 2, 5, 30000],
  );
  set("equipment", ["id", "type"], [40101, 1], [40102, 1], [40117, 1]);
  set("itemPiece", ["id", "heroCostNum", "race"], [110401, 20, 1], [110402, 20, 1], [110501, 50, 2]);
  // The id doubles as `timeType`, so the `defId` of a case below selects its schedule. Each has
  // three uses.
  const schedules = [1, 2, 3, 4].map((type) => [type, 3, type, 60]);
  set("specialItem", ["id", "useNum", "timeType", "timeValue"], ...schedules);
});

afterAll(() => vi.restoreAllMocks());

let bag: BagService;

beforeEach(() => {
  vi.clearAllMocks();
  services.setup();
  bag = BagService.instance;
  MyData.user = null!;
  [MyData.curServerTime, MyData.curClientTime] = [now, frames.now];
});

/**
 * Integer keys are enumerated in ascending order, so entries reach the bag sorted by id, however
 * the literal is written.
 */
const records = (counts: Record<number, number>) =>
  Object.entries(counts).map(([itemID, count]) => ({ itemID: Number(itemID), count }));
const fill = (counts: Record<number, number>) => bag.updateItems({ value: 0, itemInfos: records(counts) });
const change = (counts: Record<number, number>) => bag.updateItemFrom({ itemInfo: records(counts) });

test("Item changes update the counts and send one event each, or two for a removal", () => {
  fill({ 1: 5, 2: 6, 3: 7 });
  const told: number[][] = [];
  const owner = {};
  ak.EventMgr.addEventListener(
    GameEvent.updateItem,
    ({ params }) => told.push([params.itemID, params.count]),
    owner,
  );
  // Item 1 is removed, so 3 moves from the end to index 0. Item 4 was not held, so it is appended
  // with count 0 instead of being deleted, and sends a single event.
  change({ 1: 0, 2: 8, 4: 0 });
  ak.EventMgr.removeEvents(owner);
  expect(told).toEqual([
    [1, 0],
    [1, 0],
    [2, 8],
    [4, 0],
  ]);
  expect([1, 2, 3, 4].map((id) => bag.getItemCount(id))).toEqual([0, 8, 7, 0]);
  expect([bag.getItem(4), bag.getItem(3)?.count]).toEqual([undefined, 7]);
  // The list was 3, 2, 4. Removing 3 moves 4 to the front, and 4 is still listed although
  // `getItem` hides it.
  change({ 3: 0 });
  expect(bag.getItems().map(({ itemID }) => itemID)).toEqual([4, 2]);
});

test("The bag knows whether it holds better equipment for a part", () => {
  fill({ 40101: 2, 40117: 1 });
  // Ids are compared as numbers: 40117 beats 40116 but not itself. Part 2 has no equipment, so 0
  // is compared with 0.
  expect([bag.getPowerTips(1, 40116), bag.getPowerTips(1, 40117), bag.getPowerTips(2, 0)]).toEqual([
    true,
    false,
    false,
  ]);
  change({ 40117: 0, 40102: 4 });
  expect(bag.getPowerTips(1, 40102)).toBe(false);
  expect(bag.getEquipCountMapByPart(1)).toEqual({ 40101: 2, 40102: 4 });
  // A full update rebuilds the equipment lists, so nothing from the earlier bag may remain for
  // part 1.
  fill({ 2065: 1 });
  expect(bag.getPowerTips(1, 40101)).toBe(false);
});

test("Items that changed during a lost connection send the usual events", () => {
  const told: number[][] = [];
  const owner = {};
  const hear = ({ params }: { params: { itemID: number; count: number } }) =>
    told.push([params.itemID, params.count]);
  ak.EventMgr.addEventListener(GameEvent.updateItem, hear, owner);
  fill({ 1: 5, 2: 6, 3: 7 });
  expect(told).toEqual([]);
  // Vanished items are told first, then changed ones in list order. Item 2 keeps its count and
  // stays silent, and a removal sends one event here, not two.
  fill({ 2: 6, 3: 2, 4: 1 });
  ak.EventMgr.removeEvents(owner);
  expect(told).toEqual([
    [1, 0],
    [3, 2],
    [4, 1],
  ]);
});

test("A shortage of items is shown only if requested, and in the requested way", () => {
  fill({ 2065: 2 });
  expect([bag.checkEnough(2065, 2, true), bag.checkEnough(2065, 3)]).toEqual([true, false]);
  expect(shortage).not.toHaveBeenCalled();
  expect([bag.checkEnough(2065, 3, true), bag.checkEnough(1001, 1, true, Shortage.tell)]).toEqual([
    false,
    false,
  ]);
  expect(shortage.mock.calls).toEqual([
    [2065, Shortage.offer],
    [1001, Shortage.tell],
  ]);
  // An amount of 0 is not enough by itself: 1028 is left to the money service, and the last id has
  // no row, so it is refused before anything is counted.
  expect([bag.checkEnough(1028, 0), bag.checkEnough(9_999_999, 0)]).toEqual([false, false]);
});

test("Hero pieces that are more than enough come first, then those of better quality", () => {
  fill({ 110402: 20, 110401: 20, 110501: 1, 2065: 9 });
  const ids = (race?: number) => bag.getPiece(4, race).map(({ itemID }) => itemID);
  // Exactly 20 of 20 is not yet "more than enough", so colour decides and 110501 leads with a
  // single piece. Equal colours fall back to the lower id.
  expect([ids(), ids(1)]).toEqual([
    [110501, 110401, 110402],
    [110401, 110402],
  ]);
  // With 21 of 20, 110402 overtakes the piece of better colour.
  change({ 110402: 21 });
  expect(ids()).toEqual([110402, 110501, 110401]);
});

test("Gained items are shown one window after another, and drawn heroes one by one", () => {
  const first = { dropType: 0, 30000: { 2065: 1 } };
  const second = { dropType: 3 };
  ak.EventMgr.dispatch(GameEvent.dropDataResult, first);
  ak.EventMgr.dispatch(GameEvent.dropDataResult, second);
  // An event without a drop must open nothing and leave the queue alone.
  ak.EventMgr.dispatch(GameEvent.dropDataResult);
  expect(opened).toHaveBeenLastCalledWith(["GainitemView", first]);
  // The first gain left the queue when its window opened. The second waits, because nothing here
  // marks that window as closed.
  expect(bag.gainItemData).toEqual([second]);
  bag.onDrop({ dropType: 2, 2: { 11023: 1, 11011: 2 } });
  expect(opened).toHaveBeenLastCalledWith(["SummonIngView", [11011, 11011, 11023], 0]);
});

const hour = 3600;
/** Midnight before May 11th in UTC+8, independent of the time zone of the test. */
const midnight = Date.UTC(2021, 4, 10, 16) / 1000;

/** Each case: schedule, uses taken, last use and creation in hours before now, and when each use is ready. */
test.each<[string, number, number, number | null, number, (number | undefined)[], boolean]>([
  ["daily, taken today", 1, 1, 1, 50, [-1, midnight, undefined], false],
  ["daily, taken yesterday", 1, 1, 21, 50, [-1, 0, undefined], true],
  ["an hour after each use", 2, 1, 0.5, 50, [-1, now + hour / 2, undefined], false],
  ["an hour after each use, never used", 2, 0, null, 50, [0, undefined, undefined], true],
  ["each hour from the beginning", 3, 0, null, 0, [now + hour, now + 2 * hour, now + 3 * hour], false],
  ["with each midnight", 4, 0, null, 1, [midnight, midnight + 24 * hour, midnight + 48 * hour], false],
  ["used up", 3, 3, 1, 50, [-1, -1, -1, -1], true],
])("A special item knows when it can be used: %s", (_name, defId, useNum, last, begun, times, isReady) => {
  // Server times are in milliseconds, while `now` and the expected times are in seconds.
  const ago = (hours: number) => Uint64.Create((now - hours * hour) * 1000);
  const item: SpecialItemInfo = {
    uuid: "a",
    defId,
    useNum,
    lastGetAwardTime: last === null ? new Uint64() : ago(last),
    createTime: ago(begun),
  };
  bag.updateSpecialItem({ type: 0, itemInfo: [item] });
  // The results are −1 for a use already taken, 0 for one that is ready at once, and undefined
  // where the time depends on a use still to come. For example, a last use 21 hours ago fell at
  // 23:00 on the previous day in UTC+8, so the daily item is ready again.
  expect(times.map((_, use) => bag.getSpecialItemsTime("a", use))).toEqual(times);
  // Looks at the use whose index equals the uses taken. When used up, that is index 3 with time
  // −1, which lies in the past and so counts as ready.
  expect(bag.checekSpecialItemState("a")).toBe(isReady);
  // Any type other than 0 removes the item. An unknown identity has no time and is not ready,
  // unlike an item that is used up.
  bag.updateSpecialItem({ type: 1, itemInfo: [item] });
  expect(bag.checekSpecialItemState("a")).toBe(false);
});
