/*
 * Plays two evenings of the cross-server battle through a connected client, with the server clock
 * pushed forward instead of waiting. The first test goes through sign-up, attacks, options and
 * three rounds, and compares the pushed damage with the ranking. The second leaves the battle to
 * the heroes of a disconnected player. Both share the client, the player and the clock, so the
 * second builds on what the first has left, down to the letters in the mailbox.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, monday } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { COPY_EVENT, COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { storedLineup } from "#server/battle/sides.ts";
import { ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf } from "#server/core/players.ts";
import { isWait, outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { amountOf, give } from "#server/services/goods.ts";

const { notYet, signUpOver } = ReturnCode;
const aWait = expect.toSatisfy(isWait);
const { UPDATE_CROSSBOSS_START, UPDATE_CROSSBOSS_END } = Const_proto.UpdatePlayerAttrType;
const hour = 3600;
const nCopyID = COPY_TYPE.CROSS_BOSS;

const server = useServer();
let client: TestClient;
let player: Player;

beforeAll(async () => {
  client = await TestClient.join(server.port, "anna");
  player = accountOf("anna")!;
  player.info.level = 90;
  give(player, "10000_1001_5000");
});

const signUp = () => outcome(client.ask(NetConst.GW_CLIENT_CROSSBOSS_APPLY, { m_nType: 1 }));
const enter = () => outcome(client.ask(NetConst.GW_CLIENT_ENTER_COPY, { nCopyID }));
const use = (m_nOpt: number, m_nSkillId = 0) =>
  outcome(client.ask(NetConst.GW_CLIENT_CROSSBOSS_OPT, { m_nOpt, m_nSkillId }));
const attack = () =>
  outcome(
    client.ask(NetConst.GW_CLIENT_CROSSBOSS_BATTLE, {
      m_nUpHeroId: storedLineup(player, FightTypeEnum.HOOK_BATTLE),
    }),
  );
/**
 * Monday is day 1, so moveTo(3, 10 * hour) aims at two days and ten hours after Monday's midnight.
 * A goal that is not ahead of the clock moves to the next week, so the clock never runs backwards.
 */
const moveTo = (weekDay: number, time: number) => {
  const goal = monday(now()) + (weekDay - 1) * day + time;
  moveClock(goal > now() ? goal - now() : goal + 7 * day - now());
};
/**
 * Returns all pushes of this kind since the client joined, so callers take the last one or compare
 * counts. Waiting for the heartbeat's answer lets the pushes sent before it arrive first.
 */
const news = async (wanted: COPY_EVENT) => {
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  return client.pushes
    .filter(({ record }) => record?.event?.event === wanted)
    .map(({ record }) => record.event.info);
};

test("The cross-server boss takes sign-ups, fights three rounds with the whole town, and rewards damage", async () => {
  const onlooker = await TestClient.join(server.port, "ben");
  moveTo(2, 10 * hour);
  expect(await signUp()).toBe(notYet);
  moveTo(3, 10 * hour);
  expect([await signUp(), await enter()]).toEqual([0, notYet]);
  // 20.95 hours are 20:57, which is within the last 300 seconds before a start at 21:00.
  moveTo(3, 20.95 * hour);
  expect(await signUp()).toBe(signUpOver);
  moveTo(3, 21 * hour + 1);
  expect([await attack(), await enter(), await attack(), await attack()]).toEqual([notYet, 0, 0, aWait]);
  // The revival ends the wait from the attack before, so the next attack succeeds. The skill then
  // meets its own waiting time, not that of the attack.
  expect([await use(2), await attack(), await use(1), await use(3, 1), await use(3, 1)]).toEqual([
    0,
    0,
    0,
    0,
    aWait,
  ]);
  const own = (await news(COPY_EVENT.EVENT_AOI_PLAYERINFO)).at(-1);
  expect(own).toMatchObject({ inspire: 1, resurgence: 1, nextTime: expect.any(Number) });
  moveClock(90);
  const hits = await news(COPY_EVENT.EVENT_AOI_HURT);
  // The sum of all reported damage is exactly that of the ranking.
  const sums = new Map<number, number>();
  for (const { m_nPlayerID, hurt } of hits) sums.set(m_nPlayerID, (sums.get(m_nPlayerID) ?? 0) + hurt);
  const { rank } = hits.at(-1);
  expect(rank.length).toBeGreaterThan(20);
  for (const { playerID, hurtTotal } of rank) expect(sums.get(playerID)).toBe(hurtTotal);
  expect(rank.map(({ hurtTotal }: { hurtTotal: number }) => hurtTotal)).toEqual(
    [...sums.values()].sort((a, b) => b - a),
  );
  const hitsIn = async (seconds: number) => {
    const before = (await news(COPY_EVENT.EVENT_AOI_HURT)).length;
    moveClock(seconds);
    return (await news(COPY_EVENT.EVENT_AOI_HURT)).length - before;
  };
  // One town attack every three seconds gives about ten hits in thirty seconds. If each round
  // started its own chain of attacks, three chains would give about thirty.
  moveTo(3, 21 * hour + 250);
  expect(await hitsIn(30), "the third round is as busy as the first").toBeLessThan(15);
  moveTo(3, 21 * hour + 400);
  expect(await enter()).toBe(notYet);
  const { Mails } = await client.ask(HP_proto.code.MAIL_INFO_C, { Version: 0 });
  // Anna attacked only in the first round, and the totals restart with each round, so only one
  // letter is hers.
  const letters = Mails!.filter(({ Title }) => Title?.startsWith("跨服首领"));
  // It names the winner of the great prize.
  expect(letters.map(({ text }) => text)).toEqual([
    expect.stringMatching(/认准了您|落到了\[.+\].+\[.+\]手里/),
  ]);
  const heardBy = ({ pushes }: TestClient) =>
    pushes
      .flatMap(({ record }) => record?.attrUpdateInfo ?? [])
      .map(({ attrType }) => attrType)
      .filter((kind) => kind === UPDATE_CROSSBOSS_START || kind === UPDATE_CROSSBOSS_END);
  await onlooker.ask(HP_proto.sys.HEART_BEAT, {});
  // Three starts and one end make four. The onlooker has not signed up and hears neither.
  expect([heardBy(client).length, heardBy(onlooker).length]).toEqual([4, 0]);
});

test("An absent player's heroes fight the cross-server boss and spend only what he has allowed", async () => {
  const wish = (m_nInspire: number) =>
    outcome(
      client.ask(NetConst.GW_CLIENT_CROSSBOSS_SET_OFFLINE, { m_nAutoApply: 1, m_nInspire, m_nResurgence: 1 }),
    );
  expect([await wish(11), await wish(2)]).toEqual([ReturnCode.failed, 0]);
  // Heroes only stand in for a player without a session, so the server must have noticed the
  // closed socket before the battle begins.
  client.socket.close();
  await vi.waitUntil(() => !player.session);
  const before = amountOf(player, MoneyType.DIADOM);
  moveTo(5, 21 * hour + 1);
  for (let time = 0; time < 400; time += 10) moveClock(10);
  // Two steps of cheering and one revival
  expect(before - amountOf(player, MoneyType.DIADOM)).toBe(30 + 40 + 50);
  client = await TestClient.join(server.port, "anna");
  const { Mails } = await client.ask(HP_proto.code.MAIL_INFO_C, { Version: 0 });
  // One letter is from the first test, the others from the three rounds of this evening.
  expect(Mails!.filter(({ Title }) => Title?.startsWith("跨服首领"))).toHaveLength(4);
});
