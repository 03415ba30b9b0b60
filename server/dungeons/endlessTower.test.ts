/*
 * Runs the tower on a test server, first with direct requests for random inhabitants, then through
 * a client. The climbs check each batch against the floors and rewards that follow from the
 * earlier ones. The client tests share the account "climb", and the last one needs the floors won
 * in the one before it, so their order matters. Time passes by moving the server's clock, followed
 * by a heartbeat that lets the pushes arrive.
 */
import { beforeAll, expect, test } from "vitest";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { storedLineup } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { act } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { mayClimb, runOf, towerOf } from "./endlessTower.ts";

const { code } = HP_proto;

const server = useServer();
beforeAll(async () => {
  // It is the morning, so no day ends too early.
  moveClock(midnight(now()) + 1.25 * day - now());
});

const oneOf = <Item>(items: readonly Item[]) => items[Math.floor(Math.random() * items.length)]!;

/** Makes a lineup from some of a player's heroes and lets it climb until it loses. */
function climb(player: Player): void {
  const team = storedLineup(player, FightTypeEnum.VACANT).map((id) => (Math.random() < 0.5 ? id : "0"));
  // The first place is put back, so that chance can't empty the whole team.
  team[0] = storedLineup(player, FightTypeEnum.VACANT)[0]!;
  act(player, code.SET_SETTING_C, { key: "1000_207", value: team.join() });
  let best = towerOf(player).highTowerId;
  // A best floor of 12 lets the run start at 7, one of 3 at 1.
  let next = Math.max(1, best - 5);
  act(player, code.ENDLESS_TOWER_FIGHT_C, {});
  // The loop has no condition and ends with the return below. run stays the same object, but it
  // has a new batch after each choice.
  for (const run = runOf(player).run!; ;) {
    for (const { fbId, RewardInfo, infos } of run.batch.battleInfo) {
      expect(fbId).toBe(next++);
      // With a best floor of 12, floors 7 to 12 bring no reward again, while a won 13 does and
      // becomes the best.
      const isNew = JSON.parse(infos).winTeamID === 1 && fbId! > best;
      expect(Boolean(RewardInfo)).toBe(isNew);
      if (isNew) best = fbId!;
    }
    expect(towerOf(player).highTowerId).toBe(best);
    if (run.isOver) return;
    const fallen = run.heroes.filter(({ hp }) => !hp).length;
    act(player, code.ENDLESS_TOWER_GET_RAND_SKILL_C, {});
    act(player, code.ENDLESS_TOWER_CHOOSE_SKILL_C, { skillId: oneOf(run.offer), isAutoChooseSkill: 0 });
    // Choosing also fights the next batch, so more heroes may have fallen by now. Fewer would mean
    // that one had been revived.
    expect(run.heroes.filter(({ hp }) => !hp).length).toBeGreaterThanOrEqual(fallen);
    expect(run.heroes.every(({ hp, hpMax }) => hp <= hpMax)).toBe(true);
  }
}

test("In 300 random climbs, every run ends and each floor is rewarded once", () => {
  const climbers = inhabitants().filter(mayClimb);
  for (let run = 0; run < 300; run++) climb(oneOf(climbers));
});

test("An endless tower run resumes after a login, but no longer chooses skills automatically", async () => {
  const enter = () => TestClient.join(server.port, "climb");
  const batchOf = (client: TestClient) => client.pushed(code.ENDLESS_TOWER_FIGHT_C);
  const offerOf = (client: TestClient) => client.pushed(code.ENDLESS_TOWER_SKILL_PUSH_S)!;
  const fight = (client: TestClient) => client.ask(code.ENDLESS_TOWER_FIGHT_C, {});
  let client = await enter();
  // The two refusals differ: first the tower is closed, then it is open but there is no lineup.
  await expect(fight(client)).rejects.toThrow(new Refusal(ReturnCode.notYet));
  await client.say("s_add_10000_1004_99999999");
  await expect(fight(client)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.say("s_addCard_10510_5_200_9");
  const heroes = client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos.map(({ Id }) => Id);
  await client.ask(code.SET_SETTING_C, { key: "1000_207", value: [...heroes, 0, 0].join() });

  const first = await fight(client);
  // A new account has no best floor, so the run starts at floor 1, without buffs.
  expect(first).toMatchObject({
    isOver: 0,
    battleInfo: [1, 2, 3, 4, 5].map((fbId) => ({ fbId, skillIds: [] })),
  });
  // Without an open offer, both a login and another fight request bring the last batch again
  // instead of a new run.
  client = await enter();
  expect(batchOf(client)).toEqual(first);
  expect(await fight(client)).toEqual(first);

  await client.ask(code.ENDLESS_TOWER_GET_RAND_SKILL_C, {});
  const offer = offerOf(client);
  expect(offer).toMatchObject({ skillIds: [expect.any(Number), expect.any(Number), expect.any(Number)] });
  expect(offer.CardStateData).toHaveLength(5);
  // With an open offer, the login brings the offer, and the fight request is answered without
  // fights.
  client = await enter();
  expect(offerOf(client)).toEqual(offer);
  expect(await fight(client)).toMatchObject({ battleInfo: [], isOver: 0 });

  const choose = (skillId: number) =>
    client.ask(code.ENDLESS_TOWER_CHOOSE_SKILL_C, { skillId, isAutoChooseSkill: 1 });
  await expect(choose(999)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await choose(offer.skillIds[0]!);
  await expect(choose(offer.skillIds[0]!)).rejects.toThrow(new Refusal(ReturnCode.failed));
  expect(batchOf(client)!.battleInfo[0]).toMatchObject({ fbId: 6, skillIds: [offer.skillIds[0]] });
  moveClock(90);
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  const { fbId } = batchOf(client)!.battleInfo[0]!;
  expect(fbId).toBeGreaterThan(6);
  // After a new login, the player must choose again.
  client.socket.close();
  // While the player is away, the timer for the next fights ends without climbing. The login then
  // turns the automatic choice off, so the second hour changes nothing either.
  await client.closed;
  moveClock(3600);
  client = await enter();
  moveClock(3600);
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  expect(batchOf(client)!.battleInfo[0]!.fbId).toBe(fbId);
});

test("Rewards for reached floors are claimed once and in order, and places are rewarded at midnight", async () => {
  const client = await TestClient.join(server.port, "climb");
  const tower = () => client.pushed(code.ENDLESS_TOWER_SYNC_S)!.EndlessTowerInfo!;
  const claim = (awardId: number) => client.ask(code.ENDLESS_TOWER_REACH_AWARD_C, { awardId });
  // The previous test has moved the clock by about two hours since the morning, so its floors
  // still count for today.
  expect(tower().dayHighTowerId).toBeGreaterThanOrEqual(10);
  await expect(claim(10)).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  expect((await claim(5)).RewardInfo!.ShowItems).toHaveLength(2);
  await expect(claim(5)).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  await claim(10);
  expect(tower().ingAwardId).toBe(10);

  const [record] = (await client.ask(NetConst.GW_CLIENT_QUERY_VACANT_TOP_REPORT, { route: 1, stage: 1 }))
    .jsonInfo;
  expect(record).toMatchObject({ nickname: "climb" });
  const { jsonInfo } = await client.ask(NetConst.GW_CLIENT_QUERY_VACANT_REPORT, { id: record.id });
  expect(jsonInfo).toMatchObject({ winTeamID: 1 });

  // One day contains one midnight, hence the single mail. The day's best floor starts again at 0,
  // but the claimed awards stay.
  moveClock(24 * 3600);
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  expect(tower()).toMatchObject({ dayHighTowerId: 0, ingAwardId: 10 });
  const { Mails } = await client.ask(code.MAIL_INFO_C, { Version: 0 });
  expect(Mails.filter(({ MailId }) => MailId === 43)).toHaveLength(1);
});
