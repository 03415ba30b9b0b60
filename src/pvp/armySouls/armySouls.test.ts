/*
 * Checks the prices, powers, red dots and seat records of army souls. One map stands in for the
 * bag, and another collects the values sent to the red dots, so a test fills the first and reads
 * the second. Bag and player are made afresh before each test, while `lit` keeps its last values
 * until checkRed sends new ones.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { ActivityService } from "#activities/ActivityService.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ArmyData, type SoulPkInfo } from "./ArmyData.ts";
import { costOf, rowAt, soulNumbered } from "./souls.ts";

await useGame();

const bag = new Map<number, number>();
const lit = new Map<string, unknown>();
vi.spyOn(RedMgr, "updateValue").mockImplementation((key, value) => void lit.set(key, value));

beforeEach(() => {
  bag.clear();
  // The map is read at each call, so a test can add items midway. An item that was never added
  // counts as 0.
  const getItemCount = (id: number) => bag.get(id) ?? 0;
  vi.spyOn(BagService, "instance", "get").mockReturnValue({ getItemCount } as never);
  // The souls start as an empty list, the form that mapOf has to turn into an object.
  MyData.user = { json: { armySoul: { souls: [], soulsReward: {} } } } as never;
});

const cost = (code: number, level: number) => {
  const soul = soulNumbered(code)!;
  return costOf(soul, rowAt(soul, level)!).map(([, item, count]) => `${item}×${count}`);
};

test("A fragment replaces a missing soul card, except at levels that need the card or a fixed price", () => {
  // For soul 3001 the card is 5301 and the fragment 5012. With only the fragment owned, level 8
  // takes it, levels 1 and 9 still ask for the card, and level 10 is a fixed price made of
  // cost_money alone.
  bag.set(5012, 1);
  expect([cost(3001, 1), cost(3001, 8), cost(3001, 9), cost(3001, 10)]).toEqual([
    ["5000×1", "5301×1"],
    ["5000×8", "5012×1"],
    ["5000×9", "5301×1"],
    ["5000×10", "5002×1"],
  ]);
  bag.set(5301, 1);
  expect(cost(3001, 8)).toEqual(["5000×8", "5301×1"]);
});

test("Red dots show when a soul can be awakened or raised, and never after its last level", () => {
  const dots = () => {
    ArmyData.checkRed();
    return [6, 2].map((quality) => lit.get(`V_ARMY_SOUL_LV_${quality}`));
  };
  expect([dots(), ArmyData.getSoulPower(), ArmyData.getSoulAtts()]).toEqual([
    [false, false],
    0,
    { 1: 0, 2: 0 },
  ]);
  bag.set(5000, 1).set(5601, 1);
  expect(dots()).toEqual([true, false]);
  // Soul 6001 is at its last level, so rowAt finds no row for level 101 and canRaise is false,
  // even with 999 of item 5000 in the bag.
  MyData.user.json.armySoul!.souls = { 6001: 100, 2001: 1 };
  bag.set(5000, 999);
  expect([dots()[0], ArmyData.getSoulPower()]).toEqual([false, 834_265 + 124]);
  const trialOfSouls = (quality: number) => ActivityService.instance.getTrialTaskProgress(4, quality);
  expect([6, 5, 2].map(trialOfSouls)).toEqual([100, 0, 1]);
});

test("A player's old seat is free after he has moved to another one", () => {
  const record = (nSoulID: number, nPlayerID: number) => ({ nSoulID, nPlayerID }) as SoulPkInfo;
  ArmyData.parseArmyPlayerData([record(2001, 1), record(2002, 2), record(2003, 3)]);
  // Player 1 moves from 2001 to 2002 and replaces player 2 there. The new record only names the
  // seat he takes, so the one he left has to be given as well to be emptied.
  ArmyData.parseArmyPlayerData([record(2002, 1)], true, 2001, 2002);
  const holders = [2001, 2002, 2003].map((code) => ArmyData.getSoulData(code)?.nPlayerID);
  expect(holders).toEqual([undefined, 1, 3]);
});
