/*
 * Checks super weapons and their cores by sending the requests of one client to a running server,
 * then comparing pushes, the player's record and the server's own state. All tests share the
 * player that joins once before them. They depend on their order: the second raises the weapon
 * that the first has unlocked.
 */
import { beforeAll, expect, test } from "vitest";
import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { bagOf, give } from "#server/services/goods.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { weaponBonuses, weaponsOf } from "./superWeapons.ts";
import { coresOf } from "./weaponCores.ts";
import { did } from "#server/tasks/deeds.ts";
import { chaptersOf } from "#server/world/world.ts";

const { code } = HP_proto;
const [alloy, battery, core] = [20_021, 20_022, 20_023];
const first = 1_000_000;

const server = useServer();
let client: TestClient;
let player: Player;
beforeAll(async () => {
  client = await TestClient.join(server.port, "armourer");
  player = everybody().find(({ account }) => account === "armourer")!;
});

const claim = (taskId: number) => client.ask(code.TASK_GET_AWARD_C, { taskType: TaskType.ARTIFACT, taskId });
const tasksOf = (weapon: number) => artifactUnLock.rows[weapon - 1]!.unlockTaskIds.split("_").map(Number);
/**
 * Ids count up from 1,000,000, so id 1,000,001 becomes weapon 2, the number that `tasksOf` takes.
 */
const weapons = () => [...weaponsOf(player).keys()].map((id) => id - first + 1);
const countsOf = (...items: number[]) => items.map((id) => bagOf(player).get(id) ?? 0);

test("A super weapon is unlocked by four tasks, and only after the weapons before it", async () => {
  await expect(claim(tasksOf(1)[0]!)).rejects.toThrow();
  // Setting these values directly completes the tasks of the first two weapons, so that they can
  // be claimed below.
  chaptersOf(player).ingFbId = 1000;
  did(player, "quickExploration", 1000);
  player.info.level = 100;
  [...heroesOf(player).byId.values()][0]!.LvDefId = 300;

  for (const id of tasksOf(2)) await claim(id);
  expect(client.pushed(code.TASK_INFO_SYNC_S)!.TaskData).toEqual([
    expect.objectContaining({ taskId: tasksOf(2)[3], state: 2 }),
  ]);
  await expect(claim(tasksOf(2)[0]!)).rejects.toThrow();
  for (const id of tasksOf(1).slice(1)) await claim(id);
  // One task of weapon 1 is still unclaimed, so weapon 2 has to wait although its own tasks are
  // done. The next claim unlocks both at once, and the push checked after it is the one for weapon
  // 2.
  expect(weapons()).toEqual([]);
  await claim(tasksOf(1)[0]!);
  expect(weapons()).toEqual([1, 2]);
  expect(client.pushed(code.ARTIFACT_SYNC_S)!.artifactInfo).toEqual([
    { Id: first + 1, levelId: 20_001, levelExp: 0, skillId: 2001, refineId: 2000 },
  ]);
  expect(player.json.godWeaponSys).toMatchObject({ activeCount: 2, weapon2: { skillLevel: 1 } });
});

test("A super weapon can be raised and refined, and a reset returns its materials", async () => {
  // The reset changes this object in place, so the reference stays valid for the checks until the
  // end of the test.
  const weapon = weaponsOf(player).get(first)!;
  const raise = (id: typeof code.ARTIFACT_UP_C) => client.ask(id, { artifactId: first, type: 0 });
  const refine = () => client.ask(code.ARTIFACT_REFINE_UP_C, { artifactId: first });
  const teach = () => client.ask(code.ARTIFACT_SKILL_UP_C, { artifactId: first });
  give(player, `30000_${alloy}_9000,30000_${battery}_9000,30000_${core}_9000,10000_1002_500000000`);
  const before = countsOf(alloy, battery, core);

  for (let time = 0; time < 4; time++) await raise(code.ARTIFACT_UP_C);
  expect(weapon).toMatchObject({ levelId: 10_002, levelExp: 10 });
  // The next step of the skill asks for a higher weapon level than the one reached so far.
  await expect(teach()).rejects.toThrow();
  while (weapon.levelId < 10_024) await raise(code.ARTIFACT_UP_C);
  expect(weapon.levelExp).toBe(0);
  await expect(raise(code.ARTIFACT_UP_C)).rejects.toThrow();
  for (let level = 1; level < 4; level++) await teach();
  await refine();
  expect(weapon).toMatchObject({ skillId: 1004, refineId: 1001 });
  expect(weaponBonuses(player, weapon)).toEqual(
    expect.arrayContaining([
      { attrType: 202, attrAbs: 1, attrValue: 141_789 },
      { attrType: 201, attrAbs: 1, attrValue: 16_784 },
      { attrType: 201, attrAbs: 2, attrValue: 100 },
    ]),
  );

  await client.ask(NetConst.GW_CLIENT_GODWEAPON_RESET, { godWID: 1 });
  expect(weapon).toEqual({ Id: first, levelId: 10_001, levelExp: 0, skillId: 1001, refineId: 1000 });
  const [alloys, ...others] = countsOf(alloy, battery, core);
  // Batteries and cores come back in full. Alloys are worked out from experience, so those are
  // missing whose experience was dropped on reaching the last level.
  expect(others).toEqual(before.slice(1));
  // Experience beyond the last level is lost.
  expect(before[0]! - alloys!).toBeLessThan(78);
});

test("The alpha core enters a new stage when all its parts are raised, and the beta core follows it", async () => {
  const raise = (m_nSecCoreId: number) => client.ask(NetConst.GW_CLIENT_GODWEAPON_CORE_UP, { m_nSecCoreId });
  const enter = (m_nCoreType: number) => client.ask(NetConst.Gw_CLIENT_GODWEAPON_CORE_BREAK, { m_nCoreType });
  give(player, "30000_2077_9000,30000_2078_9000,30000_2079_4,10000_1002_9000000");
  for (const type of [1, 2, 3]) {
    // The next stage needs all three cores at their limit, so it is refused with none, one and two
    // of them raised.
    await expect(enter(1)).rejects.toThrow();
    for (let level = 0; level < 5; level++) await raise(type);
    // Five raises lead from row 0 to row 5, which is marked for a break and so can't be raised
    // singly.
    await expect(raise(type)).rejects.toThrow();
  }
  // Beta can't rise before the alpha cores have reached a stage above its own level.
  await expect(enter(2)).rejects.toThrow();
  await enter(1);
  await enter(2);
  await expect(enter(2)).rejects.toThrow();
  expect(coresOf(player)).toEqual({ alpha: { second: { 1: 6, 2: 6, 3: 6 } }, beta: { level: 1 } });
  expect(countsOf(2079)).toEqual([0]);
  expect(player.json.godWeaponSys.weaponCore).toEqual(coresOf(player));
});
