import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { code } from "#schema/HP_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { standIn } from "#tests/standIn.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { useTables } from "../heroes/useTables.ts";
import { RedData } from "./RedData.ts";
import { RedMgr } from "./RedMgr.ts";

let asked: unknown[] = [];

class ArmyData {
  static checkRed(): void {
    asked.push("souls");
    throw new Error("on purpose");
  }
}
class ActivityService extends BaseService {
  static updateLimitRecruitRed = () => void asked.push("heroes");
}
class MoneyData {
  static getBuyMoneyRed = () => void asked.push("gold");
}
class HeroCultivateData {
  static checkEquipRed = () => void asked.push("equipment");
}
class RedPData {
  static checkMoneyGet = () => void asked.push("money");
  static checkRedCount = () => void asked.push("packets");
}
/**
 * Enough means a product of at most 100: id 10 with count 10 just passes, while id 11 with count
 * 10 gives 110 and fails.
 */
class BagService extends BaseService {
  checkEnough = (id: number, count: number) => id * count <= 100;
}
standIn("ArmyData", ArmyData);
standIn("ActivityService", ActivityService);
standIn("MoneyData", MoneyData);
standIn("HeroCultivateData", HeroCultivateData);
standIn("RedPData", RedPData);
standIn("BagService", BagService);

const opened = vi.spyOn(FairyGUI, "open").mockImplementation(() => {});
const inTheWay = vi.spyOn(FairyGUI, "isUiShow").mockReturnValue(false);

const module = { text: "", open: 1, time: 1, vip: 0 };

beforeAll(() => {
  // Module 91 has no `flyIcon`, so it opens without being announced. The trailers are listed
  // against their `sort`, and without tasks a trailer is through as soon as its reward is taken.
  useTables(
    {
      name: "open",
      keys: ["id"],
      rows: [
        { ...module, id: 90, level: 10, flyIcon: "open_90" },
        { ...module, id: 91, level: 10 },
        { ...module, id: 92, level: 12, flyIcon: "open_92" },
      ],
    },
    {
      name: "openTrailer",
      keys: ["openid"],
      rows: [
        { openid: 50, sort: 2, taskID: [] },
        { openid: 90, sort: 1, taskID: [] },
      ],
    },
    { name: "item", keys: ["id"], rows: [{ id: 7, bagtype: 2, usetype: 1, useway: 0 }] },
  );
  services.setup();
});
beforeEach(() => {
  RedData.hasStart = false;
  asked = [];
  vi.clearAllMocks();
  // Most features are missing here.
  vi.spyOn(faults, "report").mockReturnValue();
  // A new player, for whom the features have no records yet.
  MyData.user = Object.assign(new UserData(), { level: 9, vip: 0, barrierID: 60, onlineSeconds: 0 });
  MyData.assemblefinish = true;
});
afterAll(() => {
  vi.restoreAllMocks();
  TimerManager.ins().removeAll(RedData);
  EventMgr.removeEvents(RedData);
  MyData.user = null!;
});

/**
 * Goes in steps of 50 ms, 20 to a second, because a run of checks is spread over several frames.
 */
const wait = (seconds: number) => {
  for (let frame = 0; frame < 20 * seconds; frame++) frames.step(50);
};

test("Red dots are checked after login and once after many changes, and a failing check stops no other", () => {
  RedData.checkAll();
  frames.step(1000);
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  expect(asked).toEqual([]);
  wait(1.5);
  const all = ["souls", "heroes", "gold", "packets", "money", "equipment"];
  // The first "heroes" comes from the trigger that `watch` creates: stage 60 is past 51, so it
  // fires before the run reaches its first frame.
  expect(asked).toEqual(["heroes", ...all]);
  expect(vi.mocked(faults.report).mock.calls.join()).toContain("on purpose");
  expect(RedMgr.getTips("V_RIGHT_COMMISSION")).toBe(true);
  RedData.checkAll();
  EventMgr.dispatch(GameEvent.equipUpdate);
  EventMgr.dispatch(GameEvent.RED_PACKAGE_INFO_UP);
  wait(6);
  // The first 7 entries are those from above. The packet event adds two at once, while equipment
  // waits for `checkOften` and comes only once in 6 seconds, because `_heroUp` is cleared there.
  expect(asked.slice(7)).toEqual(["money", "packets", "equipment"]);

  asked = [];
  for (const event of [GameEvent.closeUI, GameEvent.resourceResult, GameEvent.closeUI]) {
    EventMgr.dispatch(event);
    wait(0.5);
  }
  // Each event starts the pause of 1000 ms anew. The first event was 1.5 seconds ago, but the last
  // only 0.5.
  expect(asked).toEqual([]);
  wait(2);
  expect(asked).toEqual(all);
  // If the player has left by then, nothing may be requested.
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  MyData.user = null!;
  // This outlasts the pause of 2500 ms after a new day, so the run does begin, but `lookOn` skips
  // its checks without a user.
  wait(3);
  expect(asked).toEqual(all);
});

test("Modules unlocked during play are shown in order when no other window is in the way", () => {
  RedData.onStart();
  frames.step(1500);
  expect(RedData.preOpenId).toBe(90);
  inTheWay.mockReturnValue(true);
  MyData.user.level = 12;
  MyData.user.json = { functionNotice: { rewardmap: [90] } };
  MyData.beginTime = MyData.serverTime;
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  // Level 12 opens all three modules; 90 and 92 are queued by their levels 10 and 12. With the
  // reward of 90 taken, the announcement moves on to the trailer with the next `sort`, 50.
  expect([RedData.openMids, RedData.preOpenId]).toEqual([[90, 92], 50]);
  frames.step(500);
  expect(opened).not.toHaveBeenCalled();
  inTheWay.mockReturnValue(false);
  // The timer of 500 ms has already run out while a window was in the way, so the queue waits for
  // another call.
  RedData.showOpen();
  expect(opened).toHaveBeenCalledWith(["ModuleOpenEffect", 1]);
});

test("Usable items light the bag's red dot, and a price is met only if all its parts are", () => {
  RedMgr.updateValue("V_BAG_ITEM", false);
  RedData.itemUpdate(7, true);
  // Neither call may light the dot: item 7 is reported as removed, and item 8 has no row.
  RedData.itemUpdate(8);
  expect(RedMgr.getTips("V_BAG_ITEM")).toBe(false);
  RedData.itemUpdate(7);
  expect(RedMgr.getTips("V_BAG_ITEM")).toBe(true);
  const [cheap, dear] = [
    [1, 10, 10],
    [1, 11, 10],
  ];
  const prices = [[cheap], [cheap, dear], undefined];
  expect(prices.map((price) => RedData.checkCostEnough(price))).toEqual([true, false, false]);
});
