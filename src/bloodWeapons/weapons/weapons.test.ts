/*
 * Runs the blood weapon service and the functions around it on the game's own tables, with
 * hand-made server records as input. The tables are loaded before the services are set up, and
 * each test starts with an empty store because the service is one shared instance. Many expected
 * numbers come from table rows, so a change to those tables can break a test without any change to
 * the code.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { bloodAttrWash } from "#assets/tables/bloodAttrWash.ts";
import { attrType } from "#assets/tables/attrType.ts";
import { bloodBaseEquip } from "#assets/tables/bloodBaseEquip.ts";
import { bloodEquip, bloodEquipLevel, bloodEquipStrength } from "#assets/tables/bloodEquip.ts";
import { bloodConfig } from "#assets/tables/bloodConfig.ts";
import { bloodSuit } from "#assets/tables/bloodSuit.ts";
import { common } from "#assets/tables/common.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { Color } from "#declarations/Color.ts";
import type { BloodRefineAttribute } from "#declarations/BloodEquipData.ts";
import { parseMarkup } from "#engine/text/markup.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { BloodEquipData } from "#schema/BloodEquip_proto.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";
import { BloodWeaponData } from "./BloodWeaponData.ts";
import { BloodWeaponService, Dress, refineChanged } from "./BloodWeaponService.ts";
import { objectionTo, outcomeRows, savedRows } from "./refines.ts";
import { attributeSums, suitCounts, wornWeapons } from "./worn.ts";

beforeAll(() => {
  useTables(bloodAttrWash, bloodBaseEquip, bloodConfig, bloodSuit, common, languageConfig);
  useTables(attrType, bloodEquip, bloodEquipLevel, bloodEquipStrength);
  services.setup();
});

let service: BloodWeaponService;
beforeEach(() => {
  service = BloodWeaponService.instance;
  service.equips.clear();
});

type Given = Partial<ReturnType<typeof BloodEquipData>>;
/**
 * The default quality of 2 picks the second number in the kind's list of attribute values.
 */
const weapon = (bloodEquipId: string, itemId: number, more: Given = {}) =>
  ({ ...BloodEquipData(), bloodEquipId, itemId, quality: 2, ...more }) as never;
const refined = (defId: number, attrId: number, valueType: number, val: number): BloodRefineAttribute => ({
  defId,
  attrId,
  valueType,
  val,
});

test("Blood weapons combine data from the server and the tables, and keep it until it changes", () => {
  service.updateBloodEquips([weapon("a", 1_010_001), weapon("b", 7), weapon("c", 1_020_002)], 1);
  // Sending c again replaces its record, so it is now worn and no longer new. Weapon b never got
  // in, because item 7 is not in the tables.
  service.updateBloodEquips([weapon("c", 1_020_002, { cardId: "9" })], 0);
  expect([...service.equips.keys()]).toEqual(["a", "c"]);
  expect(service.getEquipById("a")).toMatchObject({ attrValue: 698, cardId: "", isNew: 1, suitId: 101 });
  expect([service.getEquipByUnDress().length, service.getEquipByUnDress(2).length]).toEqual([1, 0]);
  service.onBloodEquipDressRet({ onBloodEquipId: "c", cardId: "9", type: Dress.takeOff });
  service.onBloodEquipDressRet({ onBloodEquipId: "gone", cardId: "9", type: Dress.wear });
  expect(service.getEquipByUnDress(2).map(({ id }) => id)).toEqual(["c"]);
});

test("Two pieces of a suit give its first bonus, four give both, and unsaved refinements give nothing", () => {
  const refineData = {
    refineTime: 3,
    attrs: [refined(10_101, 201, 1, 100), refined(10_104, 201, 2, 15)],
    unSaveAttrs: [refined(10_101, 201, 1, 9999)],
  };
  const ids = [1, 2, 3, 4].map((part) => 1_010_000 + part);
  service.updateBloodEquips(
    ids.map((id) => weapon(String(id), id, id === ids[0] ? { refineData } : {})),
    0,
  );
  const sumsOf = (count: number) => {
    // Each piece can say part 1 here, as wornWeapons looks only at the id.
    const worn = wornWeapons({ bloodEquips: ids.slice(0, count).map((id) => ({ part: 1, id: String(id) })) });
    return [
      suitCounts(worn)[0]?.suitNum,
      ...attributeSums(worn).map(({ attrType, attrAbs, attrValue }) => [attrType, attrAbs, attrValue]),
    ];
  };
  // The weapon's own 698 plus the saved 100 gives 798, while the unsaved 9999 stays out.
  expect(sumsOf(1)).toEqual([1, [201, 1, 798], [201, 2, 15]]);
  expect(sumsOf(3)).toEqual([3, [201, 1, 1496], [202, 1, 6980], [201, 2, 15], [203, 2, 30]]);
  // The fourth piece adds 6980 to attribute 202 and completes the suit, whose second bonus lifts
  // the percentage of 201 from 15 to 35.
  expect(sumsOf(4)).toEqual([4, [201, 1, 1496], [202, 1, 13_960], [201, 2, 35], [203, 2, 30]]);
});

test("Refining shows how attributes change, and those at their maximum cannot be locked", () => {
  const attrs = [refined(10_101, 201, 1, 200), refined(10_104, 201, 2, 20)];
  const settled = { refineData: { refineTime: 11, attrs, unSaveAttrs: [] } };
  // The second attribute sits exactly at its maximum of 20, which objectionTo counts as reached.
  // After 11 refinements both are in stage 2, the third of four.
  expect(savedRows(settled).map(({ max, progressId }) => [max, progressId])).toEqual([
    [290, 2],
    [20, 2],
  ]);
  // Nothing is waiting to be saved, so only the locked place 0 shows a value.
  expect(outcomeRows(settled, [0]).map(({ refineData, max }) => [refineData?.val, max])).toEqual([
    [200, 290],
    [undefined, 0],
  ]);
  expect([objectionTo(settled, [0]), objectionTo(settled, [1])]).toEqual([
    undefined,
    "当前锁定的属性已达到最大值",
  ]);
  const unSaveAttrs = [refined(10_101, 201, 1, 290), refined(10_104, 201, 2, 15)];
  const waiting = { refineData: { refineTime: 25, attrs, unSaveAttrs } };
  // 290 - 200 is a rise of 90. The percentage falls from 20 to 15 tenths, which is -0.5. After 25
  // refinements the stage is capped at 3.
  expect(
    outcomeRows(waiting, []).map(({ state, changeValue, progressId }) => [state, changeValue, progressId]),
  ).toEqual([
    [0, 90, 3],
    [1, -0.5, 3],
  ]);
  // The locked value is 200 and still below 290, but its waiting value has reached the maximum, so
  // the second message applies.
  expect(objectionTo(waiting, [0])).toBe("当前锁定的属性的目标值已达到最大值");
});

test("The answer to a refinement updates the weapon, and one for a missing weapon is ignored", () => {
  service.updateBloodEquips([weapon("a", 1_010_001)], 0);
  const heard = vi.fn();
  // The mock is also its own context, so that removeEvents can later drop it by that.
  EventMgr.addEventListener(refineChanged, heard, heard);
  const refineData = { refineTime: 1, attrs: [], unSaveAttrs: [] };
  service.onBloodEquipRefineRet({ bloodEquipId: "a", refineData });
  service.onBloodEquipRefineRet({ bloodEquipId: "gone", refineData });
  EventMgr.removeEvents(heard);
  expect([heard.mock.calls.length, service.getEquipById("a")!.refineData]).toEqual([1, refineData]);
});

test("Blood weapons can be sorted in four ways, always with new ones first", () => {
  service.updateBloodEquips([weapon("old", 1_010_001), weapon("star", 2_050_001)], 0);
  // Whether weapons are new is set for a whole call, hence the separate calls.
  service.updateBloodEquips([weapon("new", 9_010_004, { quality: 1 })], 1);
  service.updateBloodEquips([weapon("fine", 3_010_002, { quality: 3 })], 0);
  const { sortSuit, sortPos, sortStar, sortQuality } = BloodWeaponService;
  const orderOf = (order: typeof sortSuit) =>
    service
      .getEquipByUnDress()
      .sort(order)
      .map(({ id }) => id)
      .join();
  // The new weapon leads even by quality, where its 1 is the lowest. There, fine follows with 3,
  // and old and star tie at 2 until a later key decides.
  expect([sortSuit, sortPos, sortStar, sortQuality].map(orderOf)).toEqual([
    "new,old,star,fine",
    "new,old,star,fine",
    "new,star,old,fine",
    "new,fine,old,star",
  ]);
});

test("The bag of blood weapons counts the weapons that no hero wears", () => {
  const show = vi.spyOn(TipsViewSystem, "show").mockReturnValue();
  service.updateBloodEquips([weapon("worn", 1_010_001, { cardId: "9" })], 0);
  expect([BloodWeaponData.checkBagCountIsEnough(300, true), show.mock.calls.length]).toEqual([true, 0]);
  service.updateBloodEquips([weapon("stored", 1_010_001)], 0);
  // The stored weapon takes one place, leaving 299 where 300 are asked for.
  expect(BloodWeaponData.checkBagCountIsEnough(300, true)).toBe(false);
  const [text, isRich] = show.mock.calls[0]!;
  const color = Color.dark.text_quality_red;
  expect([isRich, parseMarkup(text)]).toMatchObject([
    true,
    [{ text: "血脉背包剩余容量：" }, { text: "299", color }],
  ]);
  vi.restoreAllMocks();
});

test("The score of an older blood weapon depends on its level, strength and attributes", () => {
  // A weapon with attack 400. An extra attribute adds five percent.
  const weapon = { id: 1, equipmentId: 301, cardId: 0, level: 1, strangeLevel: 0, jsonAttrList: "" };
  const scoreOf = (change: Partial<typeof weapon>) => BloodWeaponData.getBloodScore({ ...weapon, ...change });
  // 400 with five percent is 420. Level 3 makes that 1.3 times as much, strength 5 makes it 1.5
  // times, and kind 7 scores 0.
  expect([
    scoreOf({}),
    scoreOf({ level: 3 }),
    scoreOf({ strangeLevel: 5 }),
    scoreOf({ jsonAttrList: '{"2":1000}' }),
    scoreOf({ equipmentId: 7 }),
  ]).toEqual([420, 546, 630, 520, 0]);
});
