/*
 * Tests the sky war from the outside and through the server's own `warriors`, moving the clock to
 * the evenings on which it takes place. The first test follows one evening from entry to the final
 * state and compares the life lost by the bosses with the players' scores. The others cover
 * fighting while absent and the title for the leader of the winning guild. All share one server,
 * and its clock only moves forward from test to test.
 */
import { beforeAll, expect, test } from "vitest";
import { skyWar } from "#assets/tables/skyWar.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { COPY_EVENT, COPY_FSM, COPY_OPT, COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { storedLineup } from "#server/battle/sides.ts";
import { ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf } from "#server/core/players.ts";
import { isWait, outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { guildOf } from "#server/guild/guilds.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { give } from "#server/services/goods.ts";
import { warriorOf, warriors } from "./skyWarriors.ts";

const { notYet, noMoreToday } = ReturnCode;
const aWait = expect.toSatisfy(isWait);
const { SKY, COMMON } = COPY_OPT;
const nCopyID = COPY_TYPE.SKY_WAR;

const server = useServer();
let client: TestClient;

beforeAll(async () => {
  client = await TestClient.join(server.port, "anna");
  const player = accountOf("anna")!;
  player.info.level = 90;
  give(player, "10000_1001_5000");
});

const enter = () => outcome(client.ask(NetConst.GW_CLIENT_ENTER_COPY, { nCopyID }));
/**
 * Returns the whole answer, so that callers can read `jsonData` or reduce it to its code with
 * `outcome`.
 */
const operate = (nOpt: number, nData = 0) =>
  client.ask(NetConst.GW_CLIENT_OPT_COPY, { nCopyID, nOpt, nData });
const state = async () => (await operate(COMMON.QUERY_COPY_INFO)).jsonData;
const attack = () =>
  outcome(
    client.ask(NetConst.GW_CLIENT_SKY_BATTLE, {
      enemyUserID: 0,
      upCardIndexArr: storedLineup(accountOf("anna")!, FightTypeEnum.HOOK_BATTLE),
    }),
  );
/**
 * Reads only what has already arrived, so it belongs after a request that has been awaited.
 */
const news = (wanted: COPY_EVENT) =>
  client.pushes
    .filter(({ record }) => record?.event?.event === wanted)
    .map(({ record }) => record.event.info);

test("In the sky war, the bosses lose exactly the total damage of all players", async () => {
  // Goes to ten seconds past 20:00 on the next day. This lies ahead whatever the present time is.
  moveClock(midnight(now()) + day + 20 * 3600 + 10 - now());
  // The first attack fails because she has not entered yet, the last because she must wait after
  // the one before.
  expect([await attack(), await enter(), await attack(), await attack()]).toEqual([notYet, 0, 0, aWait]);
  expect(await outcome(operate(SKY.CLEAR_ATTACK_CD))).toBe(0);
  expect(await attack()).toBe(0);
  // The first of these events is the list she gets on entering. She is its first entry, so the
  // second is someone else.
  const [, townsman] = news(COPY_EVENT.EVENT_AOI_ADD)[0];
  for (const expected of [0, 0, 0, noMoreToday])
    expect(await outcome(operate(SKY.SUPER_666, townsman.m_nPlayerID))).toBe(expected);
  // The people of the town first fought without a spectator, and now fight beside her.
  const done = () => [...warriors.values()].reduce((sum, { damage }) => sum + damage, 0);
  const before = done();
  moveClock(60);
  expect(done()).toBeGreaterThan(before);
  // Moves on in steps of five seconds until the state changes to the roll. The limit makes the
  // test fail after about 1000 seconds of server time instead of looping forever.
  for (let fights = 0; (await state()).fsm !== COPY_FSM.ROLL; fights++) {
    moveClock(5);
    expect(fights).toBeLessThan(200);
  }
  const faces = (await operate(SKY.ROLL)).jsonData;
  // A second roll returns the same faces, so asking again can't improve the result.
  expect((await operate(SKY.ROLL)).jsonData).toEqual(faces);
  moveClock(240);
  // The fight continues between the two requests.
  await expect
    .poll(async () => {
      const { index, hp } = await state();
      // `index` counts the present boss too, so its full life is in the sum and what remains is
      // subtracted. With lives of 100 and 200, index 2 and 50 left, the loss is 300 - 50 = 250.
      const lost = skyWar.rows.slice(0, index).reduce((sum, row) => sum + row.hp, 0) - Math.max(0, hp);
      const ranked: { score: number }[] = (await operate(SKY.QUERY_PLAYER_DAMAGE_RANK)).jsonData.slice(0, -1);
      // Gives both conditions as one value, so that they must hold in the same attempt. A hit
      // between the requests only causes another attempt.
      return [ranked.length > 5, ranked.reduce((sum, { score }) => sum + score, 0) - lost];
    })
    .toEqual([true, 0]);
  moveClock(3600);
  expect(await enter()).toBe(notYet);
  expect(news(COPY_EVENT.EVENT_KICKOUT)).toHaveLength(1);
  const { jsonData } = await client.ask(NetConst.GW_CLIENT_VAR_INFO, { m_nType: 8 });
  expect(jsonData).toMatchObject({
    leaderName: expect.any(String),
    index: 0,
    bossKillLegion: { 1: { sid: 1 } },
  });
});

test("A player with enough VIP levels can let his heroes fight in the sky war while he is away", async () => {
  const anna = accountOf("anna")!;
  const upCardIndexArr = storedLineup(anna, FightTypeEnum.HOOK_BATTLE);
  const send = (ids: string[]) =>
    outcome(client.ask(NetConst.GW_CLIENT_SET_COPY_OFFLINE, { nCopyID, upCardIndexArr: ids }));
  // Refused at her present VIP level; the same request passes at level 5.
  expect(await send(upCardIndexArr)).toBe(notYet);
  anna.info.VipLevel = 5;
  expect(await send(upCardIndexArr)).toBe(0);
  client.socket.close();
  await client.closed;
  // A full day contains a whole evening of the war, in which she sends no attack herself.
  moveClock(day);
  expect(warriors.get(anna)!.damage).toBeGreaterThan(0);
});

test("The leader of the best guild keeps his sky war title until another guild wins", () => {
  // Members of one guild lead to the same person, so the set leaves one leader per guild. People
  // without a guild add nothing.
  const leaders = [...new Set(inhabitants().flatMap((one) => guildOf(one)?.leader ?? []))].slice(0, 2);
  const [first, second] = leaders as [Player, Player];
  const title = ({ json }: Player) => json.titleInfo.current_title;
  // Goes to 20:30 on the next day, while the war is on, and gives the player so much damage that
  // his guild comes out first. An hour later the evening has been decided.
  const winEvening = (winner: Player) => {
    moveClock(midnight(now()) + day + 20.5 * 3600 - now());
    warriorOf(winner).damage = 1e15;
    moveClock(3600);
  };
  winEvening(first);
  // He now wears the title. Winning again must neither take it off nor add it to his list a second
  // time.
  first.json.titleInfo.current_title = 500;
  winEvening(first);
  expect(title(first)).toBe(500);
  expect(first.json.titleInfo.get_titles.filter((id: number) => id === 500)).toHaveLength(1);
  winEvening(second);
  // The former winner no longer wears the title, and the new one owns it.
  expect([title(first), second.json.titleInfo.get_titles.includes(500)]).toEqual([0, true]);
});
