/*
 * Tests the arena with a few joined players and the inhabitants of the server. Helpers prepare a
 * lineup, ask for opponents and challenge one of them, mostly by acting directly as the player.
 * The tests cover the order in which attempts are paid, the copied lineup, a week of fights with
 * its daily and weekly mails, and the worship limit. The week moves the clock day by day, because
 * prizes and free attempts depend on it.
 */
import { expect, test } from "vitest";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, act } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { obey } from "#server/home/commands.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { amountOf } from "#server/services/goods.ts";
import { freeChallenges } from "./arena.ts";
import { ladder, mayFight, scoreOf } from "./ladder.ts";
import { provoke } from "./rivals.ts";

const { code } = HP_proto;
const { ARENA_POINT, DIADOM, jingjitiaozhanquan: ticket } = MoneyType;
const fighter = 10_510;

const server = useServer();

/** Makes a player who can fight in the arena, with heroes who can beat beginners. */
async function join(account: string): Promise<{ client: TestClient; player: Player }> {
  const client = await TestClient.join(server.port, account);
  const player = accountOf(account)!;
  obey(player, "s_add_10000_1004_15000");
  obey(player, `s_addCard_${fighter}_6_80_8`);
  // Picks the heroes just added by their definition, so that others the player already owns stay
  // out of the lineup.
  const team = [...heroesOf(player).byId.values()].filter(({ DefId }) => DefId === fighter);
  const value = [...team.map(({ Id }) => Id), 0].join();
  // The same team is set for attack and defence, since the player both challenges others and can
  // be challenged.
  for (const type of [FightTypeEnum.JINGJI, FightTypeEnum.JINGJI_DEFENSE])
    act(player, code.SET_SETTING_C, { key: `${ClientSettingType.FIGHT_LINEUP}_${type}`, value });
  return { client, player };
}

/**
 * Places start at 1. A player who is not on the ladder gets 0.
 */
const placeOf = (player: Player) => ladder().indexOf(player) + 1;
const opponentsOf = (player: Player) =>
  act(player, code.ARENA_DEFENDER_LIST_C, { PlayerId: player.info.PlayerId }).Defender!;

/**
 * Asks for the opponents anew before each fight, because places change and only offered opponents
 * are accepted. The rank and the id must come from the same entry.
 */
function challenge(player: Player, index = 0) {
  const { Rank, PlayerId } = opponentsOf(player)[index]!;
  return act(player, code.CHALLENGE_DEFENDER_C, { DefendeRank: Rank!, MonsterId: 0, DefPlayerId: PlayerId! });
}

const mailsOf = (player: Player, template: number) =>
  act(player, code.MAIL_INFO_C, { Version: 0 }).Mails!.filter(({ MailId }) => MailId === template);

test("Arena challenges use free attempts, then tickets, then gold bars, and unlock boxes that open once", async () => {
  const { client, player } = await join("anna");
  const before = [ticket, DIADOM, ARENA_POINT].map((id) => amountOf(player, id));
  const place = placeOf(player);
  const standing = await client.ask(code.SEE_ARENA_INFO_C, {});
  expect([standing.times, standing.Self!.Rank, standing.Self!.SurplusChallengeTimes]).toEqual([0, place, 2]);
  // No fight has taken place yet, so the box is still locked.
  await expect(client.ask(code.GET_ARENA_NUM_AWARD_C, { awardId: 40_001 })).rejects.toMatchObject({
    code: ReturnCode.notYet,
  });
  const results = Array.from({ length: 10 }, () => challenge(player));
  const wins = results.filter(({ ChallengeResult }) => ChallengeResult).length;
  const spent = [ticket, DIADOM, ARENA_POINT].map((id, index) => amountOf(player, id) - before[index]!);
  // Of the 10 challenges 2 are free and 5 cost a ticket, and the other 3 cost 60 bars together.
  // Each win brings 20 arena points, so 7 wins would give 140.
  expect(spent).toEqual([-5, -60, 20 * wins]);
  // A smaller number is a better place, so this means a climb of at least 20 places.
  expect(placeOf(player)).toBeLessThanOrEqual(place - 20);
  // Drops earlier messages, so that the one found below was sent because the box was opened.
  client.pushes.length = 0;
  await client.ask(code.GET_ARENA_NUM_AWARD_C, { awardId: 40_001 });
  const told = client.pushes.find(({ id }) => id === Number(code.SEE_ARENA_INFO_C));
  expect(told!.record).toMatchObject({ numAwardIds: [40_001], times: 10 });
  // The first of these boxes has just been opened and must not open again.
  for (const awardId of [40_001, 40_002, 10_001])
    await expect(client.ask(code.GET_ARENA_NUM_AWARD_C, { awardId })).rejects.toBeInstanceOf(Refusal);
  // Only offered opponents can be challenged, and only if the player can pay.
  const first = { DefendeRank: 1, MonsterId: 0, DefPlayerId: ladder()[0]!.info.PlayerId };
  await expect(client.ask(code.CHALLENGE_DEFENDER_C, first)).rejects.toBeInstanceOf(Refusal);
});

test("The arena copies the main lineup at the first visit", async () => {
  const client = await TestClient.join(server.port, "otto");
  const player = accountOf("otto")!;
  obey(player, "s_add_10000_1004_15000");
  await client.ask(code.SEE_ARENA_INFO_C, {});
  // The value has seven slots: the hero ids come first, and zeros fill the rest.
  const team = [...heroesOf(player).byId.keys(), 0, 0, 0, 0, 0, 0].slice(0, 7).join();
  await client.ask(code.SET_SETTING_C, { key: "1000_101", value: team });
  opponentsOf(player);
  // The main lineup was saved under another key, and nothing in this test writes this one
  // directly. It must therefore have been copied.
  expect(player.json.clientSetting["1000_1000"]).toBe(team);
});

test("Over a week of fights, each arena place has one holder, rewards come once, and no count is negative", async () => {
  const { player } = await join("paul");
  const fighters = inhabitants().filter(mayFight);
  for (let today = 0; today < 7; today++) {
    // A quarter of the fighters challenges someone each day. In seven days those with remainder 0,
    // 1 or 2 have two turns, and those with 3 have one. The second remainder spreads the fights
    // over the five offered opponents.
    for (const [index, one] of fighters.entries()) if (index % 4 === today % 4) challenge(one, index % 5);
    // Four fights a day are more than the two free attempts, so tickets or bars are needed as
    // well.
    for (let round = 0; round < 4; round++) challenge(player, round);
    provoke(player);
    const all = ladder();
    const scores = all.map(scoreOf);
    // A player listed twice would make the set smaller than the list.
    expect(new Set(all).size).toBe(all.length);
    expect(all).toEqual(expect.arrayContaining([player, ...fighters]));
    // `toSorted` returns a copy, so the scores are compared with their own falling order.
    expect(scores).toEqual(scores.toSorted((a, b) => b - a));
    // The scores are in falling order, so checking the last one covers them all.
    expect(scores.at(-1)).toBeGreaterThanOrEqual(0);
    for (const one of [player, ...fighters])
      expect(
        Math.min(freeChallenges(one), amountOf(one, ticket), amountOf(one, DIADOM)),
      ).toBeGreaterThanOrEqual(0);
    moveClock(day);
  }
  // Players only get prizes if they have fought. Some of them are made to fight here.
  expect(mailsOf(player, 1)).toHaveLength(7);
  for (const [index, one] of fighters.entries()) {
    const { length } = mailsOf(one, 1);
    // A fighter with remainder 3 first has a turn on the fourth day and can miss three mails,
    // which leaves at least 7 - 3 = 4. Fights started by others may bring more, up to one a day.
    expect(length).toBeGreaterThanOrEqual(7 - (index % 4));
    expect(length).toBeLessThanOrEqual(7);
  }
  // The other template is sent once for the whole week, not daily.
  expect(mailsOf(player, 2)).toHaveLength(1);
  for (const one of fighters) expect(mailsOf(one, 2).length).toBeLessThanOrEqual(1);
  // The clock was moved once more after the last fights, so the free attempts are back at 2.
  expect(freeChallenges(player)).toBe(2);
  expect(mailsOf(player, 12).length + mailsOf(player, 10).length).toBeGreaterThan(0);
});

test("A player can worship three others in the arena a day, each of them once", async () => {
  const { client, player } = await join("mary");
  // The place is an index into the ladder here and starts at 0, unlike the result of `placeOf`.
  const worship = (place: number) =>
    client.ask(code.WORSHIP_RANK_AND_GET_AWARD, {
      RankId: 3,
      beWorshipPlayerId: ladder()[place]!.info.PlayerId,
    });
  expect((await worship(0)).worshipIds).toHaveLength(1);
  // The first was worshipped just before, and the second is the player's own index.
  for (const refused of [0, placeOf(player) - 1])
    await expect(worship(refused)).rejects.toBeInstanceOf(Refusal);
  await worship(1);
  const { info, worshipIds } = await worship(2);
  // Three ids are stored, and each of the three worshipped players has been worshipped once.
  expect([worshipIds.length, ...info.map(({ beWorshipTimes }) => beWorshipTimes)]).toEqual([3, 1, 1, 1]);
  // The fourth target is a new one, so the refusal comes from the daily limit and not from a
  // repetition.
  await expect(worship(3)).rejects.toMatchObject({ code: ReturnCode.noMoreToday });
});
