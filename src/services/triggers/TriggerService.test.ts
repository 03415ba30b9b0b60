/*
 * Tests triggers from the outside: `watch` creates them, `reach` and `change` alter the player or
 * the bag and then dispatch the game's events, and `heard` collects the reports in order.
 * Services, player and `heard` are new for each test, but `bag` is not, so a test first sets the
 * counts on which it relies.
 */
import { beforeEach, expect, test } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { type Trigger, TriggerConditionType as Type } from "#declarations/triggers.ts";
import { frames } from "#engine/frames.ts";
import { code } from "#schema/HP_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { standIn } from "#tests/standIn.ts";
import { TriggerEvent, TriggerService } from "./TriggerService.ts";

const bag: Record<number, number> = {};
class BagService extends BaseService {
  getItemCount = (id: number) => bag[id] ?? 0;
}
standIn("BagService", BagService);

let triggers: TriggerService;
let heard: unknown[];

beforeEach(() => {
  services.setup();
  triggers = TriggerService.instance;
  heard = [];
  MyData.user = Object.assign(new UserData(), { level: 9, vip: 0, barrierID: 0, onlineSeconds: 0 });
  // The server began 86,400 seconds ago, which is one day, so today is its second day and a
  // condition for day 2 is met.
  MyData.beginTime = MyData.serverTime - 86_400;
});

/** Creates a trigger with conditions [type, value, item]. It notes each change that it is told of. */
function watch(name: string, ...conditions: [type: Type, value: number, key?: number][]): Trigger {
  // The callback can run before `createTrigger` returns: a trigger whose item condition already
  // holds reports at once.
  return triggers.createTrigger(
    conditions.map(([type, value, key = 0]) => ({ type, key, value })),
    (passes) => heard.push(passes ? name : `not ${name}`),
  );
}

function reach(level: number, vip: number): void {
  // Both values change before the first event, so that no check sees the new level with the old
  // VIP level.
  Object.assign(MyData.user, { level, vip });
  EventMgr.dispatch(GameEvent.playerLevelDataResult);
  EventMgr.dispatch(GameEvent.rechargeDataResult);
}

function change(item: number, count: number): void {
  bag[item] = count;
  EventMgr.dispatch(GameEvent.updateItem, { itemID: item, count });
}

test("A trigger reports when all its conditions are met and when they no longer are", () => {
  const events: TriggerEvent[] = [];
  triggers.on(TriggerEvent.CHANGE, ({ data }) => events.push(data));
  const trigger = watch("rich", [Type.PALYER_LEVEL, 10], [Type.VIP_LEVEL, 1]);
  expect(trigger.$conditionCode).toBe(16_777_209);
  // Level 10 meets the first condition but VIP level 0 misses the second, so nothing is reported
  // yet.
  reach(10, 0);
  expect([trigger.getCondtionStatus(), heard]).toEqual([[true, false], []]);
  reach(11, 1);
  // All conditions still hold, so there is no second report.
  reach(12, 2);
  reach(12, 0);
  expect(heard).toEqual(["rich", "not rich"]);
  expect(events).toEqual([true, false].map((status) => ({ triggerCode: trigger.hashCode, status })));
});

test("Triggers can wait for a number of items or for any change of items", () => {
  bag[7] = 5;
  // A count of 5 is enough for `ITEM_THAN` 5 but not below the 5 of `ITEM_LESS`, so only "many"
  // reports at first.
  watch("many", [Type.ITEM_THAN, 5, 7]);
  watch("few", [Type.ITEM_LESS, 5, 7]);
  watch("any", [Type.ITEM_WHEN, 100]);
  expect(heard.splice(0)).toEqual(["many"]);
  change(7, 4);
  change(8, 1);
  expect(heard.splice(0)).toEqual(["not many", "few", "any", "any"]);
  // The bag still has 4 of item 7, so the reports show that the count of 6 comes from the event.
  // This event for several items does not reach "any".
  EventMgr.dispatch(GameEvent.updateItems, [
    { itemID: 7, count: 6 },
    { itemID: 8, count: 1 },
  ]);
  expect(heard).toEqual(["many", "not few"]);
});

test("Triggers check server days once the player's data has arrived, and online time every second", () => {
  watch("opened", [Type.OPEN_SERVER_DAY_THEN, 0]);
  watch("second day", [Type.OPEN_SERVER_DAY_THEN, 2]);
  watch("online", [Type.USER_ONLINE_SECONDS, Math.trunc(frames.now / 1000) + 3]);
  watch("never", [Type.MONEY, 0]);
  watch("empty");
  expect(heard).toEqual([]);
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  // The trigger created later reports first.
  expect(heard.splice(0)).toEqual(["second day", "opened"]);
  // The limit is three seconds ahead and the loop goes on to the fourth, yet "online" reports only
  // once. A trigger without conditions stays silent.
  for (let second = 0; second < 4; second++) frames.step(1000);
  expect(heard).toEqual(["online"]);
});

test("A condition can be checked without a trigger", () => {
  bag[7] = 5;
  const holds = (type: Type, value: number, isAtLeast?: boolean) =>
    triggers.getConditionStatus({ type, key: 7, value }, isAtLeast);
  expect([holds(Type.PALYER_LEVEL, 9), holds(Type.PALYER_LEVEL, 10)]).toEqual([true, false]);
  // With false as the last argument the comparison is turned round: level 9 is below 10, so the
  // condition holds.
  expect([holds(Type.PALYER_LEVEL, 10, false), holds(Type.ITEM_THAN, 6)]).toEqual([true, false]);
  const trigger = watch("level", [Type.PALYER_LEVEL, 10]);
  expect([trigger.hashCode, -5].map((code) => triggers.getTrigerCode(code))).toEqual([16_777_213, -1]);
  triggers.removeTrigger(trigger.hashCode);
});

test("A removed trigger is never called again, even if it is removed during a change", () => {
  const level = (name: string) => watch(name, [Type.PALYER_LEVEL, 10]);
  const [first, , third] = ["first", "second", "third"].map(level);
  // This trigger is the newest and so is told first. It removes the third before its turn, which
  // leaves "second" and "first".
  triggers.createTrigger([{ type: Type.PALYER_LEVEL, key: 0, value: 10 }], () =>
    triggers.removeTrigger(third.hashCode),
  );
  reach(10, 0);
  expect(heard.splice(0)).toEqual(["second", "first"]);
  triggers.removeTrigger(first.hashCode);
  reach(9, 0);
  expect(heard).toEqual(["not second"]);
  expect(triggers.getTrigger(first.hashCode)).toBeUndefined();
});
