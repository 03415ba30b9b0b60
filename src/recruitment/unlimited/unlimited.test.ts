/*
 * Checks drawing, confirming, the chances and the conversion of older results against imported
 * tables and one small drop table. Spies replace sending, opening windows and showing tips, so the
 * tests read the outcome from recorded calls. The whole file shares these spies.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { draw } from "#assets/tables/draw.ts";
import { hero } from "#assets/tables/hero.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { oddsOf } from "./odds.ts";
import { heroesOf, UnlimitDrawService } from "./UnlimitDrawService.ts";

useTables(draw, hero, languageConfig, {
  name: "drop",
  keys: ["id"],
  rows: [{ id: 5, dropAward: "60000_10405_1_20,60000_10501_1_50,60000_20401_1_30" }],
});

const ten = draw.rows.filter(({ type }) => type === 12).slice(0, 10);
const ids = ten.map(({ id }) => id);
const sent = vi.spyOn(MyClient.inst, "sendMsg").mockReturnValue(undefined as never);
const opened = vi.spyOn(FairyGUI, "open").mockReturnValue();
const told = vi.spyOn(TipsViewSystem, "show").mockReturnValue(undefined as never);
// Clears only the recorded calls. The mocked return values stay, so still nothing is really sent
// or opened.
beforeEach(() => vi.clearAllMocks());

function serviceWith(rewardId: number[], state: number): UnlimitDrawService {
  const service = new UnlimitDrawService();
  service.getInfo({ rewardId, num: 3, state });
  return service;
}

test("Drawing again asks for confirmation only if the wished hero is among the ten results", () => {
  const service = serviceWith(ids, 1);
  service.targetHero = 1;
  service.onDraw();
  expect(sent).toHaveBeenCalledExactlyOnceWith(code.INFINITE_DRAW, {}, undefined);

  service.targetHero = heroesOf(ids)[4]!.itemID;
  service.onDraw();
  expect(sent).toHaveBeenCalledOnce();
  // The window's name and its parameters arrive together as one array in the first argument.
  const [[, question]] = opened.mock.calls[0] as unknown as [[string, { onConfirm(): void }]];
  question.onConfirm();
  expect(sent).toHaveBeenCalledTimes(2);
});

test("A second tap sends no draw before the first answer, and nothing is sent after the activity's end", () => {
  const underWay = vi.spyOn(MyClient.inst, "underWay").mockReturnValue([{}]);
  serviceWith(ids, 1).onDraw();
  underWay.mockRestore();
  // State 2 is not the running state 1, so both calls stop at the closed activity. The empty list
  // below stops earlier, at the missing data.
  const over = serviceWith(ids, 2);
  over.onDraw();
  over.onConfirm();
  serviceWith([], 1).onConfirm();
  expect(told.mock.calls.flat()).toEqual(["正在招募", "活动已关闭", "活动已关闭", "数据异常"]);
  expect(sent).not.toHaveBeenCalled();
});

test("Chances come from the draw table or from the weights of a drop, highest first", () => {
  const rates = oddsOf({ type: 12 }).map(({ rate }) => rate);
  // One digit of precision accepts a sum less than 0.05 away from 1.
  expect(rates.reduce((sum, rate) => sum + rate, 0)).toBeCloseTo(1, 1);
  // The weights 20, 50 and 30 add up to 100, and the row lists them unsorted.
  expect(oddsOf({ type: 0, dropId: 5 })).toEqual([
    { defId: 10_501, rate: 0.5 },
    { defId: 20_401, rate: 0.3 },
    { defId: 10_405, rate: 0.2 },
  ]);
});

test("Results in the older format show their items and existing heroes", () => {
  const { id, race, star } = hero.rows[0]!;
  // Hero 7 has no row and is dropped, and `b` adds nothing.
  const shown = new UnlimitDrawService().parseHeroList({
    a: { 1: { 20001: 5 }, 2: { [id]: 1, 7: 1 } },
    b: {},
  });
  expect(shown).toEqual([
    { itemID: 20_001, count: 5 },
    { id, heroID: id, race, star, level: 1 },
  ]);
});
