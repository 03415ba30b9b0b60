/*
 * Checks the races between players and guilds: who leads, which scores count, and which prizes
 * come by mail. Each test starts a race with a command from its client, creates a score, and then
 * moves the clock past the end. The letters are compared with the prize table through the two
 * helpers prizesOf and firstPrize.
 */
import { expect, test } from "vitest";
import { awardBase } from "#assets/tables/awardBase.ts";
import { card } from "#assets/tables/card.ts";
import { day } from "#declarations/days.ts";
import { code } from "#schema/HP_proto.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { enterGuild, everyGuild } from "#server/guild/guilds.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { did } from "#server/tasks/deeds.ts";

const server = useServer();

/** The mails of the races by their numbers, with the rewards of the first places. */
async function prizesOf(client: TestClient): Promise<Record<number, string>> {
  const { Mails } = await client.ask(code.MAIL_INFO_C, {});
  // Other mails are dropped, so the tests can compare the whole result, even with an empty object.
  const races = Mails.filter(({ MailId }) => MailId === 42 || (MailId >= 53 && MailId <= 62));
  return Object.fromEntries(races.map(({ MailId, Content }) => [MailId, Content]));
}
/**
 * Takes the first row of the type, which relies on the table listing the first place first.
 */
const firstPrize = (type: number) => awardBase.rows.find((row) => row.type === type)!.awards;

test("The strongest player and his guild are rewarded when the race ends", async () => {
  const client = await TestClient.join(server.port, "anna");
  await client.say("s_activity_109_1");
  // Uses a guild that the server already has, so the test need not found one.
  const [guild] = everyGuild();
  enterGuild(playerNamed("anna")!, guild!);
  // Adds each of these cards at its highest star, to lift the player above everyone else on the
  // boards.
  for (const { id, maxStar } of card.rows.filter(({ isPaticle }) => isPaticle))
    await client.say(`s_addCard_${id}_1_300_${maxStar}`);
  const { RankItemInfo } = await client.ask(code.GET_RANK_FIRST_DATA_C, {});
  // Board 18 ranks guilds, so its leader is the guild's name and not the player's.
  const first = (type: number) => RankItemInfo.find(({ rankType }) => rankType === type)?.Name;
  expect([first(8), first(17), first(18)]).toEqual(["anna", "anna", guild!.name]);

  moveClock(6 * day);
  // After six days the race is still running, so no prize may have arrived. One more day ends it.
  expect(await prizesOf(client)).toEqual({});
  moveClock(day);
  // Further race mails are allowed here. The three named ones must hold the first prizes.
  expect(await prizesOf(client)).toMatchObject({
    42: firstPrize(20),
    58: firstPrize(26),
    59: firstPrize(30),
  });
});

test("A race counts deeds from its beginning to its end", async () => {
  const client = await TestClient.join(server.port, "berta");
  const berta = playerNamed("berta")!;
  // Done before the race begins, so these 50 must not show up in the score.
  did(berta, "highDraws", 50);
  await client.say("s_activity_112_1");
  const board = () => client.ask(code.ACTIVITY_112_RANK_DATA, { rankType: 53 });
  expect(await board()).toMatchObject({ SelfRank: 0, selfScore: 0 });
  did(berta, "highDraws", 900);
  // The score is 900 and not 950, which shows that counting began with the race.
  expect(await board()).toMatchObject({ SelfRank: 1, selfScore: 900 });
  const { RankItemInfo } = await client.ask(code.ACTIVITY_112_FRIST_DATA, {});
  expect(RankItemInfo.map(({ rankType }) => rankType)).toEqual([53, 54, 55]);
  // Board 8 exists, as the test above shows, but does not belong to this activity.
  expect(await outcome(client.ask(code.ACTIVITY_112_RANK_DATA, { rankType: 8 }))).toBe(ReturnCode.failed);

  moveClock(7 * day);
  // The exact comparison also shows that the boards on which she did nothing bring her no letter.
  expect(await prizesOf(client)).toEqual({ 60: firstPrize(31) });
  // Once the race has ended its board can no longer be asked for.
  expect(await outcome(board())).toBe(ReturnCode.activityOver);
});
