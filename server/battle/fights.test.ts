/*
 * Tests fights through a running server, from the request to the report and the progress of the
 * player. Most tests share the client `frida` and build on each other: the first win leads to
 * stage 2, and later tests rely on that stage and on the count of fights, so their order matters.
 * Some reach directly into the server's tables and accounts, which works because the server runs
 * in the same process. The last test needs no client and checks the cache of `sideOfPlayer` on an
 * inhabitant.
 */
import { beforeAll, expect, test } from "vitest";
import { mainFb } from "#assets/tables/mainFb.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { accountOf } from "#server/core/players.ts";
import { guildOf, membershipOf } from "#server/guild/guilds.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { weaponsOf } from "#server/superWeapons/superWeapons.ts";
import { progressOf } from "#server/tasks/deeds.ts";
import { sideOfPlayer, storedLineup } from "./sides.ts";

const { code } = HP_proto;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "frida");
});

const stage = () => client.pushed(code.MAIN_FB_SYNC_S)!.MainFbInfo!.ingFbId;

test("A stage is fought with the stored lineup, and a win leads to the next stage", async () => {
  // The second `1_1` is a duplicate and `nobody` is no hero of the player, so both are dropped.
  // Two heroes remain, in slots 0 and 1.
  await client.ask(code.SET_SETTING_C, { key: "1000_101", value: "1_3,1_1,1_1,nobody,0,0,0" });
  const { battleInfo } = await client.ask(code.MAIN_FB_FIGHT_C, {});
  const report: BattleReport = JSON.parse(battleInfo!.infos);
  expect(report.roleArr1.map(({ pos, heroID }) => [pos, heroID])).toEqual([
    [0, 10405],
    [1, 20302],
  ]);
  expect([report.team1?.nickname, report.winTeamID, stage()]).toEqual(["frida", 1, 2]);
  expect(battleInfo!.RewardInfo!.ShowItems).not.toEqual([]);
});

test("A victory at the last stage counts for tasks, but gives nothing and leads nowhere", async () => {
  const last = mainFb.rows.at(-1)!;
  const row = { ...last };
  // Gives the last stage the content of the first one, which this lineup has just beaten, but
  // keeps its id. The table is shared, so the copy in `row` must be put back afterwards.
  Object.assign(last, mainFb.rows[0], { id: row.id });
  await client.say(`s_stage_${row.id}`);
  const { battleInfo } = await client.ask(code.MAIN_FB_FIGHT_C, {});
  expect(JSON.parse(battleInfo!.infos).winTeamID).toBe(1);
  expect(battleInfo!.RewardInfo).toBeNull();
  // The count is 2 because the fight of the previous test is included.
  expect([stage(), progressOf(accountOf("frida")!, "stageFights")]).toEqual([row.id, 2]);
  Object.assign(last, row);
  // Returns to the stage that the next test expects.
  await client.say("s_stage_2");
});

test("A fight without heroes is refused", async () => {
  await client.ask(code.SET_SETTING_C, { key: "1000_101", value: "0,0,0,0,0,0,0" });
  await expect(client.ask(code.MAIN_FB_FIGHT_C, {})).rejects.toThrow();
  await expect(client.ask(code.TRIAL_TOWER_FIGHT_C, {})).rejects.toThrow();
  expect(stage()).toBe(2);
});

test("A fight with a friend uses the heroes named in the request", async () => {
  await TestClient.join(server.port, "friend");
  // The stored lineup of `frida` is empty since the previous test, so her two heroes can only come
  // from the request. The friend has stored no defence and fights with the six heroes of the first
  // lineup.
  const { jsonReport } = await client.ask(NetConst.GW_CLIENT_FRIEND_PK, {
    friendUserID: 2,
    upCardIndexArr: ["1_1", "1_2", "0", "0", "0", "0", "0"],
  });
  const { roleArr1, roleArr2, team2 } = jsonReport as BattleReport;
  expect([roleArr1.length, roleArr2.length, team2?.nickname]).toEqual([2, 6, "friend"]);
});

test("A player's side for fights is cached until something that it depends on changes", () => {
  const type = FightTypeEnum.HOOK_BATTLE;
  const player = inhabitants().find((one) => guildOf(one) && weaponsOf(one).size)!;
  const ids = storedLineup(player, type);
  const hero = heroesOf(player).byId.get(ids[0]!)!;
  // Each function changes one thing that the side is made from. The changes are not undone, so
  // they add up and `before` is taken anew for each.
  const changes: Record<string, () => void> = {
    hero: () => hero.LvDefId--,
    equipment: () => hero.EquipInfo.pop(),
    weapon: () => weaponsOf(player).get(Number(ids[6]))!.levelId++,
    guild: () => membershipOf(player).activeId++,
    "form of a contract": () => {
      const contract = { sourceCardID: hero.Id, targetHeroID: 10405, endTime: Infinity };
      player.json.heroContract = { contractMap: { 0: contract }, freeTimes: 0 };
    },
    lineup: () => (player.json.clientSetting[`1000_${type}`] = [...ids.slice(0, 5), 0, ids[6]].join()),
  };
  for (const [what, change] of Object.entries(changes)) {
    const before = sideOfPlayer(player, type);
    // `toBe` demands the very same object, which proves that the side was not computed again.
    expect(sideOfPlayer(player, type)).toBe(before);
    change();
    // Compares the content, since a new object with the same values would not show that the change
    // had an effect.
    expect(sideOfPlayer(player, type), what).not.toEqual(before);
  }
});
