/*
 * Tests the army souls and the daily supplies against a server of its own. Requests go through
 * connected clients, while the tests also read and change the players' data directly, which works
 * because the server runs in the same process. The tests share one clock and move it forward, so
 * each starts at the time that the one before has left.
 */
import { afterAll, expect, test } from "vitest";
import { armysoul } from "#assets/tables/armysoul.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { type Refusal, ReturnCode } from "#server/core/answers.ts";
import { isWait, TestClient } from "#tests/TestClient.ts";
import { accountOf } from "#server/core/players.ts";
import { moveClock, now } from "#server/core/time.ts";
import { midnight } from "#declarations/days.ts";
import { sideOfIds } from "#server/battle/sides.ts";
import { start } from "#server/main.ts";
import { amountOf, give } from "#server/services/goods.ts";
import { heroesOf } from "#server/heroes/heroes.ts";

const server = await start();
afterAll(() => server.end());

/**
 * Turns success into 0 and a refusal into its code, so that both can be compared as plain numbers.
 */
const codeOf = (asked: Promise<unknown>): Promise<number> =>
  asked.then(
    () => 0,
    (reason: Refusal) => reason.code,
  );

async function join(account: string, heroLevel: number) {
  const client = await TestClient.join(server.port, account);
  const player = accountOf(account)!;
  player.info.level = 150;
  await client.say(`s_addCard_10510_6_${heroLevel}_11`);
  give(player, "30000_5000_50,30000_5230_2");
  // The keys come in the order in which they were added, so these are the six latest heroes.
  const lineup = [...heroesOf(player).byId.keys()].slice(-6);
  const fight = (nPlayerID: number, nSoulID = 2030) =>
    client.ask(NetConst.GW_CLIENT_SOUL_PK_BATTLE, { nSoulID, nPlayerID, upCardIndexArr: lineup });
  return { client, player, fight };
}

test("A soul seat has one holder, can be taken over after a protected time, and rewards each player once", async () => {
  const [anna, bert] = [await join("anna", 250), await join("bert", 250)];
  // Anna hasn't raised soul 2030 yet, and only players with a level in a soul may fight for its
  // seat.
  expect(await codeOf(anna.fight(0))).toBe(ReturnCode.notYet);
  for (const { client } of [anna, bert])
    await client.ask(NetConst.GW_CLIENT_SOUL_PK_UPLELVL, { nSoulID: 2030 });
  // Two were given in join, so the first level has cost one.
  expect(amountOf(anna.player, 5230)).toBe(1);
  const { jsonReport } = await anna.fight(0);
  expect(jsonReport.soul1).toEqual({ souls: { 2030: 1 } });
  expect(anna.player.json.armySoul).toMatchObject({ soul: 2030, soulsReward: { 2030: 1 } });
  const { PlayerId } = anna.player.info;
  // With 0, Bert claims that the seat is free, although Anna holds it. With her id, he meets the
  // protected time.
  expect([await codeOf(bert.fight(0)), await codeOf(bert.fight(PlayerId))]).toEqual([
    ReturnCode.seatTaken,
    expect.toSatisfy(isWait),
  ]);
  moveClock(60);
  // Leaves the seat without defenders, so that Bert wins.
  heroesOf(anna.player).byId.clear();
  await bert.fight(PlayerId);
  expect([anna.player.json.armySoul.soul, bert.player.json.armySoul.soul]).toEqual([0, 2030]);
  // Anna has lost the seat by now, but her reward remains.
  const reward = () => codeOf(anna.client.ask(NetConst.GW_CLIENT_SOUL_REWARD, { nSoulID: 2030 }));
  expect([await reward(), await reward()]).toEqual([0, ReturnCode.alreadyTaken]);

  // The title of a higher seat belongs to its holder.
  const { code: high, title } = armysoul.rows.findLast((row) => row.title)!;
  // Set directly, because a fight for a soul without a level is refused.
  bert.player.json.armySoul.souls[high] = 1;
  // Bert has just taken a seat and must wait before his next challenge.
  moveClock(60);
  const { m_vecSoulPkInfo: holders } = await bert.client.ask(NetConst.GW_CLIENT_QUERY_SOUL_PK_INFO, {
    vecSoulID: [high],
  });
  // The request must name the current holder, or 0 if the seat is free.
  await bert.fight(holders[0]?.nPlayerID ?? 0, high);
  expect(bert.player.json.titleInfo.get_titles).toContain(title);
  moveClock(60);
  // Bert's move to the higher seat has freed 2030, hence the 0. Going back costs him the title.
  await bert.fight(0);
  expect(bert.player.json.titleInfo.get_titles).not.toContain(title);
});

test("The power of all army souls raises heroes' damage in the sky war", async () => {
  const { player } = await join("dora", 250);
  const ids = [...heroesOf(player).byId.keys()].slice(-1);
  const more = () => {
    // Both fights include the other bonuses, so the difference leaves what the sky war adds: 20
    // stands for 0.02.
    const [atWar, elsewhere] = [FightTypeEnum.SKY_WAR, FightTypeEnum.TOWER_BATTLE].map(
      (type) => sideOfIds(player, ids, type).combatants[0]!.strength.dam,
    );
    return Math.round(1000 * (atWar! - elsewhere!));
  };
  // Without any souls the power is 0, which already earns the lowest bonus.
  expect(more()).toBe(20);
  player.json.armySoul.souls = { 2030: 100 };
  expect(more()).toBe(40);
});

test("A supply is free during its hours, costs gold bars after them, and can be taken once a day", async () => {
  const { client, player } = await join("cleo", 1);
  give(player, "10000_1001_500");
  // Goes to 12:30 of the next day, so the result doesn't depend on when the test runs and the
  // clock never goes back.
  moveClock(midnight(now()) + 86_400 + 12.5 * 3600 - now());
  const { WORLD_BOSS_SUPPLY_DRAW_C: draw, WORLD_BOSS_SUPPLY_REDRAW_C: redraw } = HP_proto.code;
  const bars = amountOf(player, 1001);
  const results = [];
  for (const [id, supplyId] of [
    [draw, 1],
    [redraw, 1],
    [draw, 2],
    [draw, 2],
    [draw, 3],
  ] as const)
    results.push(await codeOf(client.ask(id, { supplyId })));
  const { notYet, alreadyTaken } = ReturnCode;
  // At 12:30 the first supply has expired, the second is open and the third is still to come.
  expect(results).toEqual([notYet, 0, 0, alreadyTaken, notYet]);
  // Only the redraw has cost bars. The 4 items come from both supplies together.
  expect([bars - amountOf(player, 1001), amountOf(player, 2068)]).toEqual([50, 4]);
});
