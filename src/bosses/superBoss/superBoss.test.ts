/*
 * Tests the rules of the super boss mode and the map window that shows its stages. The first two
 * tests call `SuperBossData` directly, for unlocking, star rewards, hero levels, prices and VIP
 * limits. The last one opens the window and checks that it follows the same data when stages are
 * won. Progress is fed in through `updateItem` as JSON text, or written straight into the user,
 * after which the dependent check is called by hand.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import "#bloodWeapons/weapons/BloodWeaponData.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { SuperBossData } from "./SuperBossData.ts";
import type { SuperCopyView } from "./SuperCopyView.ts";
import "./SuperCopyView.ts";

const toasts: string[] = [];

beforeAll(async () => {
  await useGame("SuperBoss");
});
beforeEach(() => {
  toasts.length = 0;
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void toasts.push(text));
  // Barrier 90 lies below the 94 that the third stage asks for, so that stage stays locked in the
  // last test. The empty `json` means that no super boss progress exists yet.
  MyData.user = Object.assign(new UserData(), { barrierID: 90, json: {}, jsonExt: {} });
});
afterEach(async () => {
  await closeWindows();
  vi.restoreAllMocks();
});

const star = (star: number) => ({ star, challengeCount: 0, resetCount: 0 });

test("Won stages unlock the next stages and maps, and the total of stars unlocks rewards", () => {
  expect([SuperBossData.getPreMapEnable(1), SuperBossData.getPreMapEnable(2)]).toEqual([true, false]);
  // Stage 2001 counts as open although map 2 is still closed: the two checks are independent of
  // each other.
  expect([SuperBossData.getPreCopyEnable(2001), SuperBossData.getPreCopyEnable(2002)]).toEqual([true, false]);
  // Stage 1008 opens map 2, and 2001 opens 2002. No stage has the id 77, so its result must leave
  // no info behind.
  SuperBossData.updateItem(JSON.stringify({ 1008: star(2), 2001: star(1), 77: star(3) }));
  expect([SuperBossData.getPreMapEnable(2), SuperBossData.getPreCopyEnable(2002)]).toEqual([true, true]);
  expect([SuperBossData.getCopyStars(1), SuperBossData.getCopyInfo(77)]).toEqual([2, null]);

  const goals = SuperBossData.getRewardList().map(({ id }) => id);
  const dot = vi.spyOn(RedMgr, "updateValue");
  // The ids of the rewards serve as their star goals. With the total at the last goal, all of them
  // are reached but none is claimed.
  MyData.user.json.superBossMapInfo!.totalStar = goals.at(-1);
  SuperBossData.checkRewardRed();
  expect(dot).toHaveBeenLastCalledWith("V_SUPER_BOSS_REWARD", true);
  // The next target is the first goal that is not claimed, even if the total is already far beyond
  // it.
  expect(SuperBossData.getNextTarget()).toBe(goals[0]);
  MyData.user.json.superBossMapInfo!.rewardMap = Object.fromEntries(goals.map((id) => [id, 1]));
  // Once everything is claimed, the target stays at the last goal instead of becoming empty.
  expect([SuperBossData.getNextTarget(), SuperBossData.getRewardList()]).toEqual([goals.at(-1), []]);
  SuperBossData.checkRewardRed();
  expect(dot).toHaveBeenLastCalledWith("V_SUPER_BOSS_REWARD", false);
});

test("Hired heroes get the average level of the six best, and purchases cost more each time up to a limit", () => {
  // Five heroes have 4 * 120 + 119 = 599 levels. Divided by six this is 99.8, rounded down to 99,
  // so the missing sixth hero counts as level 0.
  const levels = [120, 120, 120, 120, 119];
  vi.spyOn(NewCardService.instance, "getCardDataById").mockImplementation(
    (id) => ({ id, defId: 10_510, level: levels[Number(id)] }) as never,
  );
  MyData.user.jsonExt.topCardIDArr = ["0", "1", "2", "3", "4"];
  expect([SuperBossData.getTopHeroStars(), SuperBossData.equalLevel]).toEqual([25, 99]);

  // The methods are handed to `map` without their class, so they must work without `this` and
  // ignore the index that `map` adds. The results for 3 and 9 are equal because amounts and prices
  // stop rising.
  expect([0, 3, 9].map(SuperBossData.getBuyPower)).toEqual([50, 100, 100]);
  expect([0, 3, 9].map(SuperBossData.getBuyPowerPrice)).toEqual([200, 600, 600]);
  expect([0, 2, 9].map(SuperBossData.getResetPrice)).toEqual([50, 150, 150]);
  const { vip, times } = SuperBossData.maxPowerCountVipInfo;
  expect([SuperBossData.getVipBuyPowerTimes(0), SuperBossData.getVipBuyPowerTimes(vip)]).toEqual([0, times]);
  // The result is a VIP level, the next one that allows more purchases. The highest level has no
  // successor and returns itself.
  expect([0, 3, vip].map((level) => SuperBossData.getNextVipBuyPowerTimes(level))).toEqual([2, 4, vip]);
});

test("A won stage reveals the next one, which shows its requirement if it is locked", async () => {
  FairyGUI.open(["SuperCopyView", 1]);
  await passTime();
  const view = FairyGUI.getOpenUI("SuperCopyView")[0] as SuperCopyView;
  // Read anew at each call, because the children change when the map is redrawn.
  const stages = () =>
    view.copyMap.mapItems.children as unknown as { title: string; openTxt: { text: string } }[];
  const shown = () => stages().map(({ title, openTxt }) => [title, openTxt.text]);
  expect(shown()).toEqual([["废弃车站", ""]]);
  SuperBossData.updateItem(JSON.stringify({ 1001: star(1) }));
  SuperBossData.updateItem(JSON.stringify({ 1002: star(1) }));
  // No time passes between the updates and this check, so the map has to be redrawn at once. The
  // two won stages show no text, the locked third one shows its requirement.
  expect(shown()).toEqual([
    ["废弃车站", ""],
    ["霓虹后街", ""],
    ["断桥哨卡", "主线通关94关"],
  ]);
  // Three visible stages are joined by two lines.
  expect(view.copyMap.lineItems.children).toHaveLength(2);
  (stages()[2] as never as { emit(type: string): void }).emit("touchTap");
  expect(toasts.at(-1)).toBe("主线通关94关");

  // Added only now, so that the redraws caused by the wins above are not counted. Closing the
  // window has to send the event once and empty the map.
  const redrawn = vi.fn();
  EventMgr.addEventListener(GameEvent.SUPER_BOSS_UPDATE_MAP, redrawn, redrawn);
  await closeWindows();
  expect([redrawn.mock.calls.length, stages().length]).toEqual([1, 0]);
});
