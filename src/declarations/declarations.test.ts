/*
 * Pins down conventions that the compiler does not check: reverse names of enums, unique event
 * names, the bits of trigger conditions and colour conversion.
 */
import { expect, test } from "vitest";
import { Color } from "./Color.ts";
import { GameEvent } from "./GameEvent.ts";
import { ModuleId } from "./ModuleId.ts";
import { MoneyType } from "./MoneyType.ts";
import { ShopType } from "./shops.ts";
import { Trigger, TriggerConditionType } from "./triggers.ts";

// Each later member with the same value overwrites the reverse entry: ShopType[5] is first
// "GUILD_SHOP", then "EXPEDITION_SHOP".
test("A number with two names maps back to the later one", () => {
  expect([ModuleId[508], ModuleId[509]]).toEqual(["ACTIVITY_LIMIT_208", "CROSS_BOSS"]);
  expect([2002, 2004, 2015, 2024, 20011].map((id) => MoneyType[id])).toEqual([
    "yuanzhengjunshengwang",
    "yongqihuizhang",
    "xuyuanjifen",
    "xunzhangyuanshi",
    "jinjichangtiaozhanjuan",
  ]);
  expect(ShopType[5]).toBe("EXPEDITION_SHOP");
});

// Each pair contributes one value for two names, so any further duplicate would make the set
// smaller than names minus pairs.
test("A request and its result share one event name, and all other events have their own", () => {
  const events = new Map<string, string>(Object.entries(GameEvent));
  const pairs = [...events.keys()].filter((name) => events.has(name + "_result"));
  expect(pairs).toHaveLength(11);
  for (const name of pairs) expect(events.get(name)).toBe(events.get(name + "_result"));
  expect(new Set(events.values()).size).toBe(events.size - pairs.length);
});

test("A trigger reports which of its conditions are fulfilled", () => {
  const trigger = new Trigger(3);
  expect(trigger.$conditionCode).toBe(0xfffff1);
  for (let index = 0; index < 3; index++) {
    trigger.$condition.push({ type: TriggerConditionType.PALYER_LEVEL, key: 0, value: 1, index, trigger });
  }
  // A condition's bit is its index plus 1: 0xfffff1 ends in 0001, so bits 1 to 3 start clear, and
  // setting bit 2 fulfils index 1.
  trigger.$conditionCode |= 1 << 2;
  expect(trigger.getCondtionStatus()).toEqual([false, true, false]);
});

test("Colours are found by quality, and converted for marked-up text", () => {
  expect(Color.getColoryByType(6)).toBe(Color.rainbow);
  expect([Color.getColoryByType(7), Color.getColoryByType(-1)]).toEqual([0, 0]);
  expect([Color.parseColorStr(Color.green), Color.parseColorStr(0)]).toEqual(["#00dc46", "#000000"]);
});
