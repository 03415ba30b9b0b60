/*
 * Checks how `MoneyService` reads amounts and decides whether draws can be paid. Prices come from
 * two tables that are filled once. `own` replaces the whole user and reports items to the bag, so
 * a test has to call it before it changes single fields of the user. The draw records are cleared
 * before each test, and a test sets just the ones it needs.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { MoneyType } from "#declarations/MoneyType.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import type { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { BagService } from "../items/BagService.ts";
import { MoneyService } from "./MoneyService.ts";

beforeAll(() => {
  const columns = { head: ["id", "costOrder", "goldCost"], keys: ["id"] };
  // `join` without an argument puts commas between the entries, which makes one cost text with
  // four rising prices.
  const prices = [2000, 2500, 3000, 3500].map((price) => `10000_1001_${price}`).join();
  JsonTableMgr.setJson("drawBase", {
    ...columns,
    data: [
      [1, "30000_20004_1", "0"],
      [2, "30000_20008_1,30000_20005_1,10000_1001_200", "0"],
      [9, "30000_1040_100", prices],
    ],
  });
  JsonTableMgr.setJson("activity404Base", {
    head: ["id", "value"],
    keys: ["id"],
    data: [
      [1001, "30000_20007_1,10000_1001_500"],
      [1002, "10000_1001_4000"],
      [1003, "20"],
    ],
  });
  services.setup();
});

function own(diamonds: number, items: Record<number, number> = {}): void {
  const words = { diamond: new Uint64(diamonds), diamond2: new Uint64() };
  MyData.user = { ...words, money: new Uint64(5), json: {} } as unknown as UserData;
  const itemInfos = Object.entries(items).map(([id, count]) => ({ itemID: Number(id), count }));
  BagService.instance.updateItems({ value: 0, itemInfos });
}

beforeEach(() => {
  [MyData.DrawInfo, MyData.Activity404info] = [null!, null];
  own(0);
});

test("Each currency's amount is read from where it is stored", () => {
  const money = MoneyService.instance;
  own(0, { [MoneyType.BADGE]: 3, [MoneyType.TEACHER_LEARN_TICKET]: 2 });
  MyData.user.diamond = new Uint64(4_000_000_000);
  // The second argument is the high word, worth 4,294,967,296. Together with the 4,000,000,000 in
  // each low word, that makes exactly 12,294,967,296, which is enough for the same price but not
  // for one more.
  MyData.user.diamond2 = new Uint64(4_000_000_000, 1);
  expect(money.isEnough(MoneyType.DIADOM, 12_294_967_296)).toBe(true);
  expect(money.isEnough(MoneyType.BIND_DIAMON, 12_294_967_297)).toBe(false);
  expect([money.isEnough(MoneyType.GOLD, 5), money.isEnough(MoneyType.yongqihuizhang, 3)]).toEqual([
    true,
    true,
  ]);
  // The answer here is undefined rather than false, although the bag holds two of them.
  expect(money.isEnough(MoneyType.TEACHER_LEARN_TICKET, 1)).toBeUndefined();
  expect(money.getMoneyValue(MoneyType.TEACHER_LEARN_TICKET)).toBe(2);
  expect(money.getMoneyValue(MoneyType.WARBREAK_EXP)).toBe(0);
});

test("A newly registered currency is read from its registered place", () => {
  own(7, { 21: 4, 22: 5 });
  Object.assign(MyData.user, { exp: 3, json: { maze: { coins: 6 } } });
  MyData.NewGuildPlayerInfo = partly({ guildContribute: 8 });
  // The sources in turn: a field of the user, the count of another item, the sum of two fields (0
  // + 7), the count of the item with the currency's own id, a path within `json`, and the guild
  // contribution.
  const places = [
    [1, "exp"],
    [2, 21],
    [3, ["diamond2", "diamond"]],
    [4],
    [5, ["maze", "coins"]],
    [6],
  ] as const;
  // Each pass registers currency 22 again and reads it at once, since the next registration
  // replaces the place. The last one stays in force for the check with `isEnough` below.
  const amounts = places.map(([place, source]) => {
    MoneyService.instance.register(22, 0, place, source);
    return Number(MoneyService.instance.getMoneyValue(22));
  });
  expect(amounts).toEqual([3, 4, 7, 5, 6, 8]);
  expect(MoneyService.instance.isEnough(22, 8)).toBe(true);
});

test("All currencies are zero before the player's data has arrived", () => {
  MyData.user = null!;
  expect(
    [MoneyType.DIADOM, MoneyType.GOLD, MoneyType.WARBREAK_EXP].map((type) =>
      Number(MoneyService.instance.getMoneyValue(type)),
    ),
  ).toEqual([0, 0, 0]);
});

// Ten draws cost 1800 gold bars, not ten times the single price of 200. Five of item 20008 leave
// five draws, which 1000 covers at 200 each; nine leave one draw, and 100 is too little for it.
test.each([
  [1800, {}, true],
  [1799, {}, false],
  [0, { 20005: 10 }, true],
  [1000, { 20008: 5 }, true],
  [100, { 20008: 9 }, false],
])("Ten draws can be paid with %i gold bars and %o: %s", (diamonds, items, result) => {
  own(diamonds, items);
  expect(MoneyService.instance.CanDraw(2, 1)).toBe(result);
});

test("A free draw counts only on its own page and only for a single draw", () => {
  MyData.DrawInfo = partly({ advancedFree: 1 });
  // The method is taken off the instance, so it has to work without being called on it. The player
  // owns no gold bars here, so that only the free draw can make the answer true.
  const { CanDraw } = MoneyService.instance;
  expect([CanDraw(2, 0), CanDraw(2, 1), CanDraw(1, 0)]).toEqual([true, false, false]);
});

test("The price of a draw in the rift rises with earlier draws of the same hero", () => {
  // The earlier draws are listed in another order than the places and leave out 91, so they have
  // to be matched by `drawId`.
  const drawPro = [{ drawId: 91 }, { drawId: 92 }, { drawId: 93 }];
  MyData.DrawInfo = partly({
    specialDrawInfo: {
      drawPro,
      drawNum: [
        { drawId: 93, drawNum: 2 },
        { drawId: 92, drawNum: 9 },
      ],
    },
  });
  const { CanDrawTimeAndSpaceRift: canDraw } = MoneyService.instance;
  // Finds the lowest amount that suffices at each place; the comma expression sets the player's
  // gold bars before asking.
  const prices = [0, 1, 2].map((place) =>
    [1999, 2000, 2999, 3000, 3499, 3500].find((diamonds) => (own(diamonds), canDraw(1, place))),
  );
  // No earlier draws mean the first price, 2000. Two lead to the third, 3000, and nine go past the
  // end of the list and stay at the last, 3500.
  expect(prices).toEqual([2000, 3500, 3000]);
  own(0, { 1040: 100 });
  expect([canDraw(0, 0), canDraw(1, 0), canDraw(2, 0)]).toEqual([true, false, false]);
});

test("Gold bars pay only for a limited number of daily draws for the chosen hero", () => {
  const { CanDraw404 } = MoneyService.instance;
  const can = (mode: number, diamonds: number, tickets: number, drawn: number) => {
    own(diamonds, { 20007: tickets });
    MyData.Activity404info = partly({ freeNum: 0, diamondDrawNum: drawn });
    return CanDraw404(mode);
  };
  // A single draw costs 500 and is the last one allowed after 19. A ticket still pays when the
  // limit of 20 is reached.
  expect([can(0, 500, 0, 19), can(0, 500, 0, 20), can(0, 0, 1, 20)]).toEqual([true, false, true]);
  // Ten draws for gold bars must fit under the limit as a whole: 10 + 10 is allowed, 11 + 10 is
  // not.
  expect([can(1, 4000, 0, 10), can(1, 4000, 0, 11), can(1, 0, 10, 20)]).toEqual([true, false, true]);
  // Six tickets leave four draws at 500 each, so 2000 is needed and 1999 fails. Only these four
  // count towards the limit: 16 + 4 fits, 17 + 4 does not.
  expect([can(1, 2000, 6, 16), can(1, 2000, 6, 17), can(1, 1999, 6, 0)]).toEqual([true, false, false]);
});
