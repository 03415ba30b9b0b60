/*
 * Checks the exploration rules against the imported config tables: stage rewards, bounty points,
 * the price of quick explorations, idle income, reminders and experience. Tables and services are
 * set up once for the whole run, while the player lives in the global `MyData`, which is put back
 * to stage 1 with no quick explorations used before each test. The tests then change that state
 * through `stand` and `explored` or directly, and read the results from the shared `inst`, the
 * services or the helpers beside them.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { barrierConfig } from "#assets/tables/barrierConfig.ts";
import { mainFb, winnableStages } from "#assets/tables/mainFb.ts";
import { mainFbReachReward } from "#assets/tables/mainFbReachReward.ts";
import { playerLv } from "#assets/tables/playerLv.ts";
import { vipRight } from "#assets/tables/vipRight.ts";
import { vipWelfare } from "#assets/tables/vipWelfare.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NumDataType } from "#declarations/player.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { partly } from "#tests/partly.ts";
import "#social/userInfo/UserInfoService.ts";
import { experienceCounter } from "./experienceCounter.ts";
import { ExplorationData, quickIncome, shownRow } from "./ExplorationData.ts";
import { ExplorationService } from "./ExplorationService.ts";

const { inst } = ExplorationData;

beforeAll(() => {
  useTables(barrierConfig, mainFb, mainFbReachReward, playerLv, vipRight, vipWelfare);
  services.setup();
});

/**
 * Replaces the user and the idle info as a whole, so values assigned to them earlier, such as
 * `vip` or `exp`, are lost and the waiting time returns to 0. `claimed` is the highest stage whose
 * usual reward was taken: 10 marks the rows 1, 5 and 10.
 */
function stand(stage: number, claimed = 0, flags = 0): void {
  MyData.user = { barrierID: stage, json: { privilegeData: { 109: 3, 110: 5, 115: 1000 } } } as never;
  MyData.mainFBInfo = partly({ ingFbId: stage, ingAwardId: claimed, ingAward2Id: flags, onHookAwardTime: 0 });
}
const explored = (free: number, bought: number) => {
  const { MAIN_FB_QUICK: MAIN, MAIN_FB_QUICK_BUY: BUY } = NumDataType;
  MyData.PlayerInfo = {
    NumData: [
      { type: MAIN, num: free },
      { type: BUY, num: bought },
    ],
  } as never;
};
beforeEach(() => {
  stand(1);
  explored(0, 0);
});

test("Stage rewards are claimed, ready or not reached, and the first unclaimed one is shown", () => {
  stand(16, 10);
  const rows = inst.GetAwardlistInfo();
  expect(rows.slice(0, 5).map(([reached, , state]) => [reached, state])).toEqual([
    ...[1, 5, 10].map((reached) => [reached, 2]),
    [15, 1],
    [20, 0],
  ]);
  expect(shownRow(rows)![0]).toBe(15);
  expect(inst.GetRewardFlaglistInfo().map(([reached]) => reached)).toEqual([15, 30, 50, 75, 100]);
  // Here the last reward is claimed too. The row of the last winnable stage must still be shown,
  // so the display never runs out of rows.
  stand(winnableStages + 1, winnableStages);
  expect(shownRow(inst.GetAwardlistInfo())![0]).toBe(winnableStages);
});

test("At every stage, a player can hold more bounty points than the chest can collect", () => {
  const longestWait = 24 * 60;
  for (const { id } of mainFb.rows) {
    stand(id);
    // The limit must be strictly above 1440 times the `jifenPer` of the stage.
    expect(inst.getjifenMax()).toBeGreaterThan(longestWait * Number(inst.GetInfoById(id).jifenPer));
  }
});

test.each([
  [1, 0, 0, 2],
  [3, 0, 50, 0],
  [3, 2, 100, 0],
  [3, 9, 150, 0],
  // The player may get more free ones after buying some.
  [1, 4, 0, 2],
])("After %i free and %i bought quick explorations, the next one costs %i", (free, bought, price, left) => {
  explored(free, bought);
  expect([inst.GetSpeedNum()!.buyCost, ExplorationService.instance.getFreeSpeedByNums()]).toEqual([
    price,
    left,
  ]);
});

test("The idle income shown includes the VIP bonus, and only as many bounty points as fit", () => {
  stand(100);
  const [points, gold] = [1015, 1002];
  const shown = () => Object.fromEntries(quickIncome().map(({ itemID, count }) => [itemID, count]));
  Object.assign(MyData.user, { vip: 0, offerScore: inst.getjifenMax() - 5 });
  const plain = shown();
  // Before, 5 points were missing to the limit, so 5 were shown. At the limit the row is left out,
  // and the lookup gives `undefined` instead of 0.
  Object.assign(MyData.user, { vip: 6, offerScore: inst.getjifenMax() });
  expect([plain[points], shown()[points], shown()[gold]! / plain[gold]!]).toEqual([5, undefined, 1.18]);
});

test("The player is reminded once of nearly full idle income when he returns home", () => {
  const popup = vi.spyOn(NoticeService.instance, "popup").mockReturnValue(0);
  const update = vi.spyOn(RedMgr, "updateValue").mockReturnValue();
  // Returns the number of popups so far, not only those of this call. 899 seconds give 0, and 900
  // give 1.
  const comeHome = (seconds: number) => {
    MyData.mainFBInfo.onHookAwardTime = seconds;
    ExplorationService.instance.onEnterHome();
    return popup.mock.calls.length;
  };
  expect([comeHome(899), comeHome(900)]).toEqual([0, 1]);
  EventMgr.dispatch(GameEvent.ENTER_HOME);
  EventMgr.dispatch(GameEvent.ENTER_HOME);
  // One popup came from the direct call above, so the two events together add just one.
  expect(popup).toHaveBeenCalledTimes(2);
  // At stage 6 with only reward 1 claimed, the one for stage 5 is ready. No quick exploration has
  // been used, so free ones are left, and both dots must be on.
  stand(6, 1);
  ExplorationService.instance.checkBossAwardRedot();
  ExplorationService.instance.checkSpeedRedot();
  expect(update.mock.calls).toEqual([
    ["V_BOSS_REWARD", true],
    ["V_SPEED_CHALLENGE", true],
  ]);
});

test("Experience from idle income counts once, whether the push comes before or after the reply", () => {
  const drop = { 10000: { 1004: 334 } };
  // The counter must be made after the starting values are set and before the push, because it
  // compares with what it saw then. Without a push it adds 334 to 431, which gives 765. With a
  // push of 765 it sees the change and adds nothing.
  const shownAfter = (...told: number[]) => {
    Object.assign(MyData.user, { level: 30, exp: 431 });
    const count = experienceCounter();
    for (const exp of told) MyData.user.exp = exp;
    count(drop);
    return MyData.user.exp;
  };
  expect([shownAfter(), shownAfter(765)]).toEqual([765, 765]);
});
