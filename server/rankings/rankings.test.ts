/*
 * Joins real clients to a test server and checks the rankings, the rewards for reaching a target
 * first, and the camp kings. The first test compares what several rankings say about the same
 * players. The second is one long story whose steps depend on each other: nobody has reached the
 * target, anna reaches it, both players claim, and then anna uses her rights as king.
 */
import { expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { RankType } from "#declarations/social.ts";
import { code } from "#schema/HP_proto.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { playerNamed, playerOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";

const server = useServer();

test("Every ranking lists the top twenty and the player, with the same names and looks everywhere", async () => {
  const client = await TestClient.join(server.port, "climber");
  const types = [RankType.RANK_TYPE_BATTLEPOWER, RankType.RANK_TYPE_BARRIER, RankType.RANK_TYPE_TOWER];
  const seen = new Map<number, string>();
  for (const ProfType of [...types, 12, 13, 14, 15, 16, 17, 19]) {
    const { RankInfo, SelfRank } = await client.ask(code.PROF_RANK_LIST_C, { ProfType });
    // The own row is expected as an extra one after the twenty. That holds for a newcomer who is
    // further down or has no score; a player among the top twenty would not get a second row.
    const own = SelfRank! > 0 ? [SelfRank] : [];
    expect(RankInfo.map(({ Rank }) => Rank)).toEqual([
      ...Array.from({ length: 20 }, (_, index) => index + 1),
      ...own,
    ]);
    const scores = RankInfo.map(({ FightValue }) => FightValue);
    expect(scores).toEqual([...scores].sort((a, b) => b - a));
    for (const { PlayerId, Name, Level, head, picframe } of RankInfo) {
      const look = [Name, Level, head, picframe].join();
      // The first time a player is seen, the look is compared with itself. Later rankings must
      // repeat it exactly.
      expect(look).toBe(seen.get(PlayerId) ?? look);
      seen.set(PlayerId, look);
      expect(playerOf(PlayerId).info.name).toBe(Name);
    }
  }
});

test("A goal that one player reaches first rewards everybody once, and him twice as much", async () => {
  const [anna, berta] = [
    await TestClient.join(server.port, "anna"),
    await TestClient.join(server.port, "berta"),
  ];
  for (const client of [anna, berta]) await client.say("s_add_10000_1004_1000000");
  const [rankType, camp] = [17, 6];
  const firstOf = async (client: TestClient) =>
    (await client.ask(code.GET_FIRST_RANK_FIRST_DATA_C, { rankType })).playerData[0]!;
  const claim = (client: TestClient, awardId: number) =>
    client.ask(code.GET_FIRST_RANK_FIRST_AWARD_C, { rankType, awardId });
  const { awardId, PlayerId } = await firstOf(anna);
  // A PlayerId of 0 means that nobody has reached the target yet.
  expect([awardId, PlayerId]).toEqual([190_001, 0]);
  await expect(claim(anna, awardId)).rejects.toThrow(new Refusal(ReturnCode.notYet));

  // If the strongest hero of all belongs to the last camp, its owner also becomes the camp's king.
  const hero = card.rows.find((row) => row.camp === camp && row.isPaticle === 2)!;
  await anna.say(`s_addCard_${hero.id}_1_300_${hero.maxStar}`);
  const { selfScore } = await anna.ask(code.PROF_RANK_LIST_C, { ProfType: rankType });
  expect(selfScore).toBeGreaterThan(100_000);
  expect((await firstOf(berta)).PlayerInfo!.name).toBe("anna");
  // Rankings 17 and 19 share the same targets, so one target that is reached marks both.
  expect(berta.pushed(code.RED_DATA_INFO)!.rankFristAwardId).toEqual(expect.arrayContaining([17, 19]));

  const bars = async (client: TestClient) => {
    await claim(client, awardId);
    return client.pushed(code.SHOW_ITEM_S)!.Items.ShowItems.find(({ ItemId }) => ItemId === 1001)!.ItemCount;
  };
  // The reward contains 20, and the first player gets it twice: 2 * 20 = 40. That berta claims
  // later changes nothing for either of them.
  expect([await bars(anna), await bars(berta)]).toEqual([40, 20]);
  await expect(claim(berta, awardId)).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));

  await expect(berta.ask(code.SET_CHAT_COLOR_C, { m_nColourID: camp })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await anna.ask(code.SET_CHAT_COLOR_C, { m_nColourID: camp });
  expect(playerNamed("anna")!.jsonExt).toMatchObject({ rankking1: [camp], chatColour: camp });
});
