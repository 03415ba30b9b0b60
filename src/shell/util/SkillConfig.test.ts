/*
 * Checks how SkillConfig finds the skills of heroes and the levels of a skill. Small tables are
 * put into JsonTableMgr once for all tests, and a service class supplies the star rows. The skill
 * ids in those rows lead into the tables, so the two must agree.
 */
import { beforeAll, expect, test } from "vitest";
import { BaseService } from "#shell/start/BaseService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { services } from "#shell/start/services.ts";
import { SkillConfig } from "./SkillConfig.ts";
import { standIn } from "#tests/standIn.ts";

/** Hero 4 begins with four stars, hero 5 with five. Hero 5 gets its last skill with its second star. */
class NewCardService extends BaseService {
  getConfigByDefId = (id: number) => ({ initStar: id, starBaseDefId: 1 });
  /**
   * Slot 4 is 0 in row 1 and filled in row 2, to which nextId leads.
   */
  getStarConfigByStarId = (id: number) =>
    id === 1 ? { skill: "10011,0,0,0,0", nextId: 2 } : { skill: "0,0,0,0,20010", nextId: 0 };
  getCardStarCfgByStar = () => this.getStarConfigByStarId(2);
}
standIn("NewCardService", NewCardService);

beforeAll(() => {
  services.setup();
  const head = ["id", "name", "icon"];
  // The last "fire" row shares name and icon with the earlier ones, but "ice" stands between, so
  // it must not count as one of their levels.
  const active = [
    [10000, "other", "a"],
    [10010, "fire", "b"],
    [10011, "fire", "b"],
    [10012, "fire", "b"],
    [10020, "ice", "b"],
    [10030, "fire", "b"],
  ];
  JsonTableMgr.setJson("skillActive", { head, keys: ["id"], data: active });
  JsonTableMgr.setJson("skillPassive", { head, keys: ["id"], data: [[20010, "shield", "c"]] });
  JsonTableMgr.setJson("medalSkill", { head: ["id", "name"], keys: ["id"], data: [] });
  JsonTableMgr.setJson("hero", {
    head: ["id", "activeSkill", "passiveSkill1", "passiveSkill2", "passiveSkill3"],
    keys: ["id"],
    data: [[1, 11, 12, 13, 0]],
  });
  const stars = { activeSkill: [5, 6, 10], passiveSkill3: [5, 6, 9] };
  JsonTableMgr.setJson("common", { head: ["id", "common"], keys: ["id"], data: [[2102, stars]] });
});

test("Each level of a skill leads to the list of all its levels", () => {
  for (const id of [10010, 10012]) {
    expect(SkillConfig.getSkillListBySkillId(id)).toEqual([10010, 10011, 10012]);
  }
  expect(SkillConfig.getSkillListBySkillId(20010)).toEqual([20010]);
  expect(SkillConfig.getSkillListBySkillId(1)).toEqual([]);
});

test("Heroes with five stars show all levels of a skill, others only their own", () => {
  expect(SkillConfig.getSkillList(4, 0)).toEqual([10011]);
  // 10010 is dropped because its last digit is 0.
  expect(SkillConfig.getSkillList(5, 0)).toEqual([10011, 10012]);
  // The skill comes from row 2 here. As the only level it is kept, although 20010 ends in 0 too.
  expect(SkillConfig.getSkillList(5, 4)).toEqual([20010]);
  // A given star makes the service return row 2 directly.
  expect(SkillConfig.getSkillList(4, 4, 6)).toEqual([20010]);
});

test("A hero's skills, their stars and their names can be looked up", () => {
  expect(SkillConfig.getHeroSkillList(1)).toEqual([11, 12, 13]);
  expect(SkillConfig.getHeroSkillList(2)).toEqual([]);
  // Kind 4 has three entries, so index 3 lies past the end and gives 0.
  expect([SkillConfig.getSkillStar(1, 2), SkillConfig.getSkillStar(4, 3)]).toEqual([10, 0]);
  expect(SkillConfig.getNormalSkillName(77)).toBe("77");
});
