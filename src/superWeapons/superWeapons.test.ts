/*
 * Checks the super weapon and core services against the game's tables. The tables are put in place
 * once, while the services, the user, the task data and the bag are set up afresh for each test. A
 * test puts state in through own, holdItems, MyData or an event, and then reads red dots by name
 * from RedMgr. Reading a dot computes nothing, so the check or the event has to run between a
 * change and the reading.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { artifactRefineUp } from "#assets/tables/artifactRefineUp.ts";
import { artifactSkillUp } from "#assets/tables/artifactSkillUp.ts";
import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import { artifactUp } from "#assets/tables/artifactUp.ts";
import { attrType } from "#assets/tables/attrType.ts";
import { godWeapon } from "#assets/tables/godWeapon.ts";
import { godWeaponCore } from "#assets/tables/godWeaponCore.ts";
import { godWeaponTask } from "#assets/tables/godWeaponTask.ts";
import { item } from "#assets/tables/item.ts";
import { task } from "#assets/tables/task.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TaskState } from "#declarations/tasks.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { ArtifactInfo } from "#schema/Artifact_proto.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { BagService } from "#services/items/BagService.ts";
import "#services/money/MoneyService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { holdItems } from "#tests/holdItems.ts";
import { GodWeaponData } from "./GodWeaponData.ts";
import { GodWeaponService } from "./GodWeaponService.ts";
import { NewGodWeaponService } from "./NewGodWeaponService.ts";

/**
 * Item ids. The upgrade test holds 1000 of both, so that the levels decide which dots are on.
 */
const [alloy, battery] = [20_021, 20_022];
let service: NewGodWeaponService;

beforeAll(() => {
  useTables(artifactRefineUp, artifactSkillUp, artifactUnLock, artifactUp);
  useTables(attrType, godWeapon, godWeaponCore, godWeaponTask, item, task);
});
beforeEach(() => {
  // The instance is fetched after the setup in each test, so own and the checks never work with
  // one kept from an earlier test.
  services.setup();
  service = NewGodWeaponService.instance;
  // The money is plentiful, so a dot that stays off in the upgrade test is off for lack of
  // materials or because of a level. The empty json is needed because the core test writes
  // godWeaponSys into it.
  MyData.user = Object.assign(new UserData(), { money: 1e9, json: {} });
  // Without this, a finished task from one test could light a dot in the next.
  MyData.taskDataInfo = {};
  holdItems({});
});

/**
 * Builds a weapon at its starting values from its number: weapon 2 gets Id 1_000_001, levelId
 * 20_001, skillId 2001 and refineId 2000. The given values are spread last and so replace these.
 */
const weapon = (number: number, values: Partial<ArtifactInfo> = {}): ArtifactInfo => ({
  Id: 999_999 + number,
  levelId: 10_000 * number + 1,
  levelExp: 0,
  skillId: 1000 * number + 1,
  refineId: 1000 * number,
  ...values,
});
const own = (...artifactInfo: ArtifactInfo[]) => service.updateGodWeapon({ artifactInfo });
/**
 * The result keeps the order of the arguments, and the expected arrays must list the names in that
 * order.
 */
const lit = (...names: string[]) => names.filter((name) => RedMgr.getTips(`V_GODWEAPON_${name}`));

test("Super weapons are found by number and by id", () => {
  // Numbers 1 to 5 belong to ids 1_000_000 to 1_000_004, and the conversion works both ways, also
  // for an id given as text. The last four inputs lie just outside the two ranges.
  expect([3, 1_000_002, "1000003", 0, 6, 999_999, 1_000_005].map((id) => service.convertsId(id))).toEqual([
    1_000_002,
    3,
    4,
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
  expect(service.getGodWeaponAttrByLevel(1, 1)).toEqual({ atk: 55, hp: 471 });
});

test("Each super weapon has its tasks", () => {
  const [first] = GodWeaponData.getGodWeaponCfgList();
  const tasks = GodWeaponData.getTaskListByGodWeaponID(first!.id);
  expect(tasks.map(({ id }) => id)).toEqual([6_010_101, 6_010_201, 6_010_301, 6_010_401]);
});

test("The red dot of the next super weapon is on while one of its tasks can be claimed", () => {
  own(weapon(1), weapon(2), weapon(3), weapon(4));
  // Index 4 is the row of weapon 5. Its task ids are joined with "_", and the first one is enough,
  // as a single finished task lights the dot.
  const [taskId] = artifactUnLock.rows[4]!.unlockTaskIds.split("_").map(Number);
  MyData.taskDataInfo[1] = { taskId, taskType: 6, schedule: 1, state: TaskState.finished, oprState: 0 };
  service.checekGodWeaponRed();
  expect(lit("1", "2", "3", "4", "5")).toEqual(["5"]);
  // The task is still finished here, so it is owning weapon 5 that turns the dot off.
  own(weapon(5));
  service.checekGodWeaponRed();
  expect(lit("1", "2", "3", "4", "5")).toEqual([]);
});

test("Red dots for upgrades depend on materials and levels, and end at the highest level", () => {
  own(...[1, 2, 3, 4, 5].map((number) => weapon(number)));
  const dotsAt = (values: Partial<ArtifactInfo>) => {
    own(weapon(1, values));
    service.checekGodWeaponRed();
    return lit("INFO", "SKILL", "REFINE");
  };
  expect(dotsAt({})).toEqual([]);
  holdItems({ [alloy]: 1000, [battery]: 1000 });
  expect(dotsAt({})).toEqual(["INFO"]);
  expect(dotsAt({ levelId: 10_011, skillId: 1005 })).toEqual(["INFO"]);
  // One level makes the difference: with skillId 1005, levelId 10_011 is too low for the next
  // skill step and 10_012 is enough.
  expect(dotsAt({ levelId: 10_012, skillId: 1005 })).toEqual(["INFO", "SKILL"]);
  expect(dotsAt({ levelId: 10_024, skillId: 1012 })).toEqual([]);
});

test("A core at the end of its stage waits for the other cores", () => {
  const cores = GodWeaponService.ins();
  const dots = () => ["CORE_1", "CORE_2", "CORE_3", "BETA"].filter((name) => RedMgr.getTips(`V_${name}`));
  const dotsAt = (second: Record<number, number>, level = 0) => {
    MyData.user.json.godWeaponSys = { activeCount: 5, weaponCore: { alpha: { second }, beta: { level } } };
    EventMgr.dispatch(GameEvent.godWeaponSysDataResult);
    return dots();
  };
  expect(dotsAt({ 1: 5, 2: 5, 3: 4 })).toEqual([]);
  // No event is dispatched after this, so the next line also checks that a change in the bag
  // updates the dots by itself.
  BagService.instance.updateItemFrom({ itemInfo: [{ itemID: 2077, count: 1000 }] });
  expect(dots()).toEqual(["CORE_3"]);
  holdItems({ 2077: 1000, 2078: 1000, 2079: 4 });
  // Core 3 is at 4 while the others are at 5, so only core 3 may go on. Once all are at 5, the
  // three dots are on together.
  expect(dotsAt({ 1: 5, 2: 5, 3: 4 })).toEqual(["CORE_3"]);
  expect(dotsAt({ 1: 5, 2: 5, 3: 5 })).toEqual(["CORE_1", "CORE_2", "CORE_3"]);
  expect(dotsAt({ 1: 6, 2: 6, 3: 6 })).toContain("BETA");
  // The cores are the same as in the line before. Only the beta level has risen from 0 to 1, and
  // that turns the dot off.
  expect(dotsAt({ 1: 6, 2: 6, 3: 6 }, 1)).not.toContain("BETA");
  expect(dotsAt({ 1: 480, 2: 480, 3: 480 }, 20)).toEqual([]);
  expect(cores.getCoreAttrByLevel(1, 480)).toBe("攻击:   +21824");
});

test("A second tap does not request the next core stage again", () => {
  const cores = GodWeaponService.ins();
  const online = vi.spyOn(MyClient.inst, "isOnline").mockReturnValue(true);
  cores.breakCores();
  cores.breakCores();
  // Restored before the expectation, so that a failure there can't leave the mock in place.
  online.mockRestore();
  // One entry after two calls shows that the second call added no request.
  expect(MyClient.inst.underWay(NetConst.Gw_CLIENT_GODWEAPON_CORE_BREAK)).toEqual([{ m_nCoreType: 1 }]);
});
