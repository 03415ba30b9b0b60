/*
 * Tests the service and the data of the space copy without a server or real windows. Records are
 * fed into the service as if they had arrived from the server, and the tests then look at its
 * state, the requests it sends, the windows it opens and the red dots it sets. The service is a
 * single shared instance, so its state is reset before each test. The last tests fill the user's
 * data instead and check what SpaceCopyData derives from it.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { runRecord as record, unit } from "#tests/spaceRun.ts";
import { useGame } from "#tests/useGame.ts";
import { SpaceCopyData } from "./SpaceCopyData.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";

// Vitest would run a function returned from here as a clean-up, so the result is discarded.
beforeAll(async () => void (await useGame()));

let service: SpaceCopyServices;
const sent = vi.fn();
const opened = vi.spyOn(FairyGUI, "open").mockImplementation(() => {});
/**
 * Holds the latest value of each red dot. It is not emptied between tests.
 */
const lit = new Map<string, unknown>();
vi.spyOn(RedMgr, "updateValue").mockImplementation((key, value) => void lit.set(key, value));

beforeEach(() => {
  service = SpaceCopyServices.instance;
  Object.assign(service, { timeStamp: 0, isKillByFight: false });
  service.resetData();
  // Both ways of sending report to the same mock, with nothing but the id of the message.
  for (const word of ["rpc", "question"] as const)
    vi.spyOn(service, word).mockImplementation((...[id]) => sent(id));
  // This comes last, so that calls made while resetting do not count.
  vi.clearAllMocks();
});

test("Data from the server opens the space copy, or the choice of heroes, only if that was requested", () => {
  service.onGetData(record());
  expect(opened).not.toHaveBeenCalled();
  service.onGetData(record({ fetchType: 2 }));
  // The same request without soldiers leads to the choice of heroes.
  service.onGetData(record({ fetchType: 2, soldiers: [] }));
  expect(opened.mock.calls.flat()).toEqual(["SpaceCopyView", "SpaceCopyChooseView"]);
});

test("The next monster follows by itself, but after a boss the player has to continue", () => {
  const states = () => service.getMonsterData(1).map(({ state }) => state);
  service.onGetData(record());
  // The third monster is the present one: those before it have the state 0, those after it the
  // state 2. Nothing is sent while it lives.
  expect([states(), sent.mock.calls]).toEqual([[0, 0, 1, 2, 2], []]);
  service.onGetData(record({ monsters: [unit(1, 0)] }));
  expect(sent.mock.calls).toEqual([[code.BRAID_NEXT_MONSTER_C]]);
  // Monster 30_005 is the boss of the floor. Its death adds no request, so the count stays at 1,
  // and the question is kept until the player continues.
  service.onGetData(record({ monsters: [unit(1, 0)], monsterId: 30_005, questionItems: [quiz] }));
  expect([states(), sent.mock.calls.length, service.answerEvent.size]).toEqual([[0, 0, 0, 0, 0], 1, 1]);
  service.onSendNextData();
  expect([sent.mock.calls.length, service.answerEvent.size]).toEqual([2, 0]);
  // Floor 160 ends with monster 30_800, the last boss of all. Continuing sends nothing more, so
  // the count stays at 2.
  service.onGetData(record({ copyId: 160, monsterId: 30_800, monsters: [unit(1, 0)] }));
  service.onSendNextData();
  expect(sent.mock.calls.length).toBe(2);
});
/**
 * The tests run after the module has been evaluated, so the one above can use this constant too.
 */
const quiz = { monsterId: 30_002, questionId: 7 };

test("A new run starts without the data of the last one", () => {
  const achieveRewardInfos = [{ rewardId: 1, status: 1 }];
  service.onGetData(record({ achieveRewardInfos, questionItems: [quiz] }));
  // A later record of the same run keeps the claimed reward and the question, so the next target
  // is still 10.
  service.onGetData(record({ remainResetTime: 990 }));
  expect([service.getNextTarget(), service.answerEvent.size]).toEqual([10, 1]);
  // No soldiers and a longer remaining time mark a new run. The target falls back to 5 and the
  // question is gone.
  service.onGetData(record({ soldiers: [], remainResetTime: 172_800 }));
  expect([service.getNextTarget(), service.answerEvent.size, service.isUnmanned]).toEqual([5, 0, true]);
});

test("Supplies from a fight fly to their buttons after it, and those from poison fly at once", () => {
  const flown = vi.fn();
  // The mock is both listener and owner, so removeEvents can find it by the owner at the end.
  EventMgr.addEventListener(GameEvent.SPACE_COPY_SUPPLY_UP, flown, flown);
  const gain = { answerEvent: null, treasureEvent: null, braidObtainSupply: { supplyId: 1, count: 1 } };
  service.onGetData(record({ supplyStoreData: [{ supplyId: 1, count: 3 }] }));
  service.isKillByFight = true;
  service.onGetEventRes(gain);
  // During a fight the supply is counted at once, from 3 to 4, but no event is sent. The total of
  // 3 in itemEvent is the stock before the gain.
  expect([flown.mock.calls.length, service.itemEvent?.total, service.stockOf(1)]).toEqual([0, 3, 4]);
  service.isKillByFight = false;
  service.onGetEventRes(gain);
  expect([flown.mock.calls.length, service.stockOf(1)]).toEqual([1, 5]);
  EventMgr.removeEvents(flown);
});

test("Red dots show that a hero can still fight, or that a reward can be claimed", () => {
  const dots = () => [lit.get("V_SPACE_OPEN"), lit.get("V_SPACE_REWARD")];
  service.onGetData(record({ achieveRewardInfos: [{ rewardId: 1, status: 0 }] }));
  expect(dots()).toEqual([true, true]);
  // A dead hero puts out the first dot, a claimed reward the second.
  service.onGetData(record({ soldiers: [unit(1, 0)], achieveRewardInfos: [{ rewardId: 1, status: 1 }] }));
  expect(dots()).toEqual([false, false]);
  const mirage = (rolesInfo: string[], maxFloor: number, getAwards: number[]) => {
    MyData.user = { json: { mirageInfo: { rolesInfo, maxFloor, killMonsters: 5, getAwards } } } as never;
    SpaceCopyData.checkRed();
    return dots();
  };
  // Five kills reach the first target, so the second dot is lit unless getAwards holds reward 1.
  // The first dot is lit only with a floor reached and no entry in rolesInfo.
  expect([mirage([], 0, [1]), mirage([], 1, []), mirage(["1_1"], 1, [])]).toEqual([
    [false, false],
    [true, true],
    [false, true],
  ]);
});

test("Merchants' goods stand in rows of four, with the greatest discounts and then the newest first", () => {
  vi.spyOn(MyData, "serverTime", "get").mockReturnValue(1000);
  const offer = (count: number, createTime: number) => ({ count, createTime, buyedCount: 0 });
  // Every remaining piece takes a place of its own: 1 + 3 + 2 make six places, a row of four and a
  // row of two. Offer 4 has no pieces and 99 does not appear.
  const shopItems = { 1: offer(3, 500), 2: offer(2, 500), 3: offer(1, 900), 4: offer(0, 0), 99: offer(5, 0) };
  MyData.user = { json: { mirageInfo: { shopItems } } } as never;
  expect(SpaceCopyData.getShopData().map((row) => row.map(({ id }) => id))).toEqual([
    [3, 1, 1, 1],
    [2, 2],
  ]);
});
