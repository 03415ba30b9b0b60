/*
 * Tests the championship with one player on one server, moving the clock instead of waiting. The
 * tests share their state and must run in order: the first reads the finished championship that
 * the first request brings about, the second plays a whole one with a guess in each round, and the
 * third needs the guesses that the second left unclaimed. The clock is set a minute past a step of
 * the calendar, so that the step lies clearly behind and the next one clearly ahead.
 */
import { beforeAll, expect, test } from "vitest";
import { pvpChampionGambleReward } from "#assets/tables/pvpChampionGambleReward.ts";
import { day, monday } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { addScore, ladder } from "#server/arena/ladder.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, act } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { obey } from "#server/home/commands.ts";
import { redDotsOf } from "#server/services/redDots.ts";

const { code } = HP_proto;
const minute = 60;

const server = useServer();
let client: TestClient;
let player: Player;
let id: number;

beforeAll(async () => {
  client = await TestClient.join(server.port, "anna");
  player = accountOf("anna")!;
  id = player.info.PlayerId;
  obey(player, "s_add_10000_1004_3000000");
  obey(player, "s_addCard_10510_6_120_9");
  const team = [...heroesOf(player).byId.values()].filter(({ DefId }) => DefId === 10_510);
  // The last test writes zeros under the same key, which leaves the player without a lineup for
  // the championship.
  act(player, code.SET_SETTING_C, { key: "1000_1002", value: [...team.map(({ Id }) => Id), 0].join() });
});

const ask = () => client.ask(code.ChampionFight_INFO_C, { PlayerId: id });
const guessed = async () => (await client.ask(code.ChampionFight_GUESS_List_C, { PlayerId: id })).recordData;
const guess = (LeftId: number, RightId: number, Type = 1) =>
  client.ask(code.ChampionFight_INFO_GUESS_C, { LeftId, RightId, Type, Score: 0 });
const mailsOf = (template: number) =>
  act(player, code.MAIL_INFO_C, { Version: 0 }).Mails!.filter(({ MailId }) => MailId === template);

/** Moves the clock to some minutes after the start of the next championship. */
function toNext(minutes: number): void {
  const week = monday(now());
  // Tuesday, Thursday and the next Tuesday, as days after Monday. The third is needed once both
  // openings of the week are past: on Thursday at 22:00, only the 8 gives a time ahead.
  const begins = [1, 3, 8].map((days) => week + days * day + 21.5 * 3600);
  moveClock(begins.find((time) => time > now())! - now() + minutes * minute);
}

test("A new server already has a finished championship, whose winners can be worshipped", async () => {
  const { isFight, Round32, rankList, myJingCaiUnit } = await ask();
  expect([isFight, Round32.length, rankList.length, myJingCaiUnit!.LeftId]).toEqual([0, 32, 32, 0]);
  // The 16 losers of the first round share place 32, the next 8 place 16, and the next 4 place 8.
  // The semifinals give no places, since two more matches decide places 1 to 4.
  expect(rankList.map(({ Rank }) => Rank)).toEqual(
    [1, 2, 3, 4].concat(Array(4).fill(8), Array(8).fill(16), Array(16).fill(32)),
  );
  expect([Round32[31]!.WinId, Round32[30]!.WinId]).toEqual([rankList[0]!.PlayerId, rankList[2]!.PlayerId]);
  // Needs the request above, because the red dot looks only at a championship that is already
  // known.
  expect(redDotsOf(player)).toContain(21);
  for (const { PlayerId } of rankList.slice(0, 3))
    await client.ask(code.WORSHIP_RANK_AND_GET_AWARD, { RankId: 2, beWorshipPlayerId: PlayerId });
  expect(redDotsOf(player)).not.toContain(21);
});

test("A player fights in the championship, guesses once a round, and claims each guess's reward once", async () => {
  addScore(player, 100_000);
  // Makes the player a watcher. Without it, the pushes checked in each round would not be sent.
  await client.ask(code.ChampionFight_CanGetData_C, { PlayerId: id, type: 1 });
  toNext(1);
  let view = await ask();
  expect([view.isFight, view.myFightUnit!.LeftId, view.Round32]).toEqual([1, 0, []]);
  expect(mailsOf(124)).toHaveLength(1);

  for (let round = 1; round <= 6; round++) {
    client.pushes.length = 0;
    // The draw comes 5 minutes after the start, and the six rounds at minutes 10 to 35. The first
    // pass therefore stands at minute 6 and the last at minute 31, each before its round is
    // fought.
    moveClock(5 * minute);
    view = await ask();
    expect(view.Group).toBe(round);
    const told = client.pushes.find(({ id }) => id === Number(code.Championfight_Notify_Guess_S));
    // At minute 6, the round of minute 10 is 4 minutes away. The precision of -1 allows a
    // difference of less than 5 seconds.
    expect(Number((told!.record as { guessEndTime: number }).guessEndTime) / 1000 - now()).toBeCloseTo(
      4 * minute,
      -1,
    );
    const { LeftId, RightId } = view.myJingCaiUnit!;
    // Both ids must fit their sides. This is tried before the valid guess, since afterwards a
    // refusal would prove nothing about the order.
    await expect(guess(RightId, LeftId)).rejects.toBeInstanceOf(Refusal);
    expect(await guess(LeftId, RightId, round % 2 ? 1 : 2)).toMatchObject({ Type: round % 2 ? 1 : 2 });
    await expect(guess(LeftId, RightId)).rejects.toMatchObject({ code: ReturnCode.alreadyTaken });
    // Whoever opens the page after his guess still reads when the next round begins.
    client.pushes.length = 0;
    await client.ask(code.ChampionFight_CanGetData_C, { PlayerId: id, type: 1 });
    expect(client.pushed(code.Championfight_Notify_Guess_S)).toEqual(told!.record);
    // The match of the present guess is still undecided and not listed, so in round 3 the list has
    // 2 entries.
    expect(await guessed()).toHaveLength(round - 1);
    await expect(client.ask(code.Championfight_Get_Guess_Reward_C, { guessId: round })).rejects.toMatchObject(
      { code: ReturnCode.notYet },
    );
  }
  moveClock(5 * minute);
  view = await ask();
  expect([view.myJingCaiUnit!.LeftId, view.rankList.length]).toEqual([0, 32]);
  expect(new Set(view.rankList.map(({ PlayerId }) => PlayerId)).size).toBe(32);

  const { myFightUnit, Round32, rankList } = view;
  const own = Round32.filter(({ LeftId, RightId }) => [LeftId, RightId].includes(id));
  expect(own.at(-1)!.reportID).toBe(myFightUnit!.reportID);
  for (const { LeftId, RightId, WinId, reportID } of Round32) {
    const { battleInfo } = await client.ask(code.ChampionFight_Report_C, { reportID });
    const { winTeamID, team1 } = JSON.parse(battleInfo!.infos);
    const winner = rankList.find(({ PlayerId }) => PlayerId === WinId)!;
    // Team 1 can be the right player of the bracket, because a town player on the left changes
    // sides with an opponent from outside the town. The check therefore goes by name.
    expect(team1.nickname === winner.Name).toBe(winTeamID === 1);
    if ([LeftId, RightId].includes(id)) expect(team1.nickname).toBe(player.info.name);
  }
  const place = rankList.find(({ PlayerId }) => PlayerId === id)!.Rank;
  expect(mailsOf(50).map(({ Params }) => Params)).toEqual([[String(place)]]);

  for (const { guessId, LeftId, RightId, WinId, isJCWin } of await guessed())
    expect(isJCWin).toBe(WinId === (guessId % 2 ? LeftId : RightId));
  await client.ask(code.Championfight_Get_Guess_Reward_C, { guessId: 3 });
  await expect(client.ask(code.Championfight_Get_Guess_Reward_C, { guessId: 3 })).rejects.toBeInstanceOf(
    Refusal,
  );
  expect((await guessed()).filter(({ isGetReward }) => isGetReward)).toHaveLength(1);
});

test("The next championship mails unclaimed guess rewards and leaves out players without a lineup", async () => {
  act(player, code.SET_SETTING_C, { key: "1000_1002", value: "0,0,0,0,0,0,0" });
  toNext(6);
  // Of the guesses, one for each round, only that of round 3 was claimed. The others are mailed at
  // the start, under one template if right and another if wrong.
  expect([...mailsOf(51), ...mailsOf(52)]).toHaveLength(pvpChampionGambleReward.rows.length - 1);
  expect([(await ask()).isFight, await guessed()]).toEqual([0, []]);
  // The player still leads the ladder, so only the missing lineup can have kept him out.
  expect(ladder()[0]).toBe(player);
});
