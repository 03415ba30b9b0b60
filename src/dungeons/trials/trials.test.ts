/*
 * Tests the rules of the daily copies, from the recommendation through free and paid attempts to
 * the red dots, and the range of floors that the tower lists. The tests run on the game's real
 * tables and replace only the calls whose effects they count. Player data and the lists in
 * `TrialConfig` are shared by all tests, so `beforeEach` sets the player, the counters and the
 * progress again.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { NumDataType } from "#declarations/player.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { partly } from "#tests/partly.ts";
import { TowerData } from "../tower/TowerData.ts";
import { TrialConfig } from "./TrialConfig.ts";
import { TrialService } from "./TrialService.ts";

await useGame();

/** Three daily attempts, of which two are free. */
beforeEach(() => {
  const json = { privilegeData: { 105: 2, 106: 1 } };
  MyData.user = { json, level: 20, battlePower: 6000, diamond: 0, diamond2: 100 } as never;
  used();
  MyData.DailyFbInfo = [1, 2, 3, 4, 5, 6].map((type) => ({
    dailyFbType: type,
    dailyFbId: 100 * type + 2,
    highFbId: 100 * type + 1,
  }));
  // Has to follow the assignment of `DailyFbInfo`, from which it updates the states in the shared
  // lists. In copy 5, for example, 501 becomes cleared, 502 is next and 503 stays closed.
  MyData.setDailyFBData();
});

/**
 * Replaces all counters at once, so a call without arguments makes every free attempt available
 * again.
 */
const used = (...counts: [type: NumDataType, num: number][]) =>
  (MyData.PlayerInfo = partly({ NumData: counts.map(([type, num]) => ({ type, num })) }));

test("The list recommends the hardest difficulty for the player's power, below two easier ones", () => {
  const copies = TrialConfig.getTrialCopyList(1);
  const recommended = (power: number) => {
    MyData.user.battlePower = power;
    return [TrialConfig.getEnableIdx(copies), TrialConfig.recommId];
  };
  // The order of the powers matters, because `recommId` outlives each call. At 100,000 the match
  // has index 5, so the list starts at 5 - 2 = 3. At 10 the index is -1, which is limited to 0,
  // and 106 remains.
  expect([6000, 100_000, 10].map(recommended)).toEqual([
    [0, 103],
    [3, 106],
    // Nothing fits: the last recommendation stays.
    [0, 106],
  ]);
});

test("Free attempts sweep at once, and paid ones ask for a confirmation first", () => {
  const sweep = vi.spyOn(TrialService as unknown as { sweep(): void }, "sweep").mockImplementation(() => {});
  const told = vi.spyOn(TipsViewSystem, "show").mockImplementation(() => {});
  const asked = vi.fn();
  EventMgr.addEventListener("trialBuyClick", asked, asked);
  const [cleared, , closed] = TrialConfig.getTrialCopyList(5);
  TrialService.fight(cleared!);
  // The fifth copy has counters of its own.
  used([NumDataType.DAILY_FB_RUNE, 2]);
  TrialService.fight(cleared!);
  expect([sweep.mock.calls.length, asked.mock.calls.length]).toEqual([2, 0]);
  used([NumDataType.DAILY_FB_EGG, 2]);
  TrialService.fight(cleared!);
  expect([sweep.mock.calls.length, asked.mock.calls.length]).toEqual([2, 1]);
  // `false` stands for the player's consent, so the question is skipped and only the price is
  // compared with the diamonds.
  TrialService.fight(cleared!, false);
  expect(sweep).toHaveBeenCalledTimes(3);
  MyData.user.diamond2 = 5 as never;
  TrialService.fight(cleared!, false);
  // The attempt is free again, so the lack of diamonds no longer matters and the closed state
  // decides the message.
  used();
  TrialService.fight(closed!);
  expect(told.mock.calls).toEqual([["金条不足"], ["上一个副本还未通关!"]]);
});

test("A daily copy has a red dot if a free attempt is left and a difficulty can be won or swept", () => {
  const lit = vi.spyOn(RedMgr, "updateValue").mockImplementation(() => {});
  used([NumDataType.DAILY_FB_GOLD, 2], [NumDataType.DAILY_FB_EXP, 1]);
  MyData.DailyFbInfo[2] = { dailyFbType: 3, dailyFbId: 301, highFbId: 0 };
  MyData.setDailyFBData();
  MyData.user.battlePower = 999;
  TrialService.checkDailyCopyRed();
  // The first copy has used both free attempts, and the second still has one. The third has
  // nothing cleared, and its next difficulty is too hard for a power of 999. The others can sweep
  // a cleared one, whatever the power.
  expect(lit.mock.calls.map(([, value]) => value)).toEqual([false, true, false, true, true, true]);
});

// The list runs downwards, so `idx` is the distance from its highest floor: 103 - 95 = 8. For 901
// the list still begins at 900, and the index is 0.
test.each([
  [1, 9, 1, 8],
  [95, 103, 93, 8],
  [895, 900, 889, 5],
  [900, 900, 894, 0],
  [901, 900, 895, 0],
])("On floor %i, the secret base lists the floors %i down to %i", (present, high, low, idx) => {
  MyData.trailTowerInfo = partly({ ingId: present, ingAwardId: 5 });
  const shown = TowerData.inst.getTowerList();
  expect([shown.list[0]!.id, shown.list.at(-1)!.id, shown.idx]).toEqual([high, low, idx]);
});
